using Raylib_cs;

namespace Window.Drawing;

/// <summary>
/// The depths that the key light sees, made soft. Each texel holds the mean depth and the mean of its square,
/// from which one look-up tells how much light passes. Each camera has its own, drawn anew when something moved.
/// </summary>
sealed unsafe class ShadowMap : IDisposable
{
    const int Size = 512;

    // What is soft needs only half as many texels.
    const int SoftSize = Size / 2;

    // The map grows in steps and hardly shrinks, so that a moving thing doesn't make every shadow crawl.
    const float GrowthStep = 1.2f;
    const float Shrinks = 0.5f;

    readonly GraphicsMemory _memory;
    readonly WholeView _sheet = new();
    readonly (uint Texture, uint Frame) _sharp;
    readonly (uint Texture, uint Frame) _halfSoft;
    readonly (uint Texture, uint Frame) _soft;
    Matrix4x4 _toMap;
    float _radius;
    float _depth;
    int _shown;

    ShadowMap(GraphicsMemory memory)
    {
        _memory = memory;
        _sharp = MakeMap(Size, Size, withDepth: true);
        _halfSoft = MakeMap(SoftSize, Size, withDepth: false);
        _soft = MakeMap(SoftSize, SoftSize, withDepth: false);
    }

    public uint Texture => _soft.Texture;

    /// <summary>A number for what it shows.</summary>
    public int Shown => _shown;

    /// <summary>Takes the eye's space to shares of the map's area, and to the depth.</summary>
    public Matrix4x4 FromEye => _toMap * Matrix4x4.CreateScale(0.5f) * Matrix4x4.CreateTranslation(0.5f, 0.5f, 0.5f);

    /// <summary>One for the first camera that needs it, with everything that takes long at the first use.</summary>
    public static ShadowMap MakeAhead(GraphicsMemory memory, ShaderSet shaders)
    {
        var map = new ShadowMap(memory);
        using var nothing = DrawnMesh.MakeBuffer().Empty();
        Open(map._sharp.Frame, Size, Size);
        CameraDrawer.BeginSolid();
        Rlgl.EnableShader(shaders["shadow"].Id);
        nothing.Draw(0, 3);
        map.Soften(shaders);
        return map;
    }

    public static ShadowMap Of(Camera camera, GraphicsMemory memory, ref ShadowMap? spare)
    {
        if (camera.Upload is ShadowMap map && map._memory == memory)
            return map;
        map = spare ?? new(memory);
        spare = null;
        camera.Upload = map;
        memory.Keep(camera, map);
        return map;
    }

    /// <summary>Draws the shadows of these things, which all stand in the box.</summary>
    public void Draw(DrawList list, Bounds bounds, Surroundings around, ShaderSet shaders)
    {
        var toMap = Fit(bounds, around);
        var shown = Fingerprint(list, toMap);
        if (shown == _shown)
            return;
        (_toMap, _shown) = (toMap, shown);
        var shader = shaders["shadow"];
        Open(_sharp.Frame, Size, Size);
        Rlgl.ClearColor(255, 255, 255, 255);
        Rlgl.ClearScreenBuffers();
        Rlgl.EnableShader(shader.Id);
        Rlgl.SetUniformMatrix(shader.Lens, toMap);
        Rlgl.DisableBackfaceCulling();
        foreach (ref readonly var item in list.Items)
        {
            if (!item.ThrowsShadow)
                continue;
            shader.SetPlace(item.Place);
            DrawnMesh.Of(item.Mesh!, _memory).Draw(item.Mesh!, item.Part);
        }
        Soften(shaders);
    }

    public void Dispose()
    {
        _sheet.Dispose();
        foreach (var (texture, frame) in new[] { _sharp, _halfSoft, _soft })
        {
            Rlgl.UnloadFramebuffer(frame);
            Rlgl.UnloadTexture(texture);
        }
    }

    // What the map would show; the same number as last time spares the drawing.
    static int Fingerprint(DrawList list, in Matrix4x4 toMap)
    {
        var hash = new HashCode();
        hash.Add(toMap);
        foreach (ref readonly var item in list.Items)
        {
            if (!item.ThrowsShadow)
                continue;
            hash.Add(item.Place);
            hash.Add(item.Mesh!.Id);
            hash.Add(item.Mesh.Revision);
        }
        return hash.ToHashCode();
    }

    // A camera at the light, in the eye's space, that just sees the box.
    Matrix4x4 Fit(Bounds bounds, Surroundings around)
    {
        var toLight = Matrix4x4.Transpose(Matrix4x4.CreateFromQuaternion(Angles.Look(-around.ToLight, around.Up)));
        var seen = bounds.Transform(around.View * toLight);
        _radius = Steady(_radius, Math.Max(seen.Size.X, seen.Size.Y) / 2);
        _depth = Steady(_depth, seen.Size.Z);
        var texel = _radius * 2 / Size;
        var center = seen.Center;
        var (x, y) = (MathF.Round(center.X / texel) * texel, MathF.Round(center.Y / texel) * texel);
        return toLight
            * Matrix4x4.CreateTranslation(-x, -y, -center.Z)
            * Matrix4x4.CreateScale(1 / _radius, 1 / _radius, 2 / _depth);
    }

    static float Steady(float size, float needed)
    {
        var next = MathF.Pow(GrowthStep, MathF.Ceiling(MathF.Log(Math.Max(needed, 1e-3f) * 1.02f, GrowthStep)));
        return next < size && next > size * Shrinks ? size : next;
    }

    void Soften(ShaderSet shaders)
    {
        Rlgl.DisableDepthTest();
        Open(_halfSoft.Frame, SoftSize, Size);
        Soften(_sharp.Texture, new(1f / Size, 0), shaders);
        Open(_soft.Frame, SoftSize, SoftSize);
        Soften(_halfSoft.Texture, new(0, 1f / Size), shaders);
        Rlgl.EnableDepthTest();
        Rlgl.DisableFramebuffer();
    }

    void Soften(uint from, Vector2 step, ShaderSet shaders)
    {
        var shader = shaders["soften"];
        Rlgl.EnableShader(shader.Id);
        Rlgl.SetUniform(shader.Texel, &step, (int)ShaderUniformDataType.Vec2, 1);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(from);
        _sheet.Draw();
    }

    static (uint Texture, uint Frame) MakeMap(int width, int height, bool withDepth)
    {
        var texture = Rlgl.LoadTexture(null, width, height, PixelFormat.UncompressedR32G32B32A32, 1);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_S, Rlgl.TEXTURE_WRAP_CLAMP);
        Rlgl.TextureParameters(texture, Rlgl.TEXTURE_WRAP_T, Rlgl.TEXTURE_WRAP_CLAMP);
        var frame = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(frame, texture, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        if (withDepth)
            Rlgl.FramebufferAttach(frame, Rlgl.LoadTextureDepth(width, height, true), FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        return (texture, frame);
    }

    static void Open(uint frame, int width, int height)
    {
        Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(0, 0, width, height);
    }
}
