using Runtime;

namespace Game;

/// <summary>The basket on the table: it appears with the first screw that is put aside and goes with the last.</summary>
public sealed class TableBasket : Component
{
    AniWrapper? _animations;
    bool _isShown;

    protected override void OnCreated() => _animations = Get<AniWrapper>();

    protected override void OnEnabled()
    {
        _isShown = false;
        CrossCtxEvtManager.AddEvtListener(CrossConst.UPDATE_BASKET, OnUpdate);
        CrossCtxEvtManager.AddEvtListener(CrossConst.BASKET_ARRIVED, OnArrived);
    }

    protected override void OnDisabled()
    {
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.UPDATE_BASKET, OnUpdate);
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.BASKET_ARRIVED, OnArrived);
    }

    void OnUpdate(object? hasScrews)
    {
        if (hasScrews is not bool isShown || isShown == _isShown)
            return;
        _isShown = isShown;
        _animations?.Play(isShown ? "open" : "close");
    }

    void OnArrived(object? _)
    {
        if (_isShown)
            _animations?.Play("arrived", HideIfEmpty);
    }

    // Screws on which the player only tried the broom wait for no box.
    void HideIfEmpty() => OnUpdate(Desktop.Instance?.BoxQueue.CheckHaveCleanScrew() == true);
}
