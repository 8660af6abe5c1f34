/*
 * Makes the objects that test boards are built from, with just the components and links the game
 * code reads. Each method assembles a dormant root; plates, blocks, covers and ice are then passed
 * through Template, and Plate takes its hole prefab from Hole. BoardDraft copies or registers the
 * results.
 */
using Game;

namespace Tests;

/// <summary>Plain templates of what stands on a board.</summary>
static class Parts
{
    public static SceneObject Screw()
    {
        var screw = SceneObject.Dormant("screw");
        screw.Add<ScrewObject>();
        return screw;
    }

    /// <summary>A hole whose screw points to the viewer.</summary>
    public static SceneObject Hole()
    {
        var hole = SceneObject.Dormant("hole");
        var point = hole.AddChild("point");
        var pick = hole.Add<SphereCollider>(sphere => sphere._radius = 0.2f);
        hole.Add<Hole>(h => (h._screwPoint, h._pickCollider) = (point.Transform, pick));
        return hole;
    }

    /// <summary>An upright plate, two wide and one high.</summary>
    public static SceneObject Plate()
    {
        var plate = SceneObject.Dormant("plate");
        var model = plate.AddChild("model");
        model.Add<BoxCollider>(box => box._size = new(2f, 1f, 0.2f));
        // BoardDraft.TiedPlate looks this child up by name and puts its holes under it.
        plate.AddChild("holes");
        // Kinematic, so physics does not move the plate until the game code releases it.
        var body = plate.Add<Rigidbody>(b => b._isKinematic = true);
        plate.Add<Pian>(p => (p._holePrefab, p._pianRenderer, p._dropRigidbody) = (Template(Hole()), model.Add<MeshRenderer>(r => r._mesh = Card()), body));
        return Template(plate);
    }

    /// <summary>A bar that lies behind the plates and across the shafts of their screws.</summary>
    public static SceneObject Block()
    {
        var block = SceneObject.Dormant("block");
        // The collider and body are added while the Block is being set up, so both links are
        // filled in one step. The box is a unit cube, so a scale put on it reads directly as its
        // size.
        block.Add<Block>(b => (b._collider, b._rigidbody) = (block.Add<BoxCollider>(box => box._size = Vector3.One), block.Add<Rigidbody>()));
        return Template(block);
    }

    public static SceneObject Cover()
    {
        var cover = SceneObject.Dormant("cover");
        cover.Add<Cover>();
        return Template(cover);
    }

    public static SceneObject Ice(int stages)
    {
        var ice = SceneObject.Dormant("ice");
        // The number of names sets the number of stages: with two, the ice breaks at the second
        // screw taken from its plate.
        ice.Add<Ice>(i => i._aniNames = [.. Enumerable.Repeat(new AniName(), stages)]);
        return Template(ice);
    }

    static SceneObject Template(SceneObject root) => new Template(root.Name, root).Root;

    static Mesh Card()
    {
        var mesh = new Mesh { Name = "card" };
        // Two triangles share the diagonal from corner 0 to corner 2. The corners at 1 and 0.5
        // either side of the centre match the 2 by 1 face of the plate's collider.
        mesh.Set([new(-1f, -.5f, 0), new(-1f, .5f, 0), new(1f, .5f, 0), new(1f, -.5f, 0)], [0, 1, 2, 0, 2, 3]);
        return mesh;
    }
}
