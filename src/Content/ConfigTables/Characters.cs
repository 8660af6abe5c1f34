namespace Content.ConfigTables;

/// <summary>The pets that join the player. Those of an event come when its levels give them.</summary>
static class Characters
{
    const int FromTheStart = 0, AtLevel = 7, InEvent = 8;

    public static HouseRoleDefine[] Rows { get; } =
    [
        new() { Id = 1, Name = "Cat", Role = "role_cat", UnlockType = FromTheStart },
        new() { Id = 2, Name = "Dog", Role = "role_dog", UnlockType = AtLevel, UnlockValue = 15 },
        new() { Id = 3, Name = "Bear", Role = "role_bear", UnlockType = AtLevel, UnlockValue = 40 },
        new() { Id = 4, Name = "Panda", Role = "role_panda", UnlockType = InEvent, UnlockValue = ThemedEvents.Winter },
        new() { Id = 5, Name = "Rabbit", Role = "role_rabbit", UnlockType = InEvent, UnlockValue = ThemedEvents.Easter },
    ];
}
