namespace Runtime;

/// <summary>
/// The canvas on which all windows lie, with the camera that shows it. Its children carry the names of the layers;
/// each layer has a band of the drawing order, in which newcomers lie over the others.
/// </summary>
public sealed class UIRoot2d : SingletonSceneBehaviorNoDestroy<UIRoot2d>
{
    const int M_LAYER_GAP = 1000;
    const int M_GAP = 50;

    /// <summary>What the interface's camera shows, and no other.</summary>
    public const int RenderLayer = 5;

    /// <summary>Between a window and what lies behind it.</summary>
    public static readonly Color Shade = new(0.03f, 0.06f, 0.2f);

    [Authored] internal Camera? _uiCam;
    [Authored] internal Camera? _notchMaskCam;

    readonly List<int>[] _orders = [[], [], [], []];

    public Camera UiCam => _uiCam!;

    /// <summary>Paints its own area black, over everything else: the band beside a notch. It has none until it is given one.</summary>
    public Camera NotchMaskCam => _notchMaskCam!;

    public Canvas Canvas => Get<Canvas>()!;

    public Transform GetLayer(UILayer layer) => Transform.ChildNamed(layer.ToString())!;

    public Transform GetLayerByIndex(int index) => GetLayer((UILayer)index);

    /// <summary>Puts an object over all others of its layer, and tells its place in the drawing order.</summary>
    public int SetOrder(UILayer layer, SceneObject item)
    {
        item.SetLayers(RenderLayer);
        var order = GenerateSortingOrder(layer);
        Sort(item, order);
        return order;
    }

    /// <summary>Gives a place in the drawing order back.</summary>
    public void RemoveSortingOrder(UILayer layer, int order) => _orders[(int)layer].Remove(order);

    [StartHook]
    internal static void NameLayer() => Layers.All[RenderLayer] = "UI";

    internal static void Sort(SceneObject item, int order)
    {
        var sorting = item.Get<CRendererOrder>() ?? item.Add<CRendererOrder>(added => added._isUI = item.Transform is RectTransform);
        sorting.Order = order;
        sorting.Init();
    }

    // The steps shrink at the end of the band, so that a crowded layer never covers the next one.
    int GenerateSortingOrder(UILayer layer)
    {
        var orders = _orders[(int)layer];
        var start = ((int)layer - 1) * M_LAYER_GAP;
        var last = orders.Count == 0 ? start : orders.Max();
        orders.Add(last + Math.Clamp((start + M_LAYER_GAP - last) / 2, 2, M_GAP));
        return orders[^1];
    }
}
