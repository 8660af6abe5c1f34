namespace Game;

/// <summary>A place on the stamp card, with its stamp or without.</summary>
public sealed class StampItem : Component
{
    [Authored] internal RectTransform img_stamp = null!;
    [Authored] internal RectTransform img_stamp_box = null!;

    /// <param name="size">Of the place; the stamp goes a little over its edge.</param>
    public void RefreshUI(Vector2 size, bool isShowStamp)
    {
        Resize(img_stamp_box, size * 0.5f);
        Resize(img_stamp, size * 1.15f);
        img_stamp.Object.SetActive(isShowStamp);
    }

    static void Resize(RectTransform part, Vector2 size) => (part.Width, part.Height) = (size.X, size.Y);
}
