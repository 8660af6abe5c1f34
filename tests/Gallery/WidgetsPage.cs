namespace Gallery;

static class WidgetsPage
{
    public static void Build(Stage stage)
    {
        var panel = stage.Root.AddChild("panel", RectTransform.Filling(30, 30, 30, 30));
        panel.Add<Image>(i => i._sprite = stage.Sprite("panel"));
        var title = panel.AddChild("title", RectTransform.At(Alignment.Upper, 0, -20, 500, 80)).Add<Text>();
        (title.Value, title.FontSize, title.Font, title.Outline, title.OutlineColor, title.Shadow) = ("Widgets", 54, stage.Heavy, 4, new(0.1f, 0.2f, 0.45f), new(0, -4));
        var body = panel.AddChild("text", RectTransform.At(Alignment.Upper, 0, -140, 560, 200)).Add<Text>();
        (body.Value, body.FontSize, body.Color) = ("Unscrew <color=#e02020>all plates</color> and send each screw into a <size=44>box</size> of its colour. 螺丝 VÄÖ ×2", 28, new(0.15f, 0.25f, 0.45f));
        var button = panel.AddChild("button", RectTransform.At(0, 0, 280, 104));
        button.Add<Image>(i => i._sprite = stage.Sprite("button-green"));
        button.Add<Button>();
        var label = button.AddChild("label", RectTransform.Filling(20, 24, 20, 12)).Add<Text>();
        (label.Value, label.FontSize, label.SmallestSize, label.Outline, label.OutlineColor) = ("Continue", 44, 20, 3, new(0.1f, 0.35f, 0.05f));
        var off = panel.AddChild("off", RectTransform.At(0, -150, 280, 104));
        off.Add<Image>(i => i._sprite = stage.Sprite("button-blue"));
        off.Add<Button>().Interactable = false;
        off.AddChild("label", RectTransform.Filling(20, 24, 20, 12)).Add<Text>().Value = "Not now";
    }
}
