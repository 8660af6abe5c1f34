using Runtime;

namespace Game;

public sealed class ShopView : GameView
{
    [Authored] internal StoreContent _content = null!;
    [Authored] internal ScrollView _page = null!;
    [Authored] internal Button _btnReturn = null!;

    /// <summary>Brings a product to the middle, as far as the page reaches.</summary>
    public void ScrollTo(Transform product)
    {
        var (content, height) = (_page.Content!, _page.Viewport.Height);
        var depth = -content.InversePoint(product.Position).Y - height / 2;
        content.AnchoredPosition = content.AnchoredPosition with { Y = Math.Clamp(depth, 0, Math.Max(0, content.Height - height)) };
    }
}
