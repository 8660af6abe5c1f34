/*
 * Finds what lies before one camera and draws it through Rlgl. Look comes first and fills the list
 * and the shadow map; Open then sets the target, Clear and the drawing calls follow, and Finish
 * ends it. Solid things go straight to DrawSurface, while layers pass SetMode and then go to
 * DrawSurface or DrawBatch. The fields remember the shader, look, textures, culling and mode that
 * the card has now, so that only changes are sent; whatever changes these past the fields needs
 * ForgetState after it.
 */
using Raylib_cs;

namespace Window.Drawing;

/// <summary>
/// Draws what one camera sees. Here, and only here, the scene's space meets the graphics card's: the eye looks along +z,
/// so fronts turn clockwise, and what is drawn into textures is turned over.
/// </summary>
sealed unsafe class CameraDrawer : IDisposable
{
    public const int ShadowSlot = 7;

    const int CullFront = 0;
    const int CullBack = 1;

    readonly Picture _picture;
    readonly GraphicsMemory _memory;
    readonly ShaderSet _surfaceShaders;
    readonly ShaderSet _batchShaders = new("Batches", "plain");
    readonly ShaderSet _shapedShaders = new("Batches", "plain", "SHAPED");
    readonly Surroundings _around = new();
    readonly DrawList _list;
    readonly FirstSights _firstSights = new();
    readonly uint _white = Rlgl.GetTextureIdDefault();
    /// <summary>
    /// The texture ids that Bind last put in each slot. Zero means not known, so the next Bind
    /// sends its texture again.
    /// </summary>
    readonly uint[] _slots = new uint[ShadowSlot + 1];
    int _slot;

    /// <summary>The camera whose things the list holds, until they're drawn.</summary>
    Camera? _seen;

    Shader? _shader;
    DrawnMaterial? _look;
    ShadowMap? _shadows;
    /// <summary>
    /// Look hands it over by reference, so ShadowMap.Of can take it for a camera. While it's still
    /// here, it fills the shadow slot of cameras without shadows, and Dispose ends it.
    /// </summary>
    ShadowMap? _spareShadows;
    /// <summary>
    /// Goes up with each Open. A shader whose PreparedFor differs from it still lacks this camera's
    /// lens and light.
    /// </summary>
    int _view;
    /// <summary>
    /// CullFront, CullBack, or -1 while nothing is culled.
    /// </summary>
    int _cull;
    Canvas? _depthsOf;
    bool _hasDepths;
    (bool Tests, bool Writes, bool Blends) _mode;

    public CameraDrawer(Picture picture, GraphicsMemory memory, ShaderSet surfaceShaders)
    {
        (_picture, _memory, _surfaceShaders) = (picture, memory, surfaceShaders);
        _list = new(surfaceShaders);
    }

    /// <summary>What the camera sees that was last looked through.</summary>
    public DrawList List => _list;

    /// <summary>Makes the first shadows ahead, and what is seen in the first picture, which takes long.</summary>
    public void Prepare(DrawTarget screen)
    {
        _spareShadows = ShadowMap.MakeAhead(_memory, _surfaceShaders);
        for (var i = 0; i < FirstSights.AtOnce; i++)
            PrepareNext(screen);
    }

    /// <summary>Draws nothing in one more way, before it's seen.</summary>
    public void PrepareNext(DrawTarget screen)
    {
        if (_firstSights.TakeNext() is not { } sight)
            return;
        using var nothing = (sight.IsBatch ? DrawnBatch.MakeBuffer() : DrawnMesh.MakeBuffer()).Empty();
        screen.Open(screen.Area);
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Set((sight.Tests, sight.Writes, sight.Blends));
        ForgetState();
        Bind(0, sight.Picture);
        // Enabled without Use, which would mark the shader as prepared for this view though no
        // lens or light was sent.
        Rlgl.EnableShader((sight.IsBatch ? _batchShaders : _surfaceShaders)[sight.Shader].Id);
        nothing.Draw(0, 3);
        Finish();
    }

    /// <summary>From here on things may have moved.</summary>
    public void EndFrame() => _seen = null;

