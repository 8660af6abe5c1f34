using Runtime;

namespace Game;

/// <summary>The sheet of the lobby, with the places where others put their windows and widgets.</summary>
public sealed class LobbyCanvas : Component
{
    const float PlaneDistance = 10f;

    [Authored] internal Canvas _canvas = null!;
    [Authored] internal Transform _aToBsParent = null!;
    [Authored] internal Transform _shopWidgetParent = null!;
    [Authored] internal Transform _middleLeft = null!;
    [Authored] internal Transform _topLeft = null!;
    [Authored] internal Transform _offerParent = null!;
    [Authored] internal Transform _topCenter = null!;
    [Authored] internal Transform _middleCenter = null!;
    [Authored] internal Canvas _shopSheet = null!;

    GameplayContext? _gameplayContext;

    public void Construct(GameplayContext gameplayContext) => _gameplayContext = gameplayContext;

    public Canvas Canvas => _canvas;

    /// <summary>Above everything: what flies to its counter.</summary>
    public Transform AToBsParent => _aToBsParent;

    public Transform ShopWidgetParent => _shopWidgetParent;
    public Transform MiddleLeft => _middleLeft;
    public Transform TopLeft => _topLeft;
    public Transform OfferParent => _offerParent;
    public Transform TopCenter => _topCenter;
    public Transform MiddleCenter => _middleCenter;
    public Transform ShopParent => _shopSheet.Transform;

    /// <summary>Whether the shop lies over a level and its popups, and not among the lobby's screens.</summary>
    public bool IsShopOnTop { get => _shopSheet.SortsItself; set => _shopSheet.SortsItself = value; }

    protected override void OnFirstFrame()
    {
        (_canvas.Camera, _canvas.PlaneDistance) = (UIRoot2d.Instance!.UiCam, PlaneDistance);
        ThemeMgr.Instance.ActiveChanged += MakeRoomForMap;
        _gameplayContext?.LevelStarted += ComeBack;
    }

    protected override void OnDestroyed()
    {
        _gameplayContext?.LevelStarted -= ComeBack;
        if (!App.Current.IsQuitting)
            ThemeMgr.Instance.ActiveChanged -= MakeRoomForMap;
    }

    void MakeRoomForMap(bool isMapShown) => _canvas.Enabled = !isMapShown;

    // The shop and its offers open over levels, too, and who comes from a map has left this canvas hidden.
    void ComeBack() => _canvas.Enabled = true;
}
