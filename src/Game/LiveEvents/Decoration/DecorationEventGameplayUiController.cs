/*
 * Subscribes to the level and to the event's controller on construction, and lets go of both in
 * Dispose. A level start takes away the old counter and, if the level has tokens to give, loads
 * the flight's template and a new counter. From then on a collected token flies as a copy of that
 * template from its box to the counter's icon, and the count rises when it lands.
 */
using Toolbox;

namespace Game;

/// <summary>Counts the event's tokens on the level's screen. They fly there from their boxes.</summary>
public sealed class DecorationEventGameplayUiController : IDisposable
{
    const float TOKEN_FLIGHT_DURATION = 0.8f;
    const string COLLECTED_VIEW_KEY = "decoration_event";
    const int APPEAR_PRIORITY = 0;
    const string A2B_ADDRESS = "CoreGameplay/atob_box";

    readonly DecorationEventGameplayController _controller;
    readonly LevelView _view;
    readonly GameplayContext _gameplayContext;
    readonly ResourceCollectedPresenter _presenter;
    Template? _flight;

    public DecorationEventGameplayUiController(
        DecorationEventGameplayController controller, LevelView view, GameplayContext gameplayContext, ResourceCollectedPresenter presenter)
    {
        (_controller, _view, _gameplayContext, _presenter) = (controller, view, gameplayContext, presenter);
        gameplayContext.LevelStarted += OnLevelStarted;
        controller.TokenCollected += OnTokenCollected;
    }

    public void Dispose()
    {
        _gameplayContext.LevelStarted -= OnLevelStarted;
        _controller.TokenCollected -= OnTokenCollected;
    }

    void OnLevelStarted()
    {
        // Done before the check, so that a level without tokens doesn't keep the counter of the
        // one before.
        _presenter.RemoveView(COLLECTED_VIEW_KEY);
        if (_controller.AvailableAmount > 0)
            AddCounter().Forget();
    }

    async Task AddCounter()
    {
        var content = App.Current.Content;
        // Kept for later levels; a load that gave null is tried again at the next start.
        _flight ??= await content.LoadInBackground<Template>(A2B_ADDRESS);
        var counter = await content.LoadInBackground<Template>($"{_controller.ThemeId}/widget_counter");
        // The player may have left meanwhile.
        if (counter?.Root.Get<ResourceCollectedView>() is not { } view || !_presenter.Exists() || _controller.AvailableAmount < 1)
            return;
        _presenter.AddView(COLLECTED_VIEW_KEY, view, APPEAR_PRIORITY, _controller.TokenAddress);
        // Read after the loads, so tokens collected during them are in the first number shown.
        Count(_controller.Collected, useAnimation: false);
    }

    void OnTokenCollected(Vector3 box)
    {
        // Taken before the flight: with two tokens in the air, the landings show 1 and then 2, not
        // 2 twice.
        var collected = _controller.Collected;
        if (_flight == null || _presenter.GetIconTransform(COLLECTED_VIEW_KEY) is not { } goal)
        {
            Count(collected, useAnimation: true);
            return;
        }
        var token = _flight.Copy(_view.Sky);
        token.Transform.Position = box;
        token.GetInChildren<AddressableImage>()?.LoadImage(_controller.TokenAddress);
        token.Get<AtoB>()!.Play(token.Transform, box, goal.Position, TOKEN_FLIGHT_DURATION, () =>
        {
            token.Destroy();
            Count(collected, useAnimation: true);
        });
    }

    void Count(int collected, bool useAnimation) =>
        _presenter.UpdateView(COLLECTED_VIEW_KEY, collected, _controller.AvailableAmount, useAnimation);
}
