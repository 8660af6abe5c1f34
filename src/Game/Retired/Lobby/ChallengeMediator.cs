/*
 * Finds the challenge of a main level and leads into it. InitData goes from the level to its
 * configured challenge, fills the view, and leaves the challenge's number in _flowId. A tap on
 * start hands that number to the player's flow and restarts, so InitData has to come first.
 */
using Runtime;

namespace Game;

/// <summary>Offers the challenge that belongs to a main level, whose number it gets.</summary>
public sealed class ChallengeMediator : GameMediator<ChallengeView>
{
    public static readonly UIInfo s_view = UIInfo.Of<ChallengeMediator>("Login", "challengeView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kOnlyShow);

    int _flowId;

    static GameData Player => GameData.Instance;

    protected override void InitData()
    {
        var level = View.Data is int number ? number : Player.CurId;
        var offered = ConfigPool.Get<ConfigTables.LevelConfig>().GetLevelByID(Player.GetLevelConfigId(level))?.ChallengeId;
        // Challenges are played by their place in the table.
        var challenges = ConfigPool.Get<ChallengeConfig>().Datas;
        // Counts the rows before the offered one: if it is the third, two are passed and the
        // number is 3. Without a match it lies one past the end, and the lookup below finds no
        // row.
        _flowId = 1 + challenges.TakeWhile(challenge => challenge.Id != offered).Count();
        var challenge = challenges.ElementAtOrDefault(_flowId - 1);
        UIUtility.LoadSprite(View._img_icon_challenge, challenge?.Level, "AreaImage");
        var extra = RewardData.Create(challenge?.ExtraReward);
        View._challenge.Object.SetActive(extra != null);
        if (extra != null)
            View._challenge.Show(extra);
    }

    protected override void BindUIEvent()
    {
        View._btn_start.Clicked.Add(OnClickStart);
        View._btn_close.Clicked.Add(Close);
    }

    // It stays until the level comes.
    void OnClickStart()
    {
        // A second tap would set the flow and restart again.
        View._btn_start.Interactable = false;
        Player.SetFlowParams(_flowId, ELevelMode.kChallenge, VsqSource.main_screen, triggeredBy: null);
        UIUtility.GotoRestart();
    }
}
