/*
 * Checks clip tracks and then code-driven motions on interface elements: opacity, anchored
 * position, size, colour and fill. The two parts run one after the other on the same panel, so the
 * second starts from the clip's last values.
 */
namespace Tests;

public class InterfaceMotionTests
{
    [Fact]
    public void Clips_and_motions_move_the_interface_in_its_own_units()
    {
        using var app = TestApp.New(out var log);
        var window = new SceneObject("window", new RectTransform());
        window.Add<Canvas>();
        var panel = window.AddChild("panel", new RectTransform());
        var group = panel.Add<CanvasGroup>();
        var image = panel.Add<Image>(i => i._fill = ImageFill.FromLeft);
        var rect = (RectTransform)panel.Transform;
        window.Add<Animator>(a => a._controller = new AnimatorController("window").State(new AnimationClip("Appear")
            .Fade("panel", new(0, 0), new(1, 1, Ease.Linear))
            .Slide("panel", new(0, new(0, 200)), new(1, default, Ease.Linear))
            .Tint("panel", new(0, Color.Black), new(1, Color.White, Ease.Linear))));

        app.Run(0.5f);
        Assert.Equal((0.5f, 100f, 0.5f), (MathF.Round(group.Opacity, 2), MathF.Round(rect.AnchoredPosition.Y), MathF.Round(image.Color.R, 2)));
        // Brings the total to 1.1 s, past the clip's end at 1 s, so the clip doesn't write over
        // the motions that follow.
        app.Run(0.6f);

        // Relative, from the 0 where the clip ended. The five motions run side by side, each on a
        // property of its own.
        rect.SlideBy(new(30, 0), 0.2f);
        rect.SizeTo(new(80, 90), 0.2f);
        image.FillTo(0.25f, 0.2f);
        image.FadeTo(0.5f, 0.2f);
        group.FadeTo(0f, 0.2f);
        app.Run(0.25f);
        Assert.Equal((new(30, 0), new(80, 90), 0.25f), (rect.AnchoredPosition, rect.SizeDelta, image.FillAmount));
        // Fading the image changes its alpha alone; the white comes from the clip's last tint.
        Assert.Equal((Color.White with { A = 0.5f }, 0f), (image.Color, group.Opacity));
        Assert.Empty(log);
    }
}
