/*
 * Checks the registry of notifications together with a view that shows a dot for the key "home".
 * The registry keeps the sources of each key apart, and the dot is on while its own key has at
 * least one.
 */
using Game;

namespace Tests;

public class RedDotTests
{
    [Fact]
    public void A_dot_shines_while_at_least_one_feature_has_news()
    {
        using var app = TestApp.New();
        var dots = new NotificationRegistry();
        var heard = "";
        dots.NotifcationAdded += () => heard += "+";
        dots.NotifcationRemoved += () => heard += "-";
        var button = new SceneObject("home");
        var dot = button.AddChild("dot");
        button.Add<RedDotNotificationView>(view => (view._key, view._redDot) = ("home", dot)).Construct(dots);
        app.Step();
        Assert.False(dot.IsActive);

        dots.AddNotification("home", "bank");
        dots.AddNotification("home", "bank");
        dots.AddNotification("home", "weekly");
        dots.RemoveNotification("home", "bank");
        Assert.True(dot.IsActive);
        Assert.Equal(["weekly"], dots.GetSources("home"));
        dots.RemoveNotification("home", "weekly");
        dots.RemoveNotification("home", "weekly");
        dots.AddNotification("challenges", "calendar");
        Assert.False(dot.IsActive);
        Assert.Empty(dots.GetSources("home"));
        // The signs stand for the first source of "home", the loss of its last one and the first
        // source of "challenges". Repeats, and changes while another source remains, raise no
        // event.
        Assert.Equal("+-+", heard);
    }
}
