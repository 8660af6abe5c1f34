/*
 * Builds the parts that the system's sheets are made of: boxes, labels, buttons and a card at the
 * bottom of a darkened screen. Callers take the card from BottomCard, put labels and buttons on
 * it, and later hand the shade to SystemScreen.Close, which takes the card along.
 */
namespace Services;

/// <summary>The quiet look that the system's sheets share, so that nobody takes them for the game.</summary>
static class SystemLook
{
    public static readonly Color Ink = Color.Hex("#1C2028");
    public static readonly Color Muted = Color.Hex("#6B7380");
    public static readonly Color Line = Color.Hex("#E4E7EC");
    public static readonly Color Accent = Color.Hex("#2F6BEA");
    public static readonly Color Good = Color.Hex("#1E9E5A");
    public static readonly Color Bad = Color.Hex("#D33A3A");

    public static SoftBox Box(SceneObject parent, string name, RectTransform place, Color color, float corner, float shadow = 0) =>
        parent.AddChild(name, place).Add<SoftBox>(box => (box.Color, box._corner, box._shadow) = (color, corner, shadow));

    /// <summary>
    /// Tags are switched off, so that texts from elsewhere, such as the reason for a failure,
    /// appear letter for letter.
    /// </summary>
    public static Text Label(SceneObject parent, RectTransform place, string value, float size, Color color, Alignment alignment = Alignment.Left) =>
        parent.AddChild("label", place).Add<Text>(text =>
            (text.Value, text.FontSize, text.SmallestSize, text.Color, text.Alignment, text.ReadsTags) = (value, size, 14, color, alignment, false));

    /// <summary>
    /// The label is a child that fills the box but for a margin, while the clicks belong to the box
    /// itself.
    /// </summary>
    public static Button Button(SceneObject parent, string name, RectTransform place, string label, Color color, Color ink, Action clicked)
    {
        var box = Box(parent, name, place, color, 18);
        Label(box.Object, RectTransform.Filling(16, 4, 16, 4), label, 30, ink, Alignment.Center);
        return Clickable(box.Object, clicked);
    }

    /// <summary>
    /// Makes any item react to clicks; ReminderBanners uses it for a whole card.
    /// </summary>
    public static Button Clickable(SceneObject item, Action clicked)
    {
        var button = item.Add<Button>(b => b.PressedScale = 0.97f);
        button.Clicked.Add(clicked);
        return button;
    }

    /// <summary>Darkens the game and keeps touches from it; in front of it a card lies at the bottom.</summary>
    public static (SceneObject Shade, SceneObject Card) BottomCard(string name, float height)
    {
        // The shade hangs directly on the system's canvas, and SystemScreen looks at such children
        // to learn whether the canvas is still needed. Closing only the card would leave the game
        // dark and blocked.
        var shade = SystemScreen.Open(name, RectTransform.Filling());
        shade.Add<Image>(image => image.Color = new(0, 0, 0, 0.5f));
        var group = shade.Add<CanvasGroup>(g => g.Opacity = 0);
        // Opacity starts at 0 and covers the card as well, which lies within the group. Unscaled
        // keeps the movement independent of the speed of the game's time.
        group.FadeTo(1, 0.15f).Unscaled();
        var safe = shade.AddChild("safe", RectTransform.Filling());
        safe.Add<SafeArea>();
        // Starts its full height below the lower edge and slides up to 24 units above it.
        var card = Box(safe, "card", RectTransform.At(Alignment.Lower, 0, -height, 702, height), Color.White, 36, 30);
        card.Rect.SlideTo(new(0, 24), 0.3f).Eased(Ease.OutCubic).Unscaled();
        return (shade, card.Object);
    }
}
