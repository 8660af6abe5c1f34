namespace Content.ConfigTables;

/// <summary>The pets that join the player. Those of an event come with its last reward.</summary>
static class Characters
{
    public const int Panda = 4, Rabbit = 5;

    const int FromTheStart = 0, AtLevel = 7, InEvent = 8;

    public static HouseRoleDefine[] Rows { get; } =
    [
        new() { Id = 1, Name = "Cat", Role = "role_cat", UnlockType = FromTheStart },
        new() { Id = 2, Name = "Dog", Role = "role_dog", UnlockType = AtLevel, UnlockValue = 15 },
        new() { Id = 3, Name = "Bear", Role = "role_bear", UnlockType = AtLevel, UnlockValue = 40 },
        new() { Id = Panda, Name = "Panda", Role = "role_panda", UnlockType = InEvent, UnlockValue = ThemedEvents.Winter },
        new() { Id = Rabbit, Name = "Easter Rabbit", Role = "role_rabbit", UnlockType = InEvent, UnlockValue = ThemedEvents.Easter },
    ];
}
