/*
 * Stores templates as bytes, loads and copies them, and compares the result with what was put in.
 * Holder carries the fields to be stored, and the small types below it supply cases such as
 * derived classes, a list type of its own and a field left out of storing. Other assets are
 * written as a bundle and a name, which the callback given to Read turns back into objects.
 * Damaged and unknown data must end in log lines instead of exceptions.
 */
using Engine.Storage;

namespace Tests;

public class TemplateTests
{
    [Fact]
    public void A_template_survives_store_load_and_copy_with_its_inner_references()
    {
        using var app = TestApp.New(out var log);
        var picture = Texture.FromPixels("dot", 1, 1, [1, 2, 3, 4]);
        var screw = SceneObject.Dormant("screw");
        var thread = screw.AddChild("thread").Add<Holder>();
        var box = new Template("box", screw);
        var root = SceneObject.Dormant("root");
        var leaf = root.AddChild("branch").AddChild("leaf");
        leaf.Transform.LocalPosition = new(1, 2, 3);
        root.Add<Holder>(h =>
        {
            h._leaf = leaf.Transform;
            h._self = h;
            h._picture = picture;
            h._curve = new(new(0, 1, OutTangent: 4), new(2, 5, InTangent: -4));
            h._gradient = new(new(0, Color.Black), new(1, new(1, 0.5f, 0, 0.25f)));
            h._template = box;
            // This component lives inside the box template and not in the tree, so copies of the
            // tree must go on pointing to this very one.
            h._thread = thread;
            h._looks = [new(new(1, 2), new(0, 0, 1), 2), null];
            h._pressed = new() { _calls = [new() { Target = leaf.Transform, Method = nameof(Transform.LookAt) }, new() { Target = h, Method = "Hear", Argument = 7 }] };
            h._shapes = [new Circle { Radius = 2 }, new Square { Side = 3, Corner = leaf }];
            h._counts = new() { ["b"] = [1, 2], ["a"] = [] };
            h._mood = DayOfWeek.Friday;
            h._tags = ["round", "red"];
            h._steps = new() { new Step { Length = 3, Taken = 2 } };
            h._scored = new() { ["win"] = new() { _calls = [new() { Target = h, Method = "Hear" }, new() { Target = h, Method = "Add", Argument = 10 }] } };
        });

        // The first callback sorts the assets into two bundles, and the second uses the bundle
        // alone to tell the box from the picture.
        var data = AssetStore.Write(new Template("tree", root), asset => (asset == box ? "parts" : "pictures", asset.Name));
        var loaded = (Template)AssetStore.Read("bundle", "tree", data, (bundle, _) => bundle == "parts" ? box : picture)!;
        // Copied twice, so that references have to be moved to the new objects from a copy as well
        // as from the loaded template.
        var copy = loaded.Copy().Copy();

        var holder = copy.Get<Holder>()!;
        Assert.Same(copy.Find("branch/leaf")!.Transform, holder._leaf);
        Assert.Same(holder, holder._self);
        Assert.Same(picture, holder._picture);
        // Halfway, the values 1 and 5 give 3, and the tangents 4 and -4 over a length of 2 add 1
        // each, so 5. With the tangents lost it would not be 5.
        Assert.Equal(5, holder._curve!.At(1), 4);
        // The midpoint of (0, 0, 0, 1) and (1, 0.5, 0, 0.25).
        Assert.Equal(new(0.5f, 0.25f, 0, 0.625f), holder._gradient!.At(0.5f));
        Assert.Same(box, holder._template);
        Assert.Same(thread, holder._thread);
        Assert.Equal([new(new(1, 2), new(0, 0, 1), 2), null], holder._looks);
        Assert.Same(holder._leaf, holder._pressed._calls[0].Target);
        holder._pressed._calls[1].Invoke();
        Assert.Equal(7, holder.Heard);
        Assert.Equal(2, Assert.IsType<Circle>(holder._shapes[0]).Radius);
        Assert.Same(holder._leaf!.Object, Assert.IsType<Square>(holder._shapes[1]).Corner);
        Assert.Equal(["b", "a"], holder._counts.Keys);
        Assert.Equal(DayOfWeek.Friday, holder._mood);
        Assert.Equal(new(1, 2, 3), holder._leaf.LocalPosition);
        // Sorted first, since a set promises no order.
        Assert.Equal(["red", "round"], holder._tags.Order());
        // Taken was 2 but is marked as not stored, so it starts again at zero.
        Assert.Equal((3, 0), (Assert.Single(holder._steps).Length, holder._steps[0].Taken));
        var raised = 0;
        holder._scored["win"].Add((score, _) => raised = score);
        holder._scored["win"].Raise(5, true);
        // Hear has no fixed argument and takes the raised 5. Add has the fixed 10 and its own
        // defaults, so it adds 10 + 1 and not the doubled value that the raised true would give: 5
        // + 11 = 16.
        Assert.Equal((5, 16), (raised, holder.Heard));
        Assert.NotSame(loaded.Root.Get<Holder>()!._shapes, holder._shapes);
        Assert.Empty(log);
    }

