/*
 * Keeps the bonus part of the season's window in step with its model. Init must come first: it
 * stores the model and window, subscribes, and draws once. After that each unlock, claim, change
 * of keys or readiness of the store runs UpdateView, which fills the common parts and hands the
 * state to the subclass's Show. OnDestroyed takes the subscriptions back.
 */
using Services;

namespace Kit;

/// <summary>What follows the last milestone in the season's window.</summary>
public abstract class BasePassBonusMilestoneView : Component
{
    [Authored] internal Button _claimButton = null!;
    [Authored] internal Text[] _priceTexts = [];
    [Authored] internal Text[] _descriptionTexts = [];
    [Authored] internal SceneObject _lockObject = null!;

    /// <summary>How many milestones the player has reached, until it was all of them.</summary>
    [Authored] internal SceneObject _milestoneCounterObject = null!;
    [Authored] internal Text[] _milestoneCounterTexts = [];
    [Authored] internal string _milestonesText = "MILESTONES:";
    [Authored] internal string _claimText = "CLAIM";

    protected PassBonusMilestoneModel Model { get; private set; } = null!;
    protected PassWindowView Window { get; private set; } = null!;

    public void Init(PassBonusMilestoneModel model, PassWindowView window)
    {
        (Model, Window) = (model, window);
        _claimButton.Clicked.Add(OnClaimClick);
        model.UnlockedEvent += UpdateView;
        model.ClaimedEvent += UpdateView;
        // The locked button shows a price, so it is written again once the store is ready.
        Publisher.Store.BecameReady += UpdateView;
        model.PassModel.PointsUpdatedEvent += OnPointsUpdated;
        UpdateView();
    }

    protected override void OnDestroyed()
    {
        // A view destroyed before Init has subscribed to nothing.
        if (Model == null!)
            return;
        Model.UnlockedEvent -= UpdateView;
        Model.ClaimedEvent -= UpdateView;
        Publisher.Store.BecameReady -= UpdateView;
        Model.PassModel.PointsUpdatedEvent -= OnPointsUpdated;
    }

    protected abstract void Show(EPassBonusMilestonState state);

    protected abstract void OnClaimClick();

    /// <summary>
    /// A text may leave out placeholders, but one that asks for more values than it gets makes
    /// string.Format throw.
    /// </summary>
    protected static string Format(string format, params object[] values) => string.Format(Device.Current.Numbers, format, values);

    void OnPointsUpdated(PassFeatureModel season, int old, int now) => UpdateView();

    void UpdateView()
    {
        var state = Model.State;
        _lockObject.SetActive(state == EPassBonusMilestonState.Locked);
        _milestoneCounterObject.SetActive(state == EPassBonusMilestonState.UnlockedAndNotReached);
        _milestoneCounterTexts.Write(Format("{0} {1}/{2}", _milestonesText, Model.PassModel.Milestones.UnlockedCount, Model.PassModel.Milestones.MilestonesCount));
        _priceTexts.Write(state == EPassBonusMilestonState.Locked ? Model.DisplayedPrice : _claimText);
        Show(state);
        // An unlocked bonus whose milestones are still missing gets no window yet; a later redraw
        // opens it, once the state has moved on.
        if (Model.ShowUnlockPopup && state is not (EPassBonusMilestonState.Locked or EPassBonusMilestonState.UnlockedAndNotReached))
            Window.UnlockBonusWindow.ShowOnce(Model);
    }
}
