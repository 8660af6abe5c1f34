/*
 * Builds two solid scenes: a cake that takes icing, and three sheets that open over coins. Both
 * start with Open, which hides the canvas, sets the camera to perspective and returns a root with
 * lights and a table. In Grid, a scripted first stroke and the Icing component share one brush, so
 * a stroke consists of placing the brush, beginning, updating and ending. In Paper, AddSheet pairs
 * a paper control with a Cover, which turns clicks into a value from 0 to 1 and passes it to the
 * control.
 */
using Content;
using Toolbox;

namespace Gallery;

/// <summary>Meshes on a table that the finger paints or tears.</summary>
static class GroundPage
{
    static readonly Color s_dough = Color.Hex("#FFE3B0");

    /// <summary>A cake with a heart on it. Taps and drags leave icing.</summary>
    public static void Grid(Stage stage)
    {
        var root = Open(stage);
        AddPlate(root, "cake", Outline.Rectangle(7.7f, 9.7f, 0.7f), 1f, 0f, new("plastic", s_dough));
        var cake = root.AddChild("top", new Transform { _position = new(0, 0.51f, 0) });
        cake.Add<MeshRenderer>(r => r._materials = [new("plastic", Color.White)]);
        // 182 columns over 7 and 234 rows over 9 both come to 26 per unit, which keeps the cells
        // square. Change the sizes and the counts together.
        var mesh = cake.Add<GridMesh>(g => (g._width, g._height, g._row, g._col, g._color) = (7, 9, 234, 182, s_dough));
        // As wide and deep as the grid, so touches are taken just where there is something to
        // paint.
        cake.Add<BoxCollider>(box => box._size = new(7, 0.01f, 9));
        // Heart reads the vertices of the grid mesh, so the mesh has to be set up before this.
        cake.Add<GridSurface>(s => s._gridLayers = [Heart(cake, mesh)]);
        var paintable = cake.Add<GridPaintable>();

        var pen = cake.Add<GridPaintPen>(p =>
            (p._radius, p._height, p._flowSpeed, p._paintSpace, p._isConnect, p._endCurve) = (0.55f, 0.35f, 1.5f, 0.2f, true, Curve.Through(0, 0, 0.3f, 0.75f, 1, 1)));
        var brush = root.AddChild("brush").Add<GridPainter>(p => (p._paintable, p._pen, p._cblur) = (paintable, pen, true));
        cake.Add<Icing>(icing => icing.Brush = brush);

        paintable.PaintFill(1, 0.6f, Color.Hex("#E8213F"));
        Draw(brush, Color.Hex("#FF8AC4"));
    }

    /// <summary>Three sheets over a treasure: one is peeled off, one torn up, one rolled up. A tap opens and closes each.</summary>
    public static void Paper(Stage stage)
    {
        var root = Open(stage);
        // The sheets differ in their control, its setup and the call that opens it. They stand 3.4
        // apart and are 2.6 deep, which leaves 0.8 between them.
        AddSheet<TearControl>(root, stage, 3.4f, "#FFD34D", c => (c._angleFrom, c._angleTo) = (38f, 38f), static (c, value) => c.Tear(value));
        AddSheet<PaperScrollControl>(root, stage, 0f, "#7BD86B", c => c._radiusCurve = Curve.Constant(0.8f), static (c, value) => c.Scroll(value, true, 0f));
        AddSheet<PaperScrollControl>(root, stage, -3.4f, "#FF8AC4",
            c => (c._scrollMode, c._radiusCurve) = (EScrollMode.Scroll, Curve.Constant(0.4f)), static (c, value) => c.Scroll(value, true, 4f));
    }

    static SceneObject Open(Stage stage)
    {
        stage.Canvas.Object.SetActive(false);
        var camera = stage.Camera;
        (camera.IsOrthographic, camera.FieldOfView, camera.Transform.Position) = (false, 30, new(0, 24, -16));
        // Has to follow the new position, because the direction is worked out from where the
        // camera stands.
        camera.Transform.LookAt(new(0, 0, -0.3f));
        camera.Object.Add<WorldTouches>();
        var root = new SceneObject("scene");
        // The light stands at the origin, so the point it looks at is also its direction: mainly
        // down, and a little to the right and away.
        root.AddChild("light").Add<Light>().Transform.LookAt(new(0.6f, -0.75f, 0.45f));
        // The backs of sheets are lit from below.
        root.AddChild("sky").Add<SkyLight>(s => (s._ground, s._strength) = (Color.White, 1.3f));
        AddPlate(root, "table", Outline.Square(40), 0.5f, -0.5f, new("matte", Color.Hex("#7CC0F2")));
        return root;
    }

    /// <summary>
    /// The turn by 90 degrees lays the upright outline flat. The last measure of the plate follows
    /// its thickness: 0.2 for the cake, 0.1 for the table.
    /// </summary>
    static void AddPlate(SceneObject root, string name, Outline outline, float thickness, float y, Material look) =>
        root.AddChild(name, new Transform { _position = new(0, y, 0), _rotation = Angles.FromEuler(90, 0, 0) }).Add<MeshRenderer>(r =>
            (r._mesh, r._materials) = (Solids.Plate(outline, thickness, thickness / 5f).ToMesh(name), [look]));

    static GridLayer Heart(SceneObject cake, GridMesh mesh)
    {
        // One weight for each vertex, in vertex order, with the heart centred at z = 1.6. The
        // centre gives 1 * 2, clamped to 1, and a point 1.7 to its side gives 0. The cube root
        // keeps the sign of y, which widens the heart above its centre and narrows it below.
        var weights = mesh.Mesh.Vertices.ToArray().Select(vertex => HeartAt(vertex.X / 1.7f, (vertex.Z - 1.6f) / 1.7f)).ToList();
        var layer = cake.AddChild("heart");
        // The mask is made from the same list as the weights, so the two agree vertex by vertex.
        layer.Add<GridMask>(m => m._masks = weights.ConvertAll(weight => weight > 0f));
        return layer.Add<GridLayer>(l => (l._gridMesh, l._stretchHeight, l._stretchWeights) = (mesh, 0.4f, weights));
    }

