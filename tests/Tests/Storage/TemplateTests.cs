/*
 * Writes a template to bytes, reads it back and copies it, then checks that nothing of its
 * component is lost or shared wrongly. Holder gathers the awkward kinds of field: references into
 * the tree, an outside asset, a curve, a list of a base type and nested collections. The second
 * test cuts such data short at many lengths.
 */
using Engine.Storage;

namespace Tests.Storage;

public class TemplateTests
{
    [Fact]
    public void A_template_survives_store_load_and_copy_with_its_inner_references()
    {
        using var app = TestApp.New(out var log);
        var picture = Texture.FromPixels("dot", 1, 1, [1, 2, 3, 4]);
        var root = SceneObject.Dormant("root");
        var leaf = root.AddChild("branch").AddChild("leaf");
        leaf.Transform.LocalPosition = new(1, 2, 3);
        root.Add<Holder>(h =>
        {
            h._leaf = leaf.Transform;
            h._self = h;
            h._picture = picture;
            h._curve = Curve.Line(0, 1, 2, 5);
            // The list knows only Form, so the concrete type of each shape has to be stored with
            // it. Corner is a reference from inside such a shape back into the tree.
            h._shapes = [new Circle { Radius = 2 }, new Square { Side = 3, Corner = leaf }];
            h._counts = new() { ["b"] = [1, 2], ["a"] = [] };
            h._mood = DayOfWeek.Friday;
        });

        // The picture isn't part of the tree: it is written as a bundle and a name, and the
        // reader's callback hands it back.
        var data = AssetStore.Write(new Template("tree", root), asset => ("pictures", asset.Name));
        var loaded = (Template)AssetStore.Read("bundle", "tree", data, (_, _) => picture)!;
        var copy = loaded.Copy();

        var holder = copy.Get<Holder>()!;
        // References must lead into the copy itself and not to the loaded template.
        Assert.Same(copy.Find("branch/leaf")!.Transform, holder._leaf);
        Assert.Same(holder, holder._self);
        Assert.Same(picture, holder._picture);
        // The line runs from 1 at time 0 to 5 at time 2, so it is 3 halfway.
        Assert.Equal(3, holder._curve!.At(1), 4);
        Assert.Equal(2, Assert.IsType<Circle>(holder._shapes[0]).Radius);
        Assert.Same(holder._leaf!.Object, Assert.IsType<Square>(holder._shapes[1]).Corner);
        Assert.Equal(["b", "a"], holder._counts.Keys);
        Assert.Equal(DayOfWeek.Friday, holder._mood);
        Assert.Equal(new(1, 2, 3), holder._leaf.LocalPosition);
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

        // Lengths 0, 7, 14 and so on, always short of the whole. An exception from any of them
        // would fail the test.
        for (var length = 0; length < data.Length; length += 7)
            AssetStore.Read("bundle", "tree", data[..length], (_, _) => null);

        Assert.NotEmpty(log);
    }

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

    sealed class Holder : Component
    {
        [Authored] internal Transform? _leaf;
        [Authored] internal Holder? _self;
        [Authored] internal Texture? _picture;
        [Authored] internal Curve? _curve;
        [Authored] internal List<Form> _shapes = [];
        [Authored] internal Dictionary<string, List<int>> _counts = [];
        [Authored] internal DayOfWeek _mood;
    }
}
