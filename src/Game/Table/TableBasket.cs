using Runtime;

namespace Game;

/// <summary>The basket on the table: it appears with the first screw that is put aside and goes with the last.</summary>
public sealed class TableBasket : Component
{
    Animator? _animator;
    bool _isShown;

    protected override void OnCreated() => _animator = Get<Animator>();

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
        _animator?.Play(isShown ? "open" : "close");
    }

    void OnArrived(object? _)
    {
        if (_isShown)
            _animator?.Play("arrived");
    }
}
