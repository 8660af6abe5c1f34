using Runtime;

namespace Game;

/// <summary>Knows what the player has bought for money.</summary>
public sealed class GameIAPMgr : Singleton<GameIAPMgr>
{
    /// <summary>All boxes of every level stand open for who owns it.</summary>
    public const string UnlockBoxesId = "tovrel.kandor.unlock_boxes";

    GameIAPMgr() { }

    public bool IsProductPurchased(string? id) => !string.IsNullOrEmpty(id) && Preferences.Current.GetInt($"iap_purchased_{id}") == 1;
}
