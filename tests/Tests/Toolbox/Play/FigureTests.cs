/*
 * Checks two things that hang on a figure: RagdollCtrl, which switches its limbs between standing
 * and limp, and PlayerHud, which keeps a mark on the screen over a player. Both need app steps
 * between a change and its check, since limbs, marks and clean-up are brought up to date as the
 * app runs.
 */
using Runtime;
using Toolbox;

namespace Tests;

public class FigureTests
{
    [Fact]
    public void A_limp_figure_is_blown_apart_and_a_standing_one_is_not()
    {
        using var app = TestApp.New();
        var figure = Forms.Box("figure", new(0, 1, 0), Vector3.One);
        var animator = figure.Add<Animator>();
        var arms = new[] { -1f, 1f }.Select(x =>
        {
            var arm = figure.AddChild("arm", new Transform { _position = new(x, 0, 0) });
            arm.Add<SphereCollider>();
            return arm.Add<Rigidbody>();
        }).ToArray();
        var ragdoll = figure.Add<RagdollCtrl>();
        app.Step();
        // While the figure stands, its limbs are kinematic and their colliders off, so that
        // physics leaves them alone.
        Assert.All(arms, arm => Assert.Equal((true, false), (arm.IsKinematic, arm.Get<Collider>()!.Enabled)));
        ragdoll.AddExplosionForce(Vector3.Zero, 5, 10, 1);
        app.Run(0.2f);
        // The blast has no effect on a standing figure: the arm is still 1 to the left of a body
        // at height 1.
        Assert.Equal(new(-1, 1, 0), arms[0].Transform.Position);

        ragdoll.UseRagdoll(true);
        // Going limp stops the animator, but the figure's own collider stays on.
        Assert.Equal((false, true), (animator.Enabled, figure.Get<Collider>()!.Enabled));
        ragdoll.AddExplosionForce(Vector3.Zero, 5, 10, 1);
        app.Run(0.2f);
        Assert.True(arms[0].Transform.Position is { X: < -1.2f, Y: > 1.2f }, $"{arms[0].Transform.Position}");
        // The blast comes from the origin, below and between the arms, so each flies up and to its
        // own side.
        Assert.True(arms[1].Transform.Position is { X: > 1.2f, Y: > 1.2f }, $"{arms[1].Transform.Position}");
    }

    [Fact]
    public void Marks_follow_their_figures_and_go_with_them()
    {
        using var windows = new TestWindows();
        var eye = new SceneObject("eye", new Transform { _position = new(0, 0, -10) }).Add<Camera>(c => c._isMain = true);
        var (hud, player, template) = (new SceneObject("hud").Add<PlayerHud>(), new SceneObject("player"), new SceneObject("mark", RectTransform.At(0, 0, 50, 20)));
        // Must come before the first player is added.
        hud.Init();
        hud.AddPlayer(player.Transform, template.Transform);
        hud.AddPlayer(player.Transform, template.Transform);
        // Adding the same player twice leaves one mark, a copy that is hidden until ShowHub asks
        // for it.
        var mark = (RectTransform)Assert.Single(UIRoot2d.Instance!.GetLayerByIndex(0).Children, child => child.Object.Name == "mark");
        Assert.False(mark.Object.IsActive);
        hud.ShowHub(player.Transform, true);
        player.Transform.Position = new(1, 2, 0);
        windows.App.Step();
        var (seen, shown) = (eye.WorldToScreen(player.Transform.Position), UIRoot2d.Instance.UiCam.WorldToScreen(mark.Position));
        // Two cameras are involved, one for the world and one for the interface, so the places can
        // only be compared in pixels, here to within one.
        Assert.True(Vector2.Distance(new(seen.X, seen.Y), new(shown.X, shown.Y)) < 1, $"{seen} {shown}");
        player.Destroy();
        windows.App.Run(0.1f);
        // Nobody removes the mark by hand: it goes while the app runs on after its player is
        // destroyed.
        Assert.True(mark.IsDestroyed);
    }
}
