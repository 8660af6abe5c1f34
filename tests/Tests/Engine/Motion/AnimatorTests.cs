using Engine.Storage;

namespace Tests;

public class AnimatorTests
{
    [Fact]
    public void A_stored_popup_appears_on_its_trigger_calls_its_events_and_goes_on()
    {
        using var app = TestApp.New(out var log);
        var made = new AnimatorController("popup")
            .State("Hidden")
            .On("Appear", new AnimationClip("Appear")
                .Scale("panel", new(0, 0), new(0.5f, 2, Ease.Linear))
                .Show("panel/star", new(0, false), new(0.25f, true))
                .Track("", (Probe probe) => probe._glow, new(0, Color.Clear), new(1, new(1, 0, 0), Ease.Linear))
                .Call(0, nameof(Probe.Note), "started").Call(1, nameof(Probe.Note), "done"))
            .State(new AnimationClip("Idle").Turn("panel", new(0, default), new(1, new(0, 0, 90), Ease.Linear)).Loop())
            .Go("Appear", "Idle");
        var controller = (AnimatorController)AssetStore.Read("", "popup", AssetStore.Write(made, _ => default), (_, _) => null)!;

        var root = new SceneObject("root");
        var star = root.AddChild("panel").AddChild("star");
        var probe = root.Add<Probe>();
        var animator = root.Add<Animator>(a => a._controller = controller);
        app.Run(0.5f);
        Assert.Equal("Hidden", animator.State);

        animator.SetTrigger("Appear");
        app.Step(0);
        Assert.Equal((Vector3.Zero, false), (root.Find("panel")!.Transform.LocalScale, star.IsActive));
        app.Run(0.5f);
        Assert.Equal((2f, true, 0.5f), (MathF.Round(root.Find("panel")!.Transform.LocalScale.X, 2), star.IsActive, MathF.Round(probe._glow.R, 2)));
        Assert.Equal(["started"], probe.Notes);
        Assert.Equal(0.5f, animator.NormalizedTime, 0.02f);
        app.Run(2.1f);
        Assert.Equal("Idle", animator.State);
        Assert.Equal(["started", "done"], probe.Notes);
        Assert.Equal(1.5f, animator.NormalizedTime, 0.1f);
        Assert.InRange(root.Find("panel")!.Transform.LocalAngles.Z, 40f, 60f);
        Assert.Equal(1f, animator.LengthOf("Appear"));
        Assert.Empty(log);
    }

    [Fact]
    public void Playing_by_name_starts_anywhere_fades_and_can_be_shown_at_once()
    {
        using var app = TestApp.New(out var log);
        var item = new SceneObject("item");
        var animator = item.Add<Animator>(a => a._controller = new AnimatorController("doors")
            .State(new AnimationClip("closed").Move("", new ClipKey<Vector3>(0, Vector3.Zero)).Until(1))
            .State(new AnimationClip("open").Move("", new(0, default), new(2, new(4, 0, 0), Ease.Linear))));

        animator.Play("open", 0.5f);
        animator.Advance(0);
        Assert.Equal(2f, item.Transform.LocalPosition.X);
        app.Run(1.5f);
        Assert.Equal((4f, 1.25f), (item.Transform.LocalPosition.X, MathF.Round(animator.NormalizedTime, 2)));

        animator.CrossFade("closed", 0.5f);
        app.Run(0.5f);
        Assert.Equal(2f, item.Transform.LocalPosition.X, 0.1f);
        app.Run(0.6f);
        Assert.Equal(0f, item.Transform.LocalPosition.X);

        item.Transform.LocalPosition = new(7, 0, 0);
        app.Run(0.5f);
        Assert.Equal(7f, item.Transform.LocalPosition.X);
        animator.Play("ajar");
        Assert.Contains("ajar", Assert.Single(log).Text);
        Assert.Equal("closed", animator.State);
    }

    [Fact]
    public void Flags_and_numbers_open_ways_between_states()
    {
        using var app = TestApp.New();
        var animator = new SceneObject("tab").Add<Animator>(a => a._controller = new AnimatorController("tab")
            .State("IdleClose").State("IdleOpen").State("Full")
            .Go("IdleClose", "IdleOpen", AnimatorCondition.On("HasNotification"))
            .Go("IdleOpen", "IdleClose", AnimatorCondition.Off("HasNotification"))
            .Go("", "Full", AnimatorCondition.Above("Count", 2), "Fill"));

        animator.SetFlag("HasNotification", true);
        Assert.Equal("IdleOpen", Next());
        animator.SetTrigger("Fill");
        Assert.Equal("IdleOpen", Next());
        animator.SetNumber("Count", 3);
        Assert.Equal("Full", Next());
        animator.Object.SetActive(false);
        animator.Object.SetActive(true);
        Assert.Equal("IdleClose", Next());

        string Next()
        {
            app.Step();
            return animator.State;
        }
    }

    sealed class Probe : Component
    {
        [Authored] internal Color _glow = Color.White;

        public List<string> Notes { get; } = [];

        internal void Note(string text) => Notes.Add(text);
    }
}
