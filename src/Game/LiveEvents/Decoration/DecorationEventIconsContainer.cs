namespace Game;

/// <summary>How the things of a theme's room look, by their ids.</summary>
public sealed class DecorationEventIconsContainer : Asset
{
    [Authored] internal Dictionary<string, DecorationEventItemInfo> _info = [];

    public IReadOnlyDictionary<string, DecorationEventItemInfo> Info => _info;

    public static string AddressOf(string theme) => $"{theme}/image_addresses";
}

/// <summary>A thing in the shop and in the room.</summary>
public sealed class DecorationEventItemInfo
{
    /// <summary>Addresses of its picture and of its model.</summary>
    public string Icon = "";
    public string SlotGameobject = "";

    /// <summary>Its place in the room, from 1.</summary>
    public int DesiredSlot;
}