    /// <summary>Finds what a camera sees, with the shadows on it; false when it has no room on the screen.</summary>
    public bool Look(Camera camera)
    {
        if (_seen == camera)
            return true;
        if (camera.PixelArea is { Width: < 1 } or { Height: < 1 })
            return false;
        _seen = camera;
        _around.Read(camera, _picture);
        _list.Collect(camera, _picture.Renderers, _around);
        _shadows = null;
        if (_around.ShadowStrength <= 0 || _list.ShadowBounds is not { } bounds)
            return true;
        BeginSolid();
        _shadows = ShadowMap.Of(camera, _memory, ref _spareShadows);
        _shadows.Draw(_list, bounds, _around, _surfaceShaders);
        return true;
    }

    /// <summary>Another number as soon as what was found for this camera would give another picture.</summary>
    public int Fingerprint(Camera camera, bool onlyStill = false) =>
        HashCode.Combine(camera.PixelArea, camera.Clear, camera.Background, _around.Fingerprint, _shadows?.Shown ?? 0, _list.Fingerprint(onlyStill));

    /// <summary>
    /// Leaves _mode untouched: solid things don't read it, and DrawLayers sets it before SetMode
    /// compares with it.
    /// </summary>
    public static void BeginSolid()
    {
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
    }

    /// <summary>Sends what follows where the camera draws: onto the screen, unless it has a texture.</summary>
    public DrawTarget Open(Camera camera, DrawTarget screen)
    {
        BeginSolid();
        // Binds the shadow map that Look found, so Look must have run for this camera before.
        ForgetState();
        (_seen, _view) = (null, _view + 1);
        var target = camera.Target.Exists() ? DrawTarget.Of(camera.Target, _memory) : screen;
        target.Open(camera.PixelArea);
        return target;
    }

    public void Clear(Camera camera)
    {
        // Old depths may stay in the buffer here, which is why DrawLayers starts with _hasDepths
        // true for such a camera.
        if (camera.Clear == CameraClear.Depth && !_list.HasDepths)
            return;
        var color = camera.Background;
        // Multiplied by alpha, as the premultiplied blending of the layers expects: red 1 at alpha
        // 0.5 is stored as 128.
        Rlgl.ClearColor(Byte(color.R * color.A), Byte(color.G * color.A), Byte(color.B * color.A), Byte(color.A));
        if (camera.Clear == CameraClear.Depth)
            Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }

    /// <summary>
    /// Adding a half rounds to the nearest step: 0.5 gives 127.5 + 0.5 = 128, and 1 gives 255.5,
    /// cut to 255.
    /// </summary>
    static byte Byte(float channel) => (byte)(Math.Clamp(channel, 0f, 1f) * 255f + 0.5f);

    public void DrawStillThings(Camera camera, DrawTarget target)
    {
        DrawSolid(_list.Still, target);
        if (_list.StillLayers.Length == 0)
            return;
        DrawLayers(_list.StillLayers, camera, target);
        // The layers leave blending on or depth writing off, as their last item needed; DrawOthers
        // begins with solid things, which need the state that Open left.
        BeginSolid();
        ForgetState();
    }

    public void DrawOthers(Camera camera, DrawTarget target)
    {
        DrawSolid(_list.Solid, target);
        DrawLayers(_list.Layers, camera, target);
    }

    public void Dispose()
    {
        _spareShadows?.Dispose();
        _batchShaders.Dispose();
        _shapedShaders.Dispose();
    }

    void DrawSolid(ReadOnlySpan<DrawKey> things, DrawTarget target)
    {
        foreach (var thing in things)
            DrawSurface(_list[thing], target);
    }

    void DrawLayers(ReadOnlySpan<DrawKey> layers, Camera camera, DrawTarget target)
    {
        var area = camera.PixelArea;
        (_depthsOf, _hasDepths) = (null, _list.HasDepths || camera.Clear != CameraClear.Color);
        // Must tell what the card has now: BeginSolid left depth test and writing on, and the next
        // line turns on blending. A wrong value would make SetMode skip a change that is needed.
        _mode = (true, true, true);
        Rlgl.EnableColorBlend();
        // The window library puts its own shader aside here, and ours with it.
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        ForgetState();
        foreach (var key in layers)
        {
            ref readonly var item = ref _list[key];
            // Comes before the clip, since SetMode may clear the depths, and a clip would keep
            // that to its own rectangle.
            SetMode(item);
            if (item.Clip != default)
                target.Clip(Overlap(item.Clip, area));
            if (item.Batch == null)
                DrawSurface(item, target);
            else
                DrawBatch(item, item.Batch, target, area);
            if (item.Clip != default)
                target.Clip(area);
        }
    }

