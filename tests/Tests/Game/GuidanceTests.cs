/*
 * Checks that the guidance views bring a target above the darkness, keep the hand on a place that
 * may move or vanish, and undo both on hiding. The helper builds a controller with a highlight
 * view and a hand view on one sheet; the test then calls Init with a camera, Show with a list of
 * components, and Hide.
 */
using Game;

namespace Tests;

public class GuidanceTests
{
    /// <summary>
    /// Neither view in the sheet is made for this component, so Show has to pass over it and still
    /// serve the two that follow.
    /// </summary>
    sealed record Unknown : FtueViewComponent;

    [Fact]
    public void What_is_shown_to_a_new_player_lies_over_the_dark_with_the_hand_on_it_until_it_is_hidden()
    {
        using var app = TestApp.New();
        var camera = new SceneObject("camera").Add<Camera>(c => c._isOrthographic = true);
        var lobby = new SceneObject("lobby", new RectTransform()).Add<Canvas>(c => (c._camera, c._sortingOrder) = (camera, 40));
        var button = lobby.Object.AddChild("button", new RectTransform());
        var (guidance, dark, hand) = Guidance();
        guidance.Init(camera);

        var place = new Vector3(1, 2, 3);
        var isLost = false;
        // The place is handed over as a function that reads the locals, so the test can move the
        // hand, or make the lookup throw, after Show has returned.
        guidance.Show([new Unknown(), new FtueHighlightComponent(button), new FtueHandComponent(() => isLost ? throw new InvalidOperationException() : place, Angles.FromEuler(0, 0, 90))]);
        Assert.Equal((true, true, 1000), (dark.IsActive, hand.IsActive, button.Get<Canvas>()!.TotalOrder));
        Assert.Equal(0f, Vector2.Distance(new(1, 2), new(hand.Transform.Position.X, hand.Transform.Position.Y)), 1e-3f);
        Assert.Equal(0f, hand.Transform.LocalPosition.Z);
        // A turn of 90 degrees about Z takes up, (0, 1, 0), to (-1, 0, 0).
        Assert.Equal(0f, Vector3.Distance(-Vector3.UnitX, hand.Transform.Up), 1e-3f);

        place = new(5, 2, 3);
        app.Step();
        isLost = true;
        app.Step();
        // The lookup throws by now, so the hand has to stay at the last place it got, x = 5.
        Assert.Equal(5f, hand.Transform.Position.X, 1e-3f);

        guidance.Hide();
        Assert.Equal((false, false, null), (dark.IsActive, hand.IsActive, button.Get<Canvas>()));

        // What it shall point at is gone already.
        guidance.Show([new FtueHandComponent(() => throw new InvalidOperationException(), Quaternion.Identity)]);
        guidance.Hide();
        Assert.False(hand.IsActive);
    }

    static (FtueViewController Guidance, SceneObject Dark, SceneObject Hand) Guidance()
    {
        var sheet = new SceneObject("guidance", new RectTransform());
        var (dark, hand) = (sheet.AddChild("dark", new RectTransform()), sheet.AddChild("hand", new RectTransform()));
        // Both start inactive, so that it is Show that switches them on.
        dark.SetActive(false);
        hand.SetActive(false);
        var views = new FtueView[] { sheet.Add<FtueHighlightView>(v => v._darkOverlay = dark), sheet.Add<FtueHandView>(v => v._hand = hand) };
        return (sheet.Add<FtueViewController>(c => (c._mainCanvas, c._views) = (sheet.Add<Canvas>(), [.. views])), dark, hand);
    }
}
