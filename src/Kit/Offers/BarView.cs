/*
 * Shows a BarModel: Init draws the rewards of the next milestone and counts from the last seen
 * total to the present one, then follows the model's two events. A new total starts a new count
 * through UpdateBar, while granted rewards first play their collect effects and then give way to
 * those of the next milestone. The last seen total lies in the preferences per offer, so it
 * outlives the view.
 */
namespace Kit;

/// <summary>The progress bar of an offer, with the rewards of the next milestone. It counts up from what the player saw last.</summary>
public sealed class BarView : Component
{
    [Authored] internal string _completedText = "COMPLETED";
    [Authored] internal string _separatorSymbol = "/";

    /// <summary>Points in a second; 0 jumps.</summary>
    [Authored] internal float _barUpdateSpeed = 10f;
    [Authored] internal Image? _barImage;
    [Authored] internal Image? _barFill;
    [Authored] internal SceneObject? _barRewardImage;
    [Authored] internal SceneObject? _barRewardViewTemplate;
    [Authored] internal Text[] _barTexts = [];
    [Authored] internal Transform? _barRewardParent;

    readonly List<OfferRewardView> _barRewardViews = [];
    Motion? _count;

    public Image? BarImage => _barImage;
    public BarModel? Model { get; private set; }

    /// <summary>
    /// Needs Model, whose ID is part of the key.
    /// </summary>
    int PrevSeenPoints
    {
        get => Preferences.Current.GetInt("PrevSeenPoints-" + Model!.ID);
        set => Preferences.Current.SetInt("PrevSeenPoints-" + Model!.ID, value);
    }

    public void Init(BarModel model)
    {
        Model = model;
        if (!model.Enabled)
            return;
        ShowRewards();
        CountUp();
        model.BarUpdatedEvent += CountUp;
        model.RewardsGrantedEvent += Collect;
    }

    /// <summary>
    /// With milestones at 10 and 30, 15.5 points write "5/20" but fill 5.5 / 20 = 0.275, so the bar
    /// glides while the text steps. When all are passed the right value is 0, and the fill is set
    /// to 1 without dividing.
    /// </summary>
    public void UpdateBar(float points)
    {
        var (left, right) = (Model!.GetLeftValuePoints((int)points), Model.GetRightValuePoints((int)points));
        var isComplete = right == 0;
        _barTexts.Write(isComplete ? _completedText : $"{left}{_separatorSymbol}{right}");
        _barFill?.FillAmount = isComplete ? 1f : (left + points - MathF.Floor(points)) / right;
        _barRewardImage?.SetActive(!isComplete);
    }

    /// <summary>
    /// Model is null if Init was never called. For a disabled bar nothing was added, and removing
    /// it does no harm.
    /// </summary>
    protected override void OnDestroyed()
    {
        if (Model == null)
            return;
        Model.BarUpdatedEvent -= CountUp;
        Model.RewardsGrantedEvent -= Collect;
    }

    void CountUp()
    {
        var (from, to) = (PrevSeenPoints, Model!.TotalPoints);
        // Noted before the count has run, so a view closed half way doesn't count the same points
        // again.
        PrevSeenPoints = to;
        _count?.Stop();
        // A total that stayed or fell, as after a reset, is shown at once. Otherwise the speed
        // sets the time: 20 more points at 10 a second take 2 seconds.
        if (from >= to || _barUpdateSpeed <= 0f)
            UpdateBar(to);
        else
            _count = Motion.Value(from, to, (to - from) / _barUpdateSpeed, UpdateBar).Unscaled().Bind(this);
    }

    void Collect(IReadOnlyList<RewardModel> rewards) => CollectAndShowNext().Forget();

    async Task CollectAndShowNext()
    {
        // Goes through a copy, as ShowRewards may change the list during an await. The effects
        // play one after another.
        foreach (var view in _barRewardViews.ToArray())
            await view.CreateCollectEffect();
        // The view may have been destroyed while the effects played.
        if (this.Exists())
            ShowRewards();
    }

    void ShowRewards()
    {
        foreach (var view in _barRewardViews)
            view.Object.Destroy();
        _barRewardViews.Clear();
        // Without a template or a parent the old views are still cleared away, but none are made.
        if (_barRewardViewTemplate == null || _barRewardParent == null)
            return;
        foreach (var reward in Model!.BarCurrentRewards)
        {
            var view = _barRewardViewTemplate.Copy(_barRewardParent).Get<OfferRewardView>()!;
            // The copy is switched on here, so the template itself may lie inactive in the scene.
            view.Object.SetActive(true);
            view.Init(reward, enableShine: false);
            _barRewardViews.Add(view);
        }
    }
}
