/*
 * Checks toasts, flying rewards, the opening box and deadline texts by running a test app forward
 * by chosen lengths of time and looking at what its scenes hold. Each test that needs scenes
 * starts its own app, since the helpers work on whichever app is running. The toast test needs two
 * in turn: the first packs a toast template into a folder, and the second reads its content from
 * there.
 */
using Content;
using Game;
using Runtime;

namespace Tests;

public class UIUtilityTests
{
    [Fact]
    public void A_message_that_follows_too_soon_is_dropped_and_a_later_one_takes_the_place_of_the_first()
    {
        var folder = Directory.CreateTempSubdirectory("toast");
        using (TestApp.New())
        {
            var package = new Package();
            package.Bundle("Toast").AddTemplate("toastView", Toast());
            package.Write(folder.FullName, folder.FullName);
        }
        using var app = TestApp.New(out _, new AppOptions { ContentFolder = folder.FullName, DataFolder = folder.FullName });
        // No canvas exists yet. The call must not throw, nor may it count as a shown toast, or
        // "First" right after it would be dropped as too soon.
        UIUtility.ShowToast("Nobody could see it");
        new SceneObject("canvas", new RectTransform()).Add<Canvas>(c => c._camera = new SceneObject("eye").Add<Camera>());

        var seen = new List<string>();
        Show("First", 3f, wait: 1f);
        Show("Too soon", 3f, wait: 1f);
        Show("Second", 3f, wait: 2f);
        // Second is 2 seconds old by now, so Third is let through. It asks for 1 second and is
        // looked at after 1.1, hence the empty string in the expected list.
        Show("Third", 1f, wait: 1.1f);
        app.Run(1f);
        // The same toast can be asked for by notification. By now 2.1 seconds have passed since
        // Third, so it isn't dropped.
        AppFacade.Instance.SendNotification("ToasetNoti", new ToastAttr("Told by others", 1f));
        app.Run(0.5f);
        seen.Add(Shown());
        Assert.Equal(["First", "First", "Second", "", "Told by others"], seen);
        folder.Delete(recursive: true);

        void Show(string text, float seconds, float wait)
        {
            UIUtility.ShowToast(text, seconds);
            app.Run(wait);
            seen.Add(Shown());
        }

        // SingleOrDefault throws if two toasts are alive together, so each look also proves that a
        // new toast replaces the old one.
        string Shown() => app.Scenes.FindAll<ToastView>().SingleOrDefault()?._label!.Value ?? "";

        static SceneObject Toast()
        {
            var toast = SceneObject.Dormant("toastView", new RectTransform());
            var panel = toast.AddChild("panel", new RectTransform());
            toast.Add<ToastView>(v => (v._canvas, v._panel, v._label) =
                (toast.Add<Canvas>(), panel.Add<CanvasGroup>(), panel.AddChild("label", RectTransform.Filling()).Add<Text>()));
            return toast;
        }
    }

    [Fact]
    public void A_reward_flies_to_the_latest_target_that_can_be_seen()
    {
        using var app = TestApp.New();
        var (first, second, coin) = (new SceneObject("first"), new SceneObject("second"), new SceneObject("coin"));
        second.Transform.Position = new(3, 0, 0);
        // The second target is added twice on purpose: once it is hidden, the search must get past
        // both entries and back to the first.
        foreach (var target in new[] { first, second, second })
            UIUtility.AddRewardTarget(ERewardType.kGold, target.Transform);
        var arrived = 0;
        UIUtility.FlyReward(coin, null, UIUtility.GetRewardTarget(ERewardType.kGold)!.Position, delay: 0.1f, duration: 0.4f, () => arrived++);
        // After the delay of 0.1, 0.35 of the 0.4 seconds are flown. At an even pace that is 3 *
        // 0.875 = 2.625, and the range leaves room for easing.
        app.Run(0.45f);
        var copy = app.Scenes.Active.Roots.Last();
        Assert.InRange(copy.Transform.Position.X, 2f, 2.99f);
        app.Run(0.2f);
        // What flies is a copy, which is destroyed on arrival; the coin itself stays where it was.
        Assert.Equal((1, true, Vector3.Zero), (arrived, copy.IsDestroyed, coin.Transform.Position));

        second.SetActive(false);
        Assert.Equal(first.Transform, UIUtility.GetRewardTarget(ERewardType.kGold));
        first.Destroy();
        app.Step();
        Assert.Null(UIUtility.GetRewardTarget(ERewardType.kGold));
    }

    [Fact]
    public void A_box_opens_at_a_press_and_whoever_waits_for_it_goes_on_once()
    {
        using var app = TestApp.New();
        var (box, button) = (new SceneObject("box"), new SceneObject("button").Add<Button>());
        var opening = box.Add<UIOpenBox>(b => (b._wrapper, b._btn) = (box.Add<AniWrapper>(), button));
        var opened = 0;
        opening.Show(true, [], () => opened++);
        app.Run(0.1f);
        button.Click();
        app.Run(0.1f);
        Assert.Equal((1, false), (opened, box.IsActive));

        // Two more calls without a press between them raise the count by just one, from 1 to 2.
        opening.Show(true, null, () => opened++);
        opening.Show(false, null, () => opened++);
        Assert.Equal(2, opened);
    }

    [Theory]
    [InlineData(0, 5, 7, 9, "5h:7m")]
    [InlineData(0, 0, 7, 9, "7m:9s")]
    [InlineData(2, 1, 0, 0, "2d:1h")]
    public void A_deadline_shows_its_two_largest_units(int d, int h, int m, int s, string text)
    {
        Assert.Equal(text, UIUtility.FormatDeadline(d, h, m, s));
        // The overload for hours and minutes has no seconds, so the row "7m:9s" is left out. For
        // the last row it gets 2 * 24 + 1 = 49 hours and must still say "2d:1h".
        if (d + h > 0)
            Assert.Equal((text, text), (UIUtility.FormatDeadline(new TimeSpan(d, h, m, s)), UIUtility.FormatDeadline(d * 24 + h, m)));
    }
}
