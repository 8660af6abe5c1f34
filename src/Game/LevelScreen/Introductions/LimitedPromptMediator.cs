/*
 * Runs the prompt for timed boosters from one choice, made in Show and handed over as the view's
 * data. Run brings in three cards one after another, then starts their flights at short intervals,
 * and closes when all have ended. A card whose booster isn't active is shown grey and merely
 * hides. The waits are tied to the view's life, so closing the view early ends the sequence.
 */
using Runtime;

namespace Game;

/// <summary>
/// Shows at the start of a level which boosters the player has for some time, and lets each fly to its place, where it
/// begins to work. Then it closes by itself.
/// </summary>
public sealed class LimitedPromptMediator : GameMediator<LimitedPromptView>
{
    public static readonly UIInfo s_view = UIInfo.Of<LimitedPromptMediator>("LimitedBoosters", "limitedPromptView", UI.s_popWin);

    LimitedBoosters _boosters;

    static BoxQueue Boxes => Desktop.Instance!.BoxQueue;
    static HoleQueue Holes => Desktop.Instance!.HoleQueue;

    public static bool ShouldShow(bool isBoxUnlock, bool isHoleUnlock) => LimitedBoosters.Of(isBoxUnlock, isHoleUnlock).HasAny;

    /// <param name="callback">Called once: when it has closed, or at once when there is nothing to show.</param>
    public static void Show(bool isBoxUnlock, bool isHoleUnlock, Action callback)
    {
        var boosters = LimitedBoosters.Of(isBoxUnlock, isHoleUnlock);
        if (boosters.HasAny)
            Open(s_view, callback, boosters);
        else
            callback();
    }

    protected override void InitData() => _boosters = (LimitedBoosters)View.Data!;

    protected override void Start() => Run().Forget();

    async Task Run()
    {
        var life = View.Life;
        try
        {
            await Frames.RealSeconds(View._showDelay, life);
            // The first two cards aren't awaited, so their animations overlap. With the view's
            // default times they start at about 0.15 s and 0.3 s, the third at 0.45 s; only the
            // third must stand before the fly delay begins.
            _ = View._pl_booster_xray.ShowBooster(_boosters.XRay);
            await Frames.RealSeconds(View._showInterval, life);
            _ = View._pl_booster_box.ShowBooster(_boosters.Box);
            await Frames.RealSeconds(View._showInterval, life);
            await View._pl_booster_hole.ShowBooster(_boosters.Hole);
            await Frames.RealSeconds(View._flyDelay, life);
            var xray = UseXray(_boosters.XRay);
            await Frames.RealSeconds(View._flyInterval, life);
            var box = UseExtraBox(_boosters.Box);
            await Frames.RealSeconds(View._flyInterval, life);
            // The earlier flights run already; the window may close only when all three have
            // ended.
            await Task.WhenAll(xray, box, UseExtraHole(_boosters.Hole));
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
        // Asked again here, since the box may have been unlocked after the choice was made.
        // Without a point the card only hides, and UnlockLimitedBox isn't passed a flight.
        var point = isActive && !Boxes.IsLimitedBoxUnlock() ? Boxes.ShowLimitedBoxPoint() : null;
        if (point != null)
            Boxes.LayoutQueue(tween: false);
        return Use(View._pl_booster_box, point != null, point, Boxes.UnlockLimitedBox);
    }

    Task UseExtraHole(bool isActive)
    {
        // The same rule as for the box: no point, no flight and no added hole.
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
        // The card leaves while its icon flies, and the task ends when both are done; onReach goes
        // along with the flight.
        await Task.WhenAll(card.HideBooster(), card.Fly.Play(card.Icon, target, onReach));
    }
}