    [Fact]
    public void Damaged_data_ends_in_a_log_line_and_no_asset()
    {
        using var app = TestApp.New(out var log);
        var root = SceneObject.Dormant("root");
        root.Add<Holder>(h => h._counts = new() { ["a"] = [1, 2, 3] });
        var data = AssetStore.Write(new Template("tree", root), asset => ("", asset.Name));

        // Cuts the data at every seventh length, always short of the whole. No cut may throw.
        for (var length = 0; length < data.Length; length += 7)
            AssetStore.Read("bundle", "tree", data[..length], (_, _) => null);

        Assert.NotEmpty(log);
    }

    [Fact]
    public void An_unknown_component_is_left_out_with_one_line_and_the_others_find_each_other()
    {
        using var app = TestApp.New(out var log);
        var root = SceneObject.Dormant("root");
        root.Add<Stranger>();
        var leaf = root.AddChild("leaf").Add<Holder>();
        // Added after the stranger, so that leaving the stranger out would show if it shifted the
        // references to later components.
        root.Add<Holder>(h => (h._self, h._thread) = (h, leaf));
        var data = AssetStore.Write(new Template("tree", root), asset => ("", asset.Name));

        // Turns the S of the stored name into a T. The length stays the same, so all the data
        // behind it can still be read.
        data[data.AsSpan().IndexOf("Stranger"u8)]++;
        var copy = ((Template)AssetStore.Read("bundle", "tree", data, (_, _) => null)!).Copy();

        var holder = copy.Get<Holder>()!;
        Assert.Same(holder, holder._self);
        Assert.Same(copy.Find("leaf")!.Get<Holder>(), holder._thread);
        Assert.Contains("unknown component", Assert.Single(log).Text);
    }

    sealed class Stranger : Component;

    abstract class Form;

    sealed class Circle : Form
    {
        public float Radius;
    }

    sealed class Square : Form
    {
        public float Side;
        public SceneObject? Corner;
    }

    /// <summary>
    /// A list under a type name of its own, which has to come back as this type to fit the field.
    /// </summary>
    sealed class Way : List<Step>;

    sealed class Step
    {
        public int Length;
        [NonSerialized] public int Taken;
    }

    sealed record Look(Vector2 Size, Color Color, float? Width);

    sealed class Holder : Component
    {
        [Authored] internal Transform? _leaf;
        [Authored] internal Holder? _self;
        [Authored] internal Texture? _picture;
        [Authored] internal Curve? _curve;
        [Authored] internal List<Form> _shapes = [];
        [Authored] internal Dictionary<string, List<int>> _counts = [];
        [Authored] internal DayOfWeek _mood;
        [Authored] internal Gradient? _gradient;
        [Authored] internal Template? _template;
        [Authored] internal Holder? _thread;
        [Authored] internal Look?[] _looks = [];
        [Authored] internal BoundEvent _pressed = new();
        [Authored] internal HashSet<string> _tags = [];
        [Authored] internal Way _steps = [];
        [Authored] internal Dictionary<string, BoundEvent<int, bool>> _scored = [];

        /// <summary>
        /// Not marked as authored; it changes only through the two methods below, which makes it
        /// the trace of what the events called.
        /// </summary>
        public int Heard { get; private set; }

        /// <summary>
        /// Bound events find this method and Add by name, as text, so renaming either means
        /// changing those strings too.
        /// </summary>
        internal void Hear(int value) => Heard = value;
        internal void Add(int value, bool twice = false, int more = 1) => Heard += twice ? value * 2 : value + more;
    }
}