    // Each canvas has depths of its own, so that nothing in it reaches through those that lie over it.
    void SetMode(in DrawItem item)
    {
        // A solid thing of another canvas takes over the depth buffer. With solids of canvas A and
        // then of B, A's depths are cleared at B's first one; a see-through thing of A after that
        // goes untested, since its depths are gone.
        if (item.IsSolid && item.Sheet != _depthsOf)
        {
            if (_hasDepths)
                ClearDepths();
            (_depthsOf, _hasDepths) = (item.Sheet, true);
        }
        var mode = (Tests: item.Sheet == _depthsOf && !item.IgnoresDepth, Writes: item.IsSolid, Blends: !item.IsSolid || item.Opacity < 1f);
        if (mode != _mode)
            Set(mode);
    }

    void Set((bool Tests, bool Writes, bool Blends) mode)
    {
        _mode = mode;
        if (mode.Tests)
            Rlgl.EnableDepthTest();
        else
            Rlgl.DisableDepthTest();
        if (mode.Writes)
            Rlgl.EnableDepthMask();
        else
            Rlgl.DisableDepthMask();
        if (mode.Blends)
            Rlgl.EnableColorBlend();
        else
            Rlgl.DisableColorBlend();
    }

    public void ClearDepths()
    {
        // All false never equals the mode of the solid item for which SetMode clears, as that one
        // writes, so Set follows and sends all three.
        _mode = default;
        Rlgl.EnableDepthMask();
        Rlgl.ColorMask(false, false, false, false);
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
    }

    void DrawSurface(in DrawItem item, DrawTarget target)
    {
        var mesh = DrawnMesh.Of(item.Mesh!, _memory);
        if (_look != item.Look)
            Use(item.Look!, Fit(_around.Lens, target));
        var place = item.Place;
        // A turned-over target and a mirrored place each reverse the way fronts turn, and both
        // together cancel out: true != true is false, which gives CullFront as for neither.
        Cull(item.IsTwoSided, target.IsTurnedOver != place.GetDeterminant() < 0);
        _shader!.SetOpacity(item.Opacity);
        _shader.SetPlace(place);
        mesh.Draw(item.Mesh!, item.Part);
    }

    /// <summary>Turns a lens over where the target is.</summary>
    public static Matrix4x4 Fit(Matrix4x4 lens, DrawTarget target) => target.IsTurnedOver ? lens * Matrix4x4.CreateScale(1, -1, 1) : lens;

    void DrawBatch(in DrawItem item, VertexBatch batch, DrawTarget target, Rect area)
    {
        var drawn = DrawnBatch.Of(batch, _memory);
        // Batches bring their own shader and textures, so the next surface must set up its look
        // again, even if it's the one used before.
        _look = null;
        Cull(isTwoSided: true, isMirrored: false);
        var isClipped = false;
        foreach (ref readonly var part in batch.Parts)
        {
            var shape = part.Shape ?? item.Shape;
            var shader = (shape == null ? _batchShaders : _shapedShaders)[part.Shader];
            // Sent once per shader and camera. The view is multiplied in because a batch is sent
            // no place of its own, while a surface's place already leads to the eye's space.
            if (Use(shader))
                Rlgl.SetUniformMatrix(shader.Lens, _around.View * Fit(_around.Lens, target));
            shader.SetOpacity(item.Opacity);
            Bind(0, part.Texture);
            if (shape != null)
                CutBy(shape, shader);
            if (part.Clip != default || isClipped)
                target.Clip(part.Clip == default ? area : Overlap(part.Clip, area));
            isClipped = part.Clip != default;
            drawn.Draw(part);
        }
        if (isClipped)
            target.Clip(area);
    }

    void CutBy(Mask mask, Shader shader)
    {
        if (mask.Sprite is not { } sprite)
            return;
        Bind(1, sprite.Texture);
        var toShape = stackalloc Vector4[2];
        (toShape[0], toShape[1]) = mask.ToShape;
        Rlgl.SetUniform(shader.ToShape, toShape, (int)ShaderUniformDataType.Vec4, 2);
        var uv = sprite.Uv;
        var area = new Vector4(uv.X, uv.Y, uv.Width, uv.Height);
        Rlgl.SetUniform(shader.ShapeArea, &area, (int)ShaderUniformDataType.Vec4, 1);
    }

