namespace Content.ConfigTables;

/// <summary>
/// Looks for the screws. The ids must differ from those of the furniture, since players own both in one list.
/// </summary>
static class Skins
{
    const int Golden = 1003;

    const int FromTheStart = 0, AtLevel = 8, AsReward = 9;

    public static SkinDefine[] Rows { get; } =
    [
        new() { Id = 1001, UnlockType = FromTheStart, Skinicon = "skin_classic", Skinvalue = "screw_001", Name = "Classic" },
        new() { Id = 1002, UnlockType = AtLevel, UnlockValue = 30, Skinicon = "skin_drill", Skinvalue = "screw_001", Name = "Drill" },
        new() { Id = Golden, UnlockType = AsReward, Skinicon = "skin_golden", Skinvalue = "screw_001", Name = "Golden" },
    ];
}
