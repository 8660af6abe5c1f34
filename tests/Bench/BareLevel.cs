/*
 * Draws LevelScene's board and interface with Raylib alone, for LevelFrame to time beside the
 * engine's frame. The constructor does the costly work once: it sets the light, uploads meshes and
 * the badge, and keeps one ready entry for each thing, which Draw replays before it lays images
 * and texts on top. A window must be open from construction to disposal, since shader, meshes and
 * texture live in its graphics context. The scene's z grows away from the eye and Raylib's towards
 * it, so places and eye are mirrored in z, and the vertex shader mirrors its results back.
 */
using Raylib_cs;
using Window.Drawing;

namespace Bench;

/// <summary>The level scene drawn by direct calls to the window library, as a small program would do it.</summary>
sealed unsafe class BareLevel : IDisposable
{
    // Reads what the library sets and hands our fragment shader what it expects.
    const string Vertex = """
        #version 330
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec2 uv;
        layout(location = 2) in vec3 normal;
        uniform mat4 mvp;
        uniform mat4 matView;
        uniform mat4 matModel;
        out vec3 seenPosition;
        out vec3 seenNormal;
        out vec2 seenUv;
        out vec4 seenTint;
        void main()
        {
            mat4 toEye = matView * matModel;
            seenPosition = (toEye * vec4(position, 1.0)).xyz * vec3(1, 1, -1);
            seenNormal = mat3(toEye) * normal * vec3(1, 1, -1);
            seenUv = uv;
            seenTint = vec4(1.0);
            gl_Position = mvp * vec4(position, 1.0);
        }
        """;

    readonly List<(Raylib_cs.Mesh Mesh, Raylib_cs.Material Material, Matrix4x4 Place)> _things = [];
    readonly Texture2D _badge;
    readonly Raylib_cs.Shader _shader = Raylib.LoadShaderFromMemory(Vertex, ShaderSet.Read("Surfaces/plastic.frag")!);

    public BareLevel()
    {
        SetLight();
        var meshes = new Dictionary<Engine.Mesh, Raylib_cs.Mesh>();
        foreach (var (mesh, color, place) in LevelScene.Things())
        {
            // Things hands out the same mesh objects repeatedly, so each is uploaded when it first
            // appears and shared afterwards.
            if (!meshes.TryGetValue(mesh, out var uploaded))
                meshes[mesh] = uploaded = Upload(mesh);
            // Each call allocates maps of its own, so the colour set below stays with this thing
            // although all share one shader.
            var material = Raylib.LoadMaterialDefault();
            material.Shader = _shader;
            material.Maps[0].Color = new((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), (byte)255);
            // Moves first, then mirrors. System.Numerics writes matrices for row vectors and
            // Raylib for column vectors, hence the transposition.
            _things.Add((uploaded, material, Matrix4x4.Transpose(Matrix4x4.CreateTranslation(place) * Matrix4x4.CreateScale(1, 1, -1))));
        }
        fixed (byte* pixels = LevelScene.Badge.Pixels)
            _badge = Raylib.LoadTextureFromImage(new()
            {
                Data = pixels, Width = LevelScene.Badge.Width, Height = LevelScene.Badge.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8,
            });
    }

    public void Draw()
    {
        Raylib.BeginDrawing();
        Raylib.ClearBackground(new(127, 184, 232));
        var eye = LevelScene.Eye * new Vector3(1, 1, -1);
        Raylib.BeginMode3D(new(eye, eye - Vector3.UnitZ, Vector3.UnitY, LevelScene.FieldOfView, CameraProjection.Perspective));
        // Mirroring reverses the winding of the triangles, so front faces (0) are culled here. The
        // interface isn't mirrored and needs back faces (1) culled again.
        Rlgl.SetCullFace(0);
        foreach (var (mesh, material, place) in _things)
            Raylib.DrawMesh(mesh, material, place);
        Raylib.EndMode3D();
        Rlgl.SetCullFace(1);
        DrawInterface();
        Raylib.EndDrawing();
    }

    public void Dispose()
    {
        Raylib.UnloadTexture(_badge);
        Raylib.UnloadShader(_shader);
    }

    void DrawInterface()
    {
        var (width, height) = (Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        // The design measures 750 by 1334, and the smaller ratio keeps all of it on the screen: at
        // 540 by 960 the height decides, with 0.7196.
        var scale = Math.Min(width / 750f, height / 1334f);
        for (var i = 0; i < LevelScene.ImageCount; i++)
        {
            var slot = LevelScene.Slot(i, LevelScene.ImageCount);
            // Slots count upwards from the middle, the screen downwards from its top, so a slot's
            // upper edge gives y. At scale 1, an upper edge at -560 lands at 667 + 560 = 1227.
            var place = new Rectangle(width / 2f + slot.X * scale, height / 2f - slot.Max.Y * scale, slot.Width * scale, slot.Height * scale);
            Raylib.DrawTexturePro(_badge, new(0, 0, _badge.Width, _badge.Height), place, default, 0, Raylib_cs.Color.White);
        }
        for (var i = 0; i < LevelScene.TextCount; i++)
        {
            var center = LevelScene.Slot(i, LevelScene.TextCount).Center * scale;
            Raylib.DrawText(LevelScene.Words, (int)(width / 2f + center.X - 30), (int)(height / 2f - center.Y), (int)(20 * scale), Raylib_cs.Color.White);
        }
    }

    void SetLight()
    {
        Raylib.SetShaderValue(_shader, Raylib.GetShaderLocation(_shader, "toLight"), Vector3.Normalize(new(-0.45f, 0.8f, -0.6f)), ShaderUniformDataType.Vec3);
        foreach (var name in (string[])["lightColor", "skyColor", "groundColor"])
            Raylib.SetShaderValue(_shader, Raylib.GetShaderLocation(_shader, name), Vector3.One, ShaderUniformDataType.Vec3);
        Raylib.SetShaderValue(_shader, Raylib.GetShaderLocation(_shader, "up"), Vector3.UnitY, ShaderUniformDataType.Vec3);
        // Raylib doesn't look for these uniform names by itself; the entries tell DrawMesh where a
        // material's colour and first texture go.
        _shader.Locs[(int)ShaderLocationIndex.ColorDiffuse] = Raylib.GetShaderLocation(_shader, "color");
        _shader.Locs[(int)ShaderLocationIndex.MapAlbedo] = Raylib.GetShaderLocation(_shader, "picture");
    }

    static Raylib_cs.Mesh Upload(Engine.Mesh source)
    {
        // Corners are repeated, so that no mesh is too large for the library's short indices.
        var count = source.Triangles.Length;
        // A square with 4 vertices and 6 indices becomes 6 vertices and 2 triangles. The counts
        // must be set first, because the Alloc calls size their native arrays by them.
        var mesh = new Raylib_cs.Mesh(count, count / 3);
        mesh.AllocVertices();
        mesh.AllocNormals();
        mesh.AllocTexCoords();
        for (var i = 0; i < count; i++)
        {
            var corner = source.Triangles[i];
            ((Vector3*)mesh.Vertices)[i] = source.Vertices[corner];
            ((Vector3*)mesh.Normals)[i] = source.Normals[corner];
            ((Vector2*)mesh.TexCoords)[i] = source.Uvs[corner];
        }
        // This writes the buffers' ids into the struct, so it has to come before the struct is
        // copied to the caller.
        Raylib.UploadMesh(ref mesh, false);
        return mesh;
    }
}
