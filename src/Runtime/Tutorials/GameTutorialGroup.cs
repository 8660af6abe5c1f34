namespace Runtime;

/// <summary>Brings the hints of a scene or a window along; they are known for as long as it is there.</summary>
public sealed class GameTutorialGroup : Component
{
    [Authored] internal List<GameTutorialItem> _tutorials = [];

    GameTutorialMgr? _manager;

    protected override void OnCreated()
    {
        _manager = GameTutorialMgr.Instance;
        foreach (var item in _tutorials)
            _manager.RegisterTutorial(item);
    }

    protected override void OnDestroyed()
    {
        if (_manager.Exists())
            foreach (var item in _tutorials)
                _manager.UnregisterTutorial(item);
    }
}
