namespace Game;

/// <summary>How high badges stand in their column. A feature that isn't named here brings its own number.</summary>
public static class BadgeOrderConsts
{
    public const uint LOBBY_BANK_ORDER = 0;
    public const uint LOBBY_STAMP_ORDER = 0;
    public const uint LOBBY_DAILY_QUEST_ORDER = 0;
    public const uint LOBBY_DECORATION_ORDER = 0;
    public const uint LOBBY_DAILY_ORDER = 1;
    public const uint LOBBY_WEEKLY_ORDER = 2;
    public const uint LOBBY_CHASE_ORDER = 3;
    public const uint LOBBY_RACE_ORDER = 3;
    public const uint LOBBY_VIP_ORDER = 4;
    public const uint LOBBY_DAILY_LEVEL_STREAK_ORDER = 5;

    public const uint LEVEL_BANK_ORDER = 0;
    public const uint LEVEL_STAMP_ORDER = 1;
    public const uint LEVEL_BOXES_SALE_ORDER = 2;
    public const uint LEVEL_DYNAMIC_BOOSTER_RV = 10;
}
