using Runtime;

namespace Game;

/// <summary>
/// Shows at the start of a level which boosters the player has for some time, and lets each fly to its place, where it
/// begins to work. Then it closes by itself.
/// </summary>
public sealed class LimitedPromptMediator : GameMediator<LimitedPromptView>
{
    public static readonly UIInfo s_view = UIInfo.Of<LimitedPromptMediator>("LimitedBoosters", "limitedPromptView", UI.s_popWin);

    Prompt _prompt = null!;

    static BoxQueue Boxes => Desktop.Instance!.BoxQueue;
    static HoleQueue Holes => Desktop.Instance!.HoleQueue;

    public static bool ShouldShow(bool isBoxUnlock, bool isHoleUnlock) => LimitedBoosters.Of(isBoxUnlock, isHoleUnlock).HasAny;

    /// <param name="callback">Called once: when it has closed, or at once when there is nothing to show.</param>
    public static void Show(bool isBoxUnlock, bool isHoleUnlock, Action callback)
    {
        var boosters = LimitedBoosters.Of(isBoxUnlock, isHoleUnlock);
        if (boosters.HasAny)
            UIManager.Instance.ShowUI(s_view, data: new Prompt(boosters, callback));
        if (s_view.UIObj == null)
            callback();
    }

    protected override void InitData() => _prompt = (Prompt)View.Data!;

    protected override void Start() => Run().Forget();

    protected override void WinClose() => _prompt.Callback();

    async Task Run()
    {
        var (boosters, life) = (_prompt.Boosters, View.Life);
        try
        {
            await Frames.RealSeconds(View._showDelay, life);
            _ = View._pl_booster_xray.ShowBooster(boosters.XRay);
            await Frames.RealSeconds(View._showInterval, life);
            _ = View._pl_booster_box.ShowBooster(boosters.Box);
            await Frames.RealSeconds(View._showInterval, life);
            await View._pl_booster_hole.ShowBooster(boosters.Hole);
            await Frames.RealSeconds(View._flyDelay, life);
            var xray = UseXray(boosters.XRay);
            await Frames.RealSeconds(View._flyInterval, life);
            var box = UseExtraBox(boosters.Box);
            await Frames.RealSeconds(View._flyInterval, life);
            await Task.WhenAll(xray, box, UseExtraHole(boosters.Hole));
        }
        finally
        {
            // Whatever failed, the level goes on.
            if (View.Exists())
                Close();
        }
    }

    Task UseXray(bool isActive)
    {
        var target = ScopeRegistry.Instance.TryResolveInScope<LevelUIController>(GameplayUiInstaller.SCOPE_NAME, out var level) ? level.GetXRayTarget() : null;
        return Use(View._pl_booster_xray, isActive, target, static () => CrossCtxEvtManager.PubNoArgEvt(CrossConst.UPDATE_X_RAY));
    }

    Task UseExtraBox(bool isActive)
    {
        var point = isActive && !Boxes.IsLimitedBoxUnlock() ? Boxes.ShowLimitedBoxPoint() : null;
        if (point != null)
            Boxes.LayoutQueue(tween: false);
        return Use(View._pl_booster_box, point != null, point, Boxes.UnlockLimitedBox);
    }

    Task UseExtraHole(bool isActive)
    {
        var point = isActive && !Holes.IsLimitedHoleUnlock() ? Holes.ShowLimitedHolePoint() : null;
        if (point != null)
            Holes.Layout(tween: true);
        return Use(View._pl_booster_hole, point != null, point, Holes.AddLimitedHole);
    }

    async Task Use(LimitedBoosterItem card, bool isActive, Transform? target, Action onReach)
    {
        if (!isActive)
        {
            await card.HideBooster();
            return;
        }
        View._fx_Swipe.SetTrigger("onExit");
        await Task.WhenAll(card.HideBooster(), card.Fly.Play(card.Icon, target, onReach));
    }

    sealed record Prompt(LimitedBoosters Boosters, Action Callback);
}
