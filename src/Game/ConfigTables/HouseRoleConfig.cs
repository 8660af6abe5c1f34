using Runtime;

namespace Game.ConfigTables;

/// <summary>A character that joins the player.</summary>
public sealed record HouseRoleDefine
{
    public int Id { get; init; }
    public string Name { get; init; } = "";
    public string Role { get; init; } = "";

    /// <summary>0 there from the start, 7 comes at a level, 8 through a themed event.</summary>
    public int UnlockType { get; init; }

    /// <summary>The level, or the event's group.</summary>
    public int UnlockValue { get; init; }

    public string UnlockDes { get; init; } = "";
    public int UnlockPage { get; init; }
}

public sealed class HouseRoleConfig : ConfigTable<HouseRoleDefine>
{
    public HouseRoleDefine? GetHouseRoleByID(int id) => Find(id);
}
