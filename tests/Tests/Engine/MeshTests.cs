/*
 * Checks that a renderer's own mesh can be reshaped without touching the mesh it shares with
 * others, and that bone data which doesn't fit a mesh is refused.
 */
namespace Tests;

public class MeshTests
{
    [Fact]
    public void One_things_dent_stays_its_own_and_costs_no_memory_frame_after_frame()
    {
        using var app = TestApp.New();
        var shared = Forms.Square();
        var (dented, other) = (Thing(shared), Thing(shared));
        var mesh = dented.OwnMesh()!;
        var vertices = mesh.Vertices.ToArray();

        Memory.AssertNoneTaken(Dent);

        Assert.Same(mesh, dented.OwnMesh());
        Assert.Equal(1.1f, dented.WorldBounds.Max.Z, 4);
        Assert.Equal((0f, -Vector3.UnitZ), (other.WorldBounds.Max.Z, shared.Normals[0]));
        Assert.NotEqual(shared.Normals[0], mesh.Normals[0]);
        Assert.Equal(shared.Uvs, mesh.Uvs);

        void Dent()
        {
            // Writes the same height into the same array each time, so the test's own code
            // allocates nothing while memory is measured.
            vertices[1].Z = 1.1f;
            mesh.SetVertices(vertices);
            mesh.RecalculateNormals();
        }
    }

    [Fact]
    public void A_vertex_can_only_hang_on_bones_that_the_mesh_knows()
    {
        var mesh = Forms.Square();
        Assert.Throws<ArgumentException>(() => mesh.SetBones([BoneWeights.Only(0)], [Matrix4x4.Identity]));
        // Four weights, but they name bone 1 while the single matrix makes 0 the only valid index.
        Assert.Throws<ArgumentException>(() => mesh.SetBones([.. Enumerable.Repeat(BoneWeights.Only(1), 4)], [Matrix4x4.Identity]));
    }

    static MeshRenderer Thing(Mesh mesh) => new SceneObject("thing").Add<MeshRenderer>(r => r._mesh = mesh);
}
