/*
 * Builds small animator controllers in code, lets the test app run for known times and compares
 * states, animated values and the log with what the clip keys give at those times. Most
 * expectations are plain arithmetic on key times, so changing a clip length or a run time means
 * working out the numbers after it again. Triggers, flags and numbers take effect when the app
 * steps, not when they are set. The two components at the end are targets for clips: one records
 * what reaches it, the other throws when written.
 */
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
                .Track("", (Probe probe) => probe.Glow, new(0, Color.Clear), new(1, new(1, 0, 0), Ease.Linear))
                .Call(0, nameof(Probe.Note), "started").Call(1, nameof(Probe.Note), "done"))
            .State(new AnimationClip("Idle").Turn("panel", new(0, default), new(1, new(0, 0, 90), Ease.Linear)).Loop())
            .Go("Appear", "Idle");
        // Written and read back, so that all that follows runs on the stored form, including the
        // track given as an expression and the events given by method name.
        var controller = (AnimatorController)AssetStore.Read("", "popup", AssetStore.Write(made, _ => default), (_, _) => null)!;

        var root = new SceneObject("root");
        var star = root.AddChild("panel").AddChild("star");
        var probe = root.Add<Probe>();
        var animator = root.Add<Animator>(a => a._controller = controller);
        app.Run(0.5f);
        Assert.Equal("Hidden", animator.State);

        animator.SetTrigger("Appear");
        // A step of no length still takes the trigger and applies the keys at 0: the panel has no
        // size and the star is hidden, though no time has passed.
        app.Step(0);
        Assert.Equal((Vector3.Zero, false), (root.Find("panel")!.Transform.LocalScale, star.IsActive));
        app.Run(0.5f);
        // Half a second in, the scale has reached its last key (2 at 0.5 s), the star has been
        // shown since 0.25 s, and the glow is half way to its key at 1 s.
        Assert.Equal((2f, true, 0.5f), (MathF.Round(root.Find("panel")!.Transform.LocalScale.X, 2), star.IsActive, MathF.Round(probe.Glow.R, 2)));
        Assert.Equal(["started"], probe.Notes);
        Assert.Equal(0.5f, animator.NormalizedTime, 0.02f);
        app.Run(2.1f);
        Assert.Equal("Idle", animator.State);
        Assert.Equal(["started", "done"], probe.Notes);
        // Appear takes 1 of the 2.6 seconds run, which leaves about 1.6 for Idle. Normalized time
        // goes on counting past 1 in a loop, so this is the second pass, a little over half way
        // through a turn of 90 degrees.
        Assert.Equal(1.5f, animator.NormalizedTime, 0.1f);
        Assert.InRange(root.Find("panel")!.Transform.LocalAngles.Z, 40f, 60f);
        Assert.Equal(1f, animator.LengthOf("Appear"));
        Assert.Empty(log);
    }

    [Fact]
    public void A_clip_of_newer_content_moves_what_this_program_knows()
    {
        using var app = TestApp.New(out var log);
        var clip = new AnimationClip("glow").Move("", new ClipKey<Vector3>(0, new(3, 0, 0)));
        // Names a component type that can't be found here, and stands ahead of the position track,
        // so the test shows that a track which can't be bound costs one log entry and doesn't stop
        // the tracks after it.
        clip._tracks.Insert(0, new() { Component = "Game.Aura, Game", Member = "Strength", Width = 1, Curve = Curve.Linear });
        var item = new SceneObject("lamp");
        item.Add<Animator>(a => a._controller = new AnimatorController("lamp").State(clip));
        app.Step();

        Assert.Equal(3f, item.Transform.LocalPosition.X);
        Assert.Contains("Strength", Assert.Single(log).Text);
    }

    [Fact]
    public void Playing_by_name_starts_anywhere_fades_and_can_be_shown_at_once()
    {
        using var app = TestApp.New(out var log);
        var item = new SceneObject("item");
        var animator = item.Add<Animator>(a => a._controller = new AnimatorController("doors")
            .State(new AnimationClip("closed").Move("", new ClipKey<Vector3>(0, Vector3.Zero)).Until(1))
            .State(new AnimationClip("open").Move("", new(0, default), new(2, new(4, 0, 0), Ease.Linear))));

        // The start is a share of the clip: half of 2 s is 1 s in, where X is 2. Advancing by 0
        // writes that pose without a step of the app.
        animator.Play("open", 0.5f);
        animator.Advance(0);
        Assert.Equal(2f, item.Transform.LocalPosition.X);
        app.Run(1.5f);
        // 1 s at the start and 1.5 s of running make 2.5 s, which is 1.25 lengths. The clip
        // doesn't loop, so X stays at its last key.
        Assert.Equal((4f, 1.25f), (item.Transform.LocalPosition.X, MathF.Round(animator.NormalizedTime, 2)));

        // The fade is a share too, here of the 2 s of the state being left, so it lasts 1 s. After
        // 0.5 s X is half way from 4 to 0, and after 1.1 s it's over.
        animator.CrossFade("closed", 0.5f);
        app.Run(0.5f);
        Assert.Equal(2f, item.Transform.LocalPosition.X, 0.1f);
        app.Run(0.6f);
        Assert.Equal(0f, item.Transform.LocalPosition.X);

        // By now "closed" is past its 1 s, and a clip that has ended no longer writes its values,
        // so a position set by code stays.
        item.Transform.LocalPosition = new(7, 0, 0);
        app.Run(0.5f);
        Assert.Equal(7f, item.Transform.LocalPosition.X);
        // An unknown name is logged and leaves the current state as it was.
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
        // Count isn't above 2 yet, so nothing moves, but the trigger isn't lost: it waits, and the
        // step after Count becomes 3 takes the way without a second trigger.
        Assert.Equal("IdleOpen", Next());
        animator.SetNumber("Count", 3);
        Assert.Equal("Full", Next());
        // Hiding resets the flags as well as the state. Had HasNotification stayed set, the next
        // step would lead from IdleClose to IdleOpen.
        animator.Object.SetActive(false);
        animator.Object.SetActive(true);
        Assert.Equal("IdleClose", Next());

        string Next()
        {
            app.Step();
            return animator.State;
        }
    }

    [Fact]
    public void A_popup_opens_before_it_idles_and_is_as_new_after_a_claim_and_when_shown_again()
    {
        using var app = TestApp.New(out var log);
        var popup = new SceneObject("popup");
        // Hidden while it's put together, so that the first pass of the loop below shows it in the
        // same way as the second.
        popup.SetActive(false);
        var panel = popup.AddChild("panel").Transform;
        var coin = panel.Object.AddChild("coin");
        var group = popup.Add<CanvasGroup>();
        var animator = popup.Add<Animator>(a => a._controller = new AnimatorController("popup")
            .On("Appear", new AnimationClip("Appear").Fade("", new(0, 0), new(0.4f, 1)).Scale("panel", new(0, 0), new(0.5f, 1)))
            .On("Idle", new AnimationClip("Idle").Turn("panel/coin", new(0, default), new(1, new(0, 0, 90))).Loop(), when: AnimatorCondition.Ended)
            .On("Claim", new AnimationClip("Claim").Show("panel/coin", new(0, true), new(0.3f, false)).Scale("panel", new(0, 1), new(0.3f, 0.5f)))
            .On("Close", new AnimationClip("Close").Fade("", new(0, 1), new(0.2f, 0)).KeepRest()));

        // The second pass repeats the same checks, which only hold if hiding has brought back what
        // the clips changed.
        for (var showing = 0; showing < 2; showing++)
        {
            popup.SetActive(true);
            animator.SetTrigger("Appear");
            // Idle may only start once the current clip has ended, so this trigger waits until
            // Appear is over.
            animator.SetTrigger("Idle");
            app.Run(0.2f);
            // A trigger for the state that is already playing doesn't restart it. In all 0.2 + 0.1
            // + 0.25 = 0.55 s pass, more than the 0.5 s of Appear, so Idle is reached below; after
            // a restart only 0.35 s would have been played.
            animator.SetTrigger("Appear");
            app.Run(0.1f);
            Assert.Equal(("Appear", true), (animator.State, group.Opacity is > 0.3f and < 1f));
            app.Run(0.25f);
            Assert.Equal(("Idle", 1f, Vector3.One), (animator.State, group.Opacity, panel.LocalScale));

            animator.SetTrigger("Claim");
            app.Run(0.4f);
            // Claim has no track for the coin's angles, so the turn that Idle gave them is taken
            // back on leaving Idle.
            Assert.Equal((false, Vector3.Zero, 0.5f), (coin.IsActive, coin.Transform.LocalAngles, panel.LocalScale.X));
            animator.SetTrigger("Idle");
            app.Step();
            // Idle in turn has no track for the coin's visibility or the panel's scale, so both
            // return to what they were before Claim.
            Assert.Equal((true, Vector3.One), (coin.IsActive, panel.LocalScale));

            // What code changes after a clip has ended is its own.
            animator.SetTrigger("Claim");
            app.Run(0.4f);
            panel.LocalScale = new(2f);
            animator.SetTrigger("Close");
            app.Run(0.3f);
            // Close is marked to keep the rest: the coin stays hidden as Claim left it, and the
            // panel keeps the 2 set by code, while only the opacity is animated.
            Assert.Equal((0f, 2f, false), (group.Opacity, panel.LocalScale.X, coin.IsActive));
            popup.SetActive(false);
            // Hiding puts back even what Close had kept. The popup itself is hidden now, so the
            // coin's own switch is read rather than whether it's active.
            Assert.Equal((1f, true), (group.Opacity, coin.IsActiveSelf));
            // Set by hand, so that the next pass begins with the same scale as this one.
            panel.LocalScale = Vector3.One;
        }
        Assert.Empty(log);
    }

    [Theory]
    [InlineData(false, "Open")]
    [InlineData(true, "Closed")]
    public void Switched_off_alone_it_holds_its_state_until_its_object_is_hidden(bool isHidden, string state)
    {
        using var app = TestApp.New();
        var lid = new SceneObject("lid");
        var animator = lid.Add<Animator>(a => a._controller = new AnimatorController("lid")
            .State("Closed").State(new AnimationClip("Open").Move("", new(0, Vector3.One), new(1, Vector3.One))));
        animator.Play("Open");

        animator.Enabled = false;
        // With isHidden false, both calls leave the lid shown, and only the animator's own switch
        // changes. With true, the lid is really hidden once, which takes state and position back
        // to the start although the animator is off at that moment.
        lid.SetActive(!isHidden);
        lid.SetActive(true);
        animator.Enabled = true;

        Assert.Equal((state, isHidden ? Vector3.Zero : Vector3.One), (animator.State, lid.Transform.LocalPosition));
    }

    [Fact]
    public void One_that_fails_leaves_the_others_moving()
    {
        using var app = TestApp.New(out var log);
        var loop = new AnimationClip("Rise").Move("", new(0, default), new(1, Vector3.One)).Loop();
        var touchy = new SceneObject("touchy");
        touchy.Add<Touchy>();
        touchy.Add<Animator>(a => a._controller = new AnimatorController("touchy").State(new AnimationClip("Fail").Track("", (Touchy item) => item.Value, new(0, 0), new(1, 1))));
        var other = new SceneObject("other").Add<Animator>(a => a._controller = new AnimatorController("other").State(loop));

        app.Run(0.5f);

        Assert.NotEqual(default, other.Transform.LocalPosition);
        // Asks for some entry rather than a single one, so the test doesn't depend on how often
        // the failure is logged.
        Assert.Contains(log, entry => entry.Text.Contains("touchy"));
    }

    [Fact]
    public void Layers_play_side_by_side_at_their_own_speeds()
    {
        using var app = TestApp.New();
        var tab = new SceneObject("tab");
        var mark = tab.AddChild("mark");
        // Hurry isn't set at first, and the clip then runs at normal speed: 0.5 after half a
        // second.
        var animator = tab.Add<Animator>(a => a._controller = new AnimatorController("tab")
            .State(new AnimationClip("Open").Until(1), speedNumber: "Hurry")
            .Layer()
            .State(new AnimationClip("Plain").Show("mark", new ClipKey<bool>(0, false)))
            .State(new AnimationClip("Marked").Until(1))
            .Go("Plain", "Marked", AnimatorCondition.On("HasNotification")));

        app.Run(0.5f);
        Assert.Equal((0.5f, false), (MathF.Round(animator.NormalizedTime, 1), mark.IsActive));
        animator.SetNumber("Hurry", 4);
        animator.SetFlag("HasNotification", true);
        app.Run(0.25f);
        // At speed 4 a quarter of a second adds 1, so 0.5 becomes 1.5. The mark is back because
        // Marked has no track for it, and leaving Plain undoes the hiding.
        Assert.Equal((1.5f, "Marked", true), (MathF.Round(animator.NormalizedTime, 1), animator.Layers[1].State, mark.IsActive));

        animator.Enabled = false;
        app.Run(1f);
        animator.Enabled = true;
        // A whole second has passed while switched off, and neither layer has moved on.
        Assert.Equal(("Marked", 1.5f), (animator.Layers[1].State, MathF.Round(animator.NormalizedTime, 1)));
    }

    sealed class Touchy : Component
    {
        /// <summary>
        /// Reading works and only writing throws, so the clip fails at the moment it sets a value.
        /// </summary>
        public float Value { get => 0f; set => throw new InvalidOperationException("touchy"); }
    }

    sealed class Probe : Component
    {
        public Color Glow { get; set; } = Color.White;

        public List<string> Notes { get; } = [];

        /// <summary>
        /// Reached through its name by the clip's events, so a change of its parameter must be
        /// matched in the events above.
        /// </summary>
        internal void Note(string text) => Notes.Add(text);
    }
}