    // 0 outside, and lower towards the edge.
    static float HeartAt(float x, float y) => Math.Clamp((1f - x * x - y * y + MathF.Cbrt(x * x * y * y * y)) * 2f, 0f, 1f);

    // A wave along the cake's lower half.
    static void Draw(GridPainter brush, Color color)
    {
        brush.Color = color;
        // Without this the stroke would begin wherever the brush happened to stand.
        Place(0f);
        brush.PaintBegin();
        Motion.Value(0f, 1f, 0.7f, Place).Each(brush.PaintUpdate).Then(brush.PaintEnd);

        // Runs x from -2.6 to 2.6 while z swings by 0.6 around -2.2. Twelve radians make nearly
        // two waves.
        void Place(float share) => brush.Transform.Position = new(-2.6f + 5.2f * share, 0.5f, -2.2f + 0.6f * MathF.Sin(share * 12f));
    }

    static void AddSheet<T>(SceneObject root, Stage stage, float z, string color, Action<T> setup, Action<T, float> open) where T : PaperControl, new()
    {
        // Four coins at x = -2.2, -0.75, 0.7 and 2.15, lying at 0.02 and so hidden under the sheet
        // at 0.1.
        for (var i = 0; i < 4; i++)
            root.AddChild("coin", new Transform { _position = new(-2.2f + 1.45f * i, 0.02f, z), _rotation = Angles.FromEuler(90, 0, 0) })
                .Add<SpriteRenderer>(s => s._sprite = stage.Sprite("coin")).Size = new(1.3f);

        var sheet = root.AddChild("sheet", new Transform { _position = new(0, 0.1f, z) });
        var mesh = new Mesh();
        // Two triangles have no vertices inside the sheet to bend at. The MeshSubdivision added
        // below supplies them.
        mesh.Set([new(-3.2f, 0, -1.3f), new(-3.2f, 0, 1.3f), new(3.2f, 0, 1.3f), new(3.2f, 0, -1.3f)], [0, 1, 2, 0, 2, 3]);
        var shown = sheet.Add<MeshRenderer>(r => (r._mesh, r._materials) = (mesh, [new("matte", Color.Hex(color)) { IsTwoSided = true }]));
        sheet.Add<BoxCollider>(box => box._size = new(6.4f, 0.01f, 2.6f));
        sheet.Add<MeshSubdivision>(s => (s._moment, s._areaSize, s._edgePercision) = (ESubdivisionMoment.Created, new(10), 0.12f));
        // The setup runs after the common values, so a caller can replace any of them.
        var control = sheet.Add<T>(c =>
        {
            (c._meshs, c._lineFrom, c._lineTo) = ([shown], -3.6f, 2.4f);
            setup(c);
        });
        sheet.Add<Cover>(cover => cover.Open = value => open(control, value));
    }

    /// <summary>Leads the brush to the finger.</summary>
    sealed class Icing : Component, IPressable, IDraggable
    {
        static readonly Color[] s_colors = [Color.Hex("#59C6FF"), Color.Hex("#FFFFFF"), Color.Hex("#8BE05A")];

        // The brush stays whole on the cake.
        static readonly Vector3 s_first = new(-2.9f, 0, -3.9f);
        /// <summary>
        /// The cake's top ends at 3.5 and 4.5. These limits lie 0.6 further in, a little more than
        /// the pen's radius of 0.55, so keep them in step with both.
        /// </summary>
        static readonly Vector3 s_last = new(2.9f, 1, 3.9f);

        int _strokes;

        public GridPainter? Brush { get; set; }

        public void OnPress(Pointer pointer)
        {
            // Place and colour are set before the stroke begins, so its first dab already has
            // them.
            Follow(pointer);
            Brush!.Color = s_colors[_strokes++ % s_colors.Length];
            Brush.PaintBegin();
        }

        public void OnDrag(Pointer pointer)
        {
            Follow(pointer);
            Brush!.PaintUpdate();
        }

        public void OnRelease(Pointer pointer) => Brush!.PaintEnd();

        void Follow(Pointer pointer)
        {
            // Meets the pointer's ray with the level plane through the cake's top. With no camera
            // or no meeting point, the brush stays where it was.
            if (pointer.Camera?.RayThrough(pointer.Position).Meet(Transform.Position, Vector3.UnitY) is { } place)
                Brush!.Transform.Position = Vector3.Clamp(place, s_first, s_last);
        }
    }

    /// <summary>Opens half at first, then wholly and not at all by turns.</summary>
    sealed class Cover : Component, IClickable
    {
        /// <summary>
        /// The value shown last. Move writes it on the way, so that the next motion starts from
        /// there and does not jump.
        /// </summary>
        float _value;
        float _goal = 0.5f;

        public Action<float> Open { get; set; } = static _ => { };

        public void OnClick(Pointer pointer)
        {
            // From the first goal of 0.5 a click leads to 1, the next to 0, and then to 1 again.
            _goal = _goal < 1f ? 1f : 0f;
            Move();
        }

        /// <summary>
        /// Opens the sheet half without a click, once AddSheet has finished building it and has set
        /// Open.
        /// </summary>
        protected override void OnFirstFrame() => Move();

        void Move() => Motion.Value(_value, _goal, 0.8f, value => Open(_value = value)).Bind(this);
    }
}
