using System.Globalization;

namespace Game;

/// <summary>Says how many things were collected, and by how much each counted.</summary>
public sealed class ChaseBooster : Component
{
    /// <summary>Seen when things count more than once.</summary>
    [Authored] internal SceneObject _obj_multi = null!;
    [Authored] internal Text _lbl_multi = null!;
    [Authored] internal Text _lbl_count = null!;

    public void Refresh(int multi, int count, string prefix)
    {
        _obj_multi.SetActive(multi > 1);
        _lbl_multi.Value = string.Create(CultureInfo.InvariantCulture, $"x{multi}");
        _lbl_count.Value = string.Create(CultureInfo.InvariantCulture, $"{prefix}{count}");
    }
}
