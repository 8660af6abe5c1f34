using Runtime;

namespace Game;

/// <summary>A room shown in a window.</summary>
public sealed class UIUnlockRoom : Component
{
    const string Bundle = "Scenes";
    const int Nothing = -1;

    /// <summary>Turns the room to the player.</summary>
    [Authored] internal Transform _roomPoint = null!;

    int _roomId = Nothing;
    RoomBuilder? _builder;

    /// <summary>Shows a room; one that is there already isn't built anew. What it shows is described at <see cref="RoomBuilder.Refresh"/>.</summary>
    public void Refresh(int index, RoomDefine data, int roomIdx, string unlockingFurniture, IReadOnlyCollection<string> unlockFurnitures, bool preview)
    {
        if (data.Id != _roomId)
            Build(data);
        _builder.OrNull()?.Refresh(index, roomIdx, unlockingFurniture, unlockFurnitures, preview);
    }

    public Transform? FindFurniture(string furnitureName) => _builder.OrNull()?.FindFurniture(furnitureName);

    public void ReleaseBuilder()
    {
        _builder.OrNull()?.Object.Destroy();
        (_builder, _roomId) = (null, Nothing);
    }

    void Build(RoomDefine data)
    {
        ReleaseBuilder();
        if (AssetBundleManager.Create(Bundle, data.Value, _roomPoint)?.Get<RoomBuilder>() is not { } builder)
            return;
        (_builder, _roomId) = (builder, data.Id);
        builder.Object.SetLayers(_roomPoint.Object.Layer);
        builder.Init();
    }
}