    void Use(DrawnMaterial look, in Matrix4x4 lens)
    {
        _look = look;
        if (Use(look.Shader))
            Share(look.Shader, lens);
        look.Shader.Apply(look.Values);
        for (var i = 0; i < look.Textures.Length; i++)
            Bind(i, look.Textures[i]);
    }

    /// <summary>True when it is the shader's first use for this camera and target.</summary>
    bool Use(Shader shader)
    {
        if (_shader != shader)
            Rlgl.EnableShader(shader.Id);
        _shader = shader;
        // Uniforms stay with a shader while another is enabled, so going from shader A to B and
        // back needs no second Share.
        if (shader.PreparedFor == _view)
            return false;
        shader.PreparedFor = _view;
        return true;
    }

    void Share(Shader shader, in Matrix4x4 lens)
    {
        Rlgl.SetUniformMatrix(shader.Lens, lens);
        Rlgl.SetUniformMatrix(shader.ToShadow, _shadows?.FromEye ?? default);
        Set(shader.ToLight, _around.ToLight);
        Set(shader.LightColor, _around.LightColor);
        Set(shader.Up, _around.Up);
        Set(shader.SkyColor, _around.SkyColor);
        Set(shader.GroundColor, _around.GroundColor);
        // Zero without a map for this camera, as the shadow slot then holds the spare one or plain
        // white.
        var shadow = _shadows == null ? 0f : _around.ShadowStrength;
        Rlgl.SetUniform(shader.ShadowStrength, &shadow, (int)ShaderUniformDataType.Float, 1);
    }

    static void Set(int location, Vector3 value) => Rlgl.SetUniform(location, &value, (int)ShaderUniformDataType.Vec3, 1);

    void Bind(int slot, Texture? texture)
    {
        // Comes before the slot changes: IdOf may load a texture through the active slot, and puts
        // the old one back into it.
        var id = IdOf(texture);
        if (_slots[slot] == id)
            return;
        (_slots[slot], _slot) = (id, slot);
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(id);
    }

    uint IdOf(Texture? texture)
    {
        if (texture.IsMissing())
            return _white;
        if (texture.IsTarget)
            return DrawTarget.Of(texture, _memory).Texture;
        var drawn = DrawnTexture.Of(texture, _memory, out var isNew);
        // Loading empties the slot that was last in use.
        if (isNew)
            Rlgl.EnableTexture(_slots[_slot]);
        return drawn.Id == 0 ? _white : drawn.Id;
    }

    void Cull(bool isTwoSided, bool isMirrored)
    {
        var cull = isTwoSided ? -1 : isMirrored ? CullBack : CullFront;
        if (_cull == cull)
            return;
        if (cull < 0)
            Rlgl.DisableBackfaceCulling();
        else
            Rlgl.SetCullFace(cull);
        if (_cull < 0 && cull >= 0)
            Rlgl.EnableBackfaceCulling();
        _cull = cull;
    }

    /// <summary>
    /// Makes the fields and the card agree again. It clears the records of shader, look and slots,
    /// so that the next use of each is sent, and sets the culling outright; _mode isn't touched.
    /// </summary>
    void ForgetState()
    {
        Array.Clear(_slots);
        (_shader, _look, _cull) = (null, null, CullFront);
        Rlgl.EnableBackfaceCulling();
        Rlgl.SetCullFace(CullFront);
        Rlgl.ActiveTextureSlot(ShadowSlot);
        Rlgl.EnableTexture((_shadows ?? _spareShadows)?.Texture ?? _white);
        // New textures are loaded through the active slot and leave it empty.
        Rlgl.ActiveTextureSlot(0);
        _slot = 0;
    }

    /// <summary>Ends a camera's drawing. The window library's own finds the state in which it expects it.</summary>
    public static void Finish()
    {
        // No field follows these changes, so Open calls ForgetState before the next drawing.
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.DisableScissorTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableDepthTest();
        Rlgl.SetCullFace(CullBack);
        Rlgl.EnableBackfaceCulling();
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.DisableFramebuffer();
        Rlgl.ActiveTextureSlot(0);
    }

    static Rect Overlap(Rect a, Rect b)
    {
        // Areas that lie apart give an empty one instead of a negative size: 0 to 10 and 20 to 30
        // give min 20 and max 10, and max is raised to 20.
        var (min, max) = (Vector2.Max(a.Min, b.Min), Vector2.Min(a.Max, b.Max));
        return Rect.FromMinMax(min, Vector2.Max(min, max));
    }
}
