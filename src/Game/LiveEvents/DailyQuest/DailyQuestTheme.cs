namespace Game;

/// <summary>Where the templates of the daily quests lie.</summary>
static class DailyQuestTheme
{
    public const string BadgeAddress = "DailyQuest/Badge";
    public const string PopupAddress = "DailyQuest/Popup";
    public const string InfoPopupAddress = "DailyQuest/Info";

    /// <summary>The picture of a ticket.</summary>
    public const string DAILY_TICKET_ADDRESS = "DailyQuest/daily_ticket";
}
