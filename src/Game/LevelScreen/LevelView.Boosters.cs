using Toolbox;

namespace Game;

/// <summary>The three boosters, and the hammer that one of them puts into the player's hand.</summary>
public sealed partial class LevelView
{
    const float SweepReach = 600f;

    [Authored] internal SceneObject? _plGroup;
    [Authored] internal BoosterButton? _addHole;
    [Authored] internal BoosterButton? _refresh;
    [Authored] internal BoosterButton? _cleanScrews;

    /// <summary>Invites the player to try a booster.</summary>
    [Authored] internal ShowTimer? _bgTryProp;

    /// <summary>Says what the hammer waits for, in place of the boosters.</summary>
    [Authored] internal SceneObject? _bgTitHammer;
    [Authored] internal Button? _btnCloseHammer;

    /// <summary>The broom that sweeps over the holes.</summary>
    [Authored] internal RectTransform? _plCleanScrews;

    Motion? _cleanScrewsTween;

    public bool IsHoleUnlocked => _addHole!.Unlock.IsUnlock;

    IReadOnlyList<BoosterButton> Boosters => field ??= [_addHole!, _refresh!, _cleanScrews!];

    /// <param name="hasPropDialog">An empty button leads to the window that sells the booster, instead of straight to a video.</param>
    public void RefreshBoosters(int addHole, int removeBlock, int cleanScrews, bool hasPropDialog)
    {
        _addHole!.Refresh(addHole, hasPropDialog);
        _refresh!.Refresh(removeBlock, hasPropDialog);
        _cleanScrews!.Refresh(cleanScrews, hasPropDialog);
    }

    public void RefreshUnlockWrappers()
    {
        foreach (var booster in Boosters)
            booster.Unlock.RefreshUnlock();
    }

    /// <summary>Introduces the boosters that have just opened, one after the other.</summary>
    public void TryDisplayUnlocks(Action allComplete) =>
        _addHole!.Unlock.TryDisplayUnlock(() => _refresh!.Unlock.TryDisplayUnlock(() => _cleanScrews!.Unlock.TryDisplayUnlock(allComplete)));

    public void ShowHammerTip(bool show, bool canShowBoosters)
    {
        _bgTitHammer!.SetActive(show);
        _plGroup!.SetActive(canShowBoosters && !show);
    }

    /// <summary>It goes by itself.</summary>
    public void ShowPropTry(bool show)
    {
        if (show)
            _bgTryProp!.Show();
        else
            _bgTryProp!.Object.SetActive(false);
    }

    public void PlayRemoveBlockActivateAnim() => _refresh!.Unlock.PropIcon.Transform.RotateBy(new(0, 0, -360), 0.6f).Eased(Ease.InOutCubic);

    public VsqPurchaseInfo? GetPropPurchaseInfo(EPropType type) => BoosterOf(type)?.PurchaseInfo;

    public Vector3 GetPropBtnWorldPos(EPropType type) => BoosterOf(type)?.Unlock.PropIcon.Transform.Position ?? Vector3.Zero;

    public void PlayCleanScrewsAnim()
    {
        _cleanScrewsTween?.Stop();
        var broom = _plCleanScrews!;
        broom.Object.SetActive(true);
        broom.AnchoredPosition = broom.AnchoredPosition with { X = -SweepReach };
        _cleanScrewsTween = broom.SlideTo(broom.AnchoredPosition with { X = SweepReach }, 1f).Finally(() => broom.OrNull()?.Object.SetActive(false));
    }

    BoosterButton? BoosterOf(EPropType type) => type switch
    {
        EPropType.kAddHole => _addHole,
        EPropType.kRefresh or EPropType.kRemoveBlock => _refresh,
        EPropType.kCleanScrews => _cleanScrews,
        _ => null,
    };
}
