/*
 * Paints the icon of a board from its template. ModelsOf gathers the visible meshes with their
 * places and colours, the private Paint fits them into a large square and draws them, and Shrink
 * reduces this to the final PNG. The public Paint first enters the models into a recipe and passes
 * the drawing to it as a function.
 */
using Game;
using SkiaSharp;

namespace Content.Boards;

/// <summary>The picture of a won level: its toy, free of all screws, chains and presents, seen a little from above.</summary>
static class BoardIcon
{
    /// <summary>
    /// Drawn at 256 * 3 = 768 pixels a side and then reduced, which smooths the edges.
    /// </summary>
    const int Size = 256, Fine = 3;
    const float Share = 0.96f;

    /// <summary>
    /// The right factor acts first: the toy turns by 20 degrees around its upright axis, then tips
    /// by 12.
    /// </summary>
    static readonly Matrix4x4 s_view = Matrix4x4.CreateFromQuaternion(Angles.FromEuler(-12, 0, 0) * Angles.Around(Vector3.UnitY, -20));

    public static Sprite Paint(Template board)
    {
        var models = ModelsOf(board.Root);
        // Whatever shapes the picture belongs in the recipe. A new input to the drawing has to be
        // added here as well.
        var recipe = new Recipe("Boards/BoardIcon.cs", "Modelling/ModelPainter.cs");
        foreach (var (mesh, place, colour) in models)
            recipe.With(mesh).With(place).With(colour);
        return Sprite.Of(recipe.Make(board.Name, () => Texture.FromPng(board.Name, Size, Size, Paint(models))));
    }

    static byte[] Paint(List<(Mesh, Matrix4x4, Color)> models)
    {
        // The box is measured after the turn into the view, since a turned toy covers another
        // width and height than an upright one.
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var (mesh, place, _) in models)
            foreach (var vertex in mesh.Vertices)
            {
                var point = Vector3.Transform(vertex, place * s_view);
                (low, high) = (Vector3.Min(low, point), Vector3.Max(high, point));
            }
        var (across, size) = (high - low, Size * Fine);
        // Centres the box, then scales by its longer side: one 6 wide and 4 high gets 768 * 0.96 /
        // 6 = 122.88 pixels per unit. Depth doesn't count.
        var toPicture = s_view * Matrix4x4.CreateTranslation(-(low + high) / 2) * Matrix4x4.CreateScale(size * Share / Math.Max(across.X, across.Y));
        var painter = new ModelPainter(size);
        foreach (var (mesh, place, colour) in models)
            painter.Draw(mesh, place * toPicture, (_, own) => own * colour);
        return Shrink(painter.Picture);
    }

    /// <summary>
    /// Plates aren't children of the board: their layers only list an index into the prefabs with
    /// position, angles and scale, so they are added separately from the nodes.
    /// </summary>
    static List<(Mesh Mesh, Matrix4x4 Place, Color Colour)> ModelsOf(SceneObject root)
    {
        var area = root.Get<LevelArea>()!._areaWrapper;
        var models = new List<(Mesh, Matrix4x4, Color)>();
        foreach (var node in root.Transform.Children.Where(static node => node.Name != BoardWriter.Chains))
            AddTree(node.Object, Matrix4x4.Identity);
        foreach (var plate in area.layerWrappers.SelectMany(static layer => layer.pws))
            AddTree(area.prefabs[plate.pi], PlaceOf(plate.p, plate.r, plate.s));
        return models;

        void AddTree(SceneObject tree, Matrix4x4 place)
        {
            // What is hidden is a secret. Holes would show without their screws.
            foreach (var renderer in tree.GetAllInChildren<MeshRenderer>(includeInactive: true).Where(static renderer =>
                renderer.Object.IsActiveSelf && renderer.Object.Name != BoardWriter.Present && renderer.Object.GetInParents<Hole>(includeInactive: true) == null))
                models.Add((renderer._mesh!, renderer.Transform.ToWorld * place, renderer._materials[0]!.Color));
        }
    }

    /// <summary>
    /// Scale, turn, then move. With scale 2 and position 3, a point at 1 lands at 5; moving first
    /// would give 8.
    /// </summary>
    static Matrix4x4 PlaceOf(Vector3 position, Vector3 angles, Vector3 scale) =>
        Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(Angles.FromEuler(angles)) * Matrix4x4.CreateTranslation(position);

    static byte[] Shrink(SKImage picture)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size));
        surface.Canvas.DrawImage(picture, SKRect.Create(Size, Size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var small = surface.Snapshot();
        using var png = small.Encode(SKEncodedImageFormat.Png, 100);
        // Copies the bytes out before the image data is disposed.
        return png.ToArray();
    }
}
