/*
 * Reads and writes its values straight through Stored under fixed text keys, so a renamed key
 * would leave what a player has saved unread. Setting the nickname or the small level also
 * publishes an event with the new value. The event multiplier and the current win are held in
 * memory only.
 */
using Runtime;

namespace Game;

/// <summary>Values of older versions. They stay as they were stored, for players who have them.</summary>
public sealed partial class GameData
{
    /// <summary>By how much the running event multiplies what is collected in a level.</summary>
    public int ChaseCollectMulti { get; set; } = 1;

    public int CurrentWin { get; set; }

    /// <summary>
    /// Kept apart from the name in GetUserName, which has its own key.
    /// </summary>
    public string NickName
    {
        get => Stored.GetText("nickName");
        set
        {
            // Stored before the event goes out, so a listener that reads the property back gets
            // the new name. Unlike SetUserName, this also publishes when the name is unchanged.
            Stored.SetText("nickName", value);
            GameCtxEvtManager.PubEvt("nickNameChangeNotify", value);
        }
    }

    public int CurrSmallLv
    {
        get => Stored.GetInt("curSmallLv", 1);
        set
        {
            Stored.SetInt("curSmallLv", value);
            GameCtxEvtManager.PubEvt(SLV_CHANGE_NOTIFY, value);
        }
    }

    public string AiName { get => Stored.GetText("aiName"); set => Stored.SetText("aiName", value); }
    public string Pic { get => Stored.GetText("pic"); set => Stored.SetText("pic", value); }
    public string SkinId { get => Stored.GetText("skinId"); set => Stored.SetText("skinId", value); }
    public string SkinIdAd { get => Stored.GetText("skinIdAd"); set => Stored.SetText("skinIdAd", value); }
    public string CurSkinId { get => Stored.GetText("curSkinId", "0|0|0|0"); set => Stored.SetText("curSkinId", value); }
    public int Lucky { get => Stored.GetInt("lucky"); set => Stored.SetInt("lucky", value); }
    public int LuckySkinLevel { get => Stored.GetInt("luckySkinLevel", 1); set => Stored.SetInt("luckySkinLevel", value); }
    public int LuckyOrder { get => Stored.GetInt("luckyOrder", 1); set => Stored.SetInt("luckyOrder", value); }
    public int ChestOrder { get => Stored.GetInt("chestOrder", 2); set => Stored.SetInt("chestOrder", value); }
    public int RoundFlag => Stored.GetInt("roundFlag");
    /// <summary>
    /// The key is levelId, not the property's name.
    /// </summary>
    public int ConfigId => Stored.GetInt("levelId");
}
