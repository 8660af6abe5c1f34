using Runtime;

namespace Toolbox;

/// <summary>Keeps a mark of the interface over each figure in the world: its name, say, or how well it is.</summary>
public sealed class PlayerHud : Component
{
    readonly Dictionary<Transform, RectTransform> _playerHook = [];
    readonly List<Transform> _gone = [];
    Transform? _root;
    Canvas? _uiCanvas;

    /// <summary>Takes the lowest layer of the interface for the marks.</summary>
    public void Init()
    {
        if (UIRoot2d.Instance is { } root)
            (_root, _uiCanvas) = (root.GetLayerByIndex(0), root.Canvas);
    }

    public RectTransform MakeHUD(Transform hub) => (RectTransform)hub.Object.Copy(_root).Transform;

    /// <summary>Gives a figure a hidden copy of a mark, unless it has one.</summary>
    public void AddPlayer(Transform player, Transform hub)
    {
        if (_playerHook.ContainsKey(player))
            return;
        _playerHook[player] = MakeHUD(hub);
        ShowHub(player, false);
    }

    public void ShowHub(Transform player, bool isShow) => _playerHook[player].Object.SetActive(isShow);

    public void Reset()
    {
        foreach (var mark in _playerHook.Values)
            mark.Object.Destroy();
        _playerHook.Clear();
    }

    protected override void OnFrame()
    {
        if (_playerHook.Count == 0 || Camera.Main is not { } camera || _uiCanvas.IsMissing())
            return;
        foreach (var (player, mark) in _playerHook)
            if (player.IsDestroyed || mark.IsDestroyed)
                _gone.Add(player);
            else
                mark.AnchoredPosition = CoordinateHelper.WorldToUIPos(camera, player.Position, _uiCanvas);
        ForgetGone();
    }

    // Marks go with their figures.
    void ForgetGone()
    {
        foreach (var player in _gone)
            if (_playerHook.Remove(player, out var mark))
                mark.OrNull()?.Object.Destroy();
        _gone.Clear();
    }
}
