using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Screws are made once and used again in whatever colour comes next.</summary>
static class ScrewPool
{
    public static Transform Take(LevelConfig config, EScrewType type)
    {
        var screw = PoolManager.Instance.SpawnObject(config.ScrewPrefab!);
        var skin = string.Create(CultureInfo.InvariantCulture, $"{GameData.Instance.GetScrewSkin()}_{(int)type:00}");
        screw.Get<ScrewObject>()?.SetSkin(skin, type);
        return screw.Transform;
    }

    public static void Return(Transform screw) => PoolManager.Instance.ReleaseObject(screw.Object);
}
