using System.Globalization;
using Runtime;
using Toolbox;

namespace Game;

/// <summary>
/// Shows what a level has brought for the event, and lets the player break the pinatas that are reached, one after the
/// other. What falls out of a pinata is booked with the blow.
/// </summary>
public sealed class PinataClaimMediator : GameMediator<PinataClaimView>
{
    public static readonly UIInfo s_view = UIInfo.Of<PinataClaimMediator>("Activity", "pinataClaimView", UI.s_popWin);

    const int MostIcons = 25;

    // Lets the player look before things move, and at the bar once it has filled.
    const float PauseSeconds = 0.15f, RestSeconds = 0.45f;

    Visit _visit = null!;

    /// <summary>Hangs there and waits for the blow.</summary>
    AniWrapper? _waiting;
    RewardableMilestone _pinata = null!;

    ChaseManager Chase => _visit.Chase;

    /// <summary>After a won level. What it has brought is the player's already.</summary>
    /// <param name="collectTarget">How many things lay in the level.</param>
    /// <param name="callback">Called once: when the last pinata is broken, or at once when there is nothing to show.</param>
    public static void Show(ChaseManager chase, int collectCount, int collectTarget, Action? callback)
    {
        var isShown = collectCount > 0 && collectTarget > 0 && chase.GetActiveCycleConfig() != null;
        Open(new(chase, collectCount, collectTarget, new()), isShown, callback);
    }

    /// <summary>False when no pinata is reached and still whole.</summary>
    public static bool TryShow(ChaseManager chase, Action next)
    {
        if (!chase.HasMilestoneRewardable())
            return false;
        Open(new(chase, 0, 0, new()), isShown: true, next);
        return true;
    }

    protected override void InitData() => _visit = (Visit)View.Data!;

    protected override void BindUIData()
    {
        View._pl_collect.SetActive(_visit.Count > 0);
        View._pl_panata_box.SetActive(false);
        if (_visit.Count > 0)
            ShowCollectBoosters(Chase.GetActiveCycleConfig()!).Forget();
        else
            ShowClaimNext();
    }

    protected override void BindUIEvent() => View._btn_smash.Clicked.Add(OnClickSmash);

    protected override void WinClose()
    {
        GameData.Instance.SetPropNotifyEnabled(true);
        _visit.Closed.Come();
    }

    static void Open(Visit visit, bool isShown, Action? callback)
    {
        visit.Closed.Expect(callback);
        if (isShown && !s_view.IsOpen)
            UIManager.Instance.ShowUI(s_view, data: visit);
        if (!visit.Equals(s_view.UIObj?.Get<PinataClaimView>()?.Data))
            visit.Closed.Come();
    }

    async Task ShowCollectBoosters(ChaseCycleConfig cycle)
    {
        var currency = Chase.GetChaseBooster();
        View._pl_chase_booster.Refresh(GameData.Instance.ChaseCollectMulti, _visit.Target, string.Create(CultureInfo.InvariantCulture, $"{_visit.Count}/"));
        View._chase_milestones.Refresh(cycle, Math.Max(0, currency - _visit.Count));
        await Frames.RealSeconds(PauseSeconds, View.Life);
        View._fly_chase_collect.cnt = Math.Min(_visit.Count, MostIcons);
        View._fly_chase_collect.startTarget = View._img_chase_booster;
        View._fly_chase_collect.PlayCurrencyFly(() => View._chase_milestones.Collect(cycle, currency, delay: 0.2f, duration: 0.5f, () => EndCollecting().Forget()));
    }

    async Task EndCollecting()
    {
        await Frames.RealSeconds(RestSeconds, View.Life);
        View._pl_collect.SetActive(false);
        ShowClaimNext();
    }

    // One at a time: the last one of a cycle may bring the first of the next within reach.
    void ShowClaimNext()
    {
        if (!View.Exists())
            return;
        GameData.Instance.SetPropNotifyEnabled(true);
        if (Chase.GetRewardableMilestones() is not [var pinata, ..])
        {
            Close();
            return;
        }
        _pinata = pinata;
        _waiting = View._pl_pnt[Math.Min(pinata.index, View._pl_pnt.Length - 1)];
        View._img_bg.SetActive(true);
        View._pl_panata_box.SetActive(true);
        View._btn_smash.Object.SetActive(true);
        foreach (var figure in View._pl_pnt)
            figure.Object.SetActive(figure == _waiting);
        _waiting.Play(PinataFigure.ENTER);
        PinataReport.TellViewed($"{Chase.GetActiveEventId()}_pinata_break", VsqTriggeredBy.level_won, PinataReport.Source);
    }

    void OnClickSmash()
    {
        if (_waiting is not { } pinata)
            return;
        _waiting = null;
        View._btn_smash.Object.SetActive(false);
        Book();
        pinata.Play(PinataFigure.OPEN, ShowRewards);
    }

    // The counters stand still until the rewards fly in.
    void Book()
    {
        var cycle = Chase.GetActiveCycleConfig()!.cycleNumber;
        GameData.Instance.SetPropNotifyEnabled(false);
        Preferences.Current.Together(() =>
        {
            GameData.Instance.AddRewards(_pinata.rewards);
            Chase.OnMilestoneRewarded(_pinata.milestone.milestoneNumber, report: true);
        });
        var offer = string.Create(CultureInfo.InvariantCulture, $"cycle_{cycle:D2}_pinata_{_pinata.index + 1:D2}");
        App.Current.Journal.Guard(() =>
            VsqAnalyticsMgr.Instance.Collect(VsqTriggeredBy.manual, PinataReport.Source, Chase.GetActiveEventId() ?? "", _pinata.rewards, offerName: offer));
    }

    void ShowRewards()
    {
        View._img_bg.SetActive(false);
        View._pl_panata_box.SetActive(false);
        PinataReport.TellViewed($"{Chase.GetActiveEventId()}_rewards_claim", "pinata_broken", PinataReport.Source);
        PinataRewardsMediator.Show(_pinata.rewards, ShowClaimNext);
    }

    sealed record Visit(ChaseManager Chase, int Count, int Target, PendingCall Closed);
}
