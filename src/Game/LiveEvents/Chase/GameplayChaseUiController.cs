/*
 * Follows one level's collecting: a level start takes over the stored count and loads the counter
 * and the flying icon, and each pick raises the count before its flight begins. The manager holds
 * the true count, the blackboard gets a copy for the analytics, and the presenter shows it under
 * one key. The screen may lag behind, as it changes only when the counter appears or a flight
 * lands.
 */
using Runtime;

namespace Game;

/// <summary>Counts what the player picks up for the chase event on the level's screen, and lets it fly there.</summary>
public sealed class GameplayChaseUiController : IDisposable
{
    const string COLLECTED_VIEW_KEY = "chase_event";
    const int APPEAR_PRIORITY = 1;
    const float FlightDuration = 0.65f;

    /// <summary>A little above the plate, where the thing is seen.</summary>
    const float Height = 0.1f;

    readonly ChaseManager _chaseManager;
    readonly LevelView _view;
    readonly GameplayContext _gameplayContext;
    readonly ResourceCollectedPresenter _presenter;
    readonly GameplayAnalyticsBlackboard _blackboard;

    /// <summary>Carries one thing over the screen.</summary>
    Template? _flyIcon;

    public GameplayChaseUiController(
        ChaseManager chaseManager, LevelView view, GameplayContext gameplayContext, ResourceCollectedPresenter presenter, GameplayAnalyticsBlackboard blackboard)
    {
        (_chaseManager, _view, _gameplayContext, _presenter, _blackboard) = (chaseManager, view, gameplayContext, presenter, blackboard);
        gameplayContext.LevelStarted += OnLevelStarted;
        CrossCtxEvtManager.AddEvtListener(CrossConst.PICK_CHASE_BOOSTER, PickChaseBooster);
    }

    public void Dispose()
    {
        _gameplayContext.LevelStarted -= OnLevelStarted;
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.PICK_CHASE_BOOSTER, PickChaseBooster);
    }

    void OnLevelStarted()
    {
        // The counter of the level before goes first, as this level may not get one.
        _presenter.RemoveView(COLLECTED_VIEW_KEY);
        _chaseManager.OnRewardLevelBoosters(_gameplayContext.Mode, _gameplayContext.Id, out _, out var collected);
        _blackboard.PinataCollectiblesCollected = collected;
        if (_gameplayContext is { Mode: ELevelMode.kNormal, CurChaseCollectTarget: > 0 })
            AddCounter(_chaseManager.CurrentAssetGroup).Forget();
    }

    async Task AddCounter(string theme)
    {
        // Until both templates are there, picks count without a flight.
        _flyIcon = await App.Current.Content.LoadInBackground<Template>($"{theme}/fly_icon");
        var counter = await App.Current.Content.LoadInBackground<Template>($"{theme}/widget_counter");
        // The player may have left meanwhile.
        if (counter?.Root.Get<ResourceCollectedView>() is not { } view || !_presenter.Exists() || _gameplayContext is not { Mode: ELevelMode.kNormal, CurChaseCollectTarget: > 0 })
            return;
        _presenter.AddView(COLLECTED_VIEW_KEY, view, APPEAR_PRIORITY);
        // Read anew, since things may have been picked up while the templates loaded.
        Count(_chaseManager.GetCollectBooster(), useAnimation: false);
    }

    // It counts at once: the level may be won, or the program closed, before it has landed.
    void PickChaseBooster(object? data)
    {
        if (data is not SceneObject item)
            return;
        GameSoundMgr.PlayAudio(GameAudioType.ClickScrew);
        // One pick can count several times: with 4 collected and a factor of 2, the new count is
        // 6.
        var collected = _chaseManager.GetCollectBooster() + GameData.Instance.ChaseCollectMulti;
        _chaseManager.SetCollectBooster(collected);
        _blackboard.PinataCollectiblesCollected = collected;
        // Without icon, counter or camera there is nothing to fly with or to, so the thing just
        // vanishes; its count is already stored.
        if (_flyIcon == null || _presenter.GetIconTransform(COLLECTED_VIEW_KEY) is not { } goal || Camera.Main is not { } eye)
        {
            item.Destroy();
            return;
        }
        var place = eye.WorldToScreen(item.Transform.Position + item.Transform.Up * Height);
        var carrier = _view.TakeOff(_flyIcon, new(place.X, place.Y));
        Load(carrier, item);
        // The axes ease differently, which bends the path: at half time X has covered a quarter of
        // its way and Y three quarters. Both take equally long, so the end of one serves as the
        // landing.
        _ = carrier.Transform.MoveTo(goal.Position, FlightDuration, Axes.X).Eased(Ease.InQuad);
        _ = carrier.Transform.MoveTo(goal.Position, FlightDuration, Axes.Y).Eased(Ease.OutQuad).Then(() =>
        {
            carrier.Destroy();
            // Shows the count as of this pick, not of the landing, so quick picks raise the
            // counter one by one.
            Count(collected, useAnimation: true);
        });
    }

    static void Load(SceneObject carrier, SceneObject item)
    {
        // The angles are read before the new parent is set and put back after it, so the thing
        // keeps its local tilt while position and scale are reset to fit the carrier.
        var angles = item.Transform.LocalAngles;
        item.Transform.SetParent(carrier.Transform, keepWorld: false);
        item.Transform.PutAt(Vector3.Zero, angles, Vector3.One);
        item.SetLayers(carrier.Layer);
        item.Get<ChaseThemeItem>()?.OnFly();
    }

    void Count(int collected, bool useAnimation) =>
        _presenter.UpdateView(COLLECTED_VIEW_KEY, collected, _gameplayContext.CurChaseCollectTarget, useAnimation);
}
