/*
 * Sets up small scenes in which pointer input drives the game's components for dragging, heaps,
 * queues, shooting, brushes and ragdolls. The scenes in space begin with Open, which swaps the
 * stage's canvas for a lit table under a slanted camera, and then fill that table through
 * AddSolid. Row is the exception and builds a window in the interface. AddSolid gives a shape no
 * collider, so a thing that is to be pressed or to collide gets one where it is made. Grip and Tap
 * turn presses and clicks into calls on the scene's own objects.
 */
using Content;
using Runtime;
using Toolbox;

namespace Gallery;

/// <summary>Things that the player handles: dragged over a table, on and off a heap, in a row, shot at a target, and painted with a brush.</summary>
static class PlayPage
{
    static readonly Color[] s_colors = [Color.Hex("#FF5A5A"), Color.Hex("#FFC53D"), Color.Hex("#4FD06A"), Color.Hex("#3FA9FF"), Color.Hex("#B25CFF")];

    /// <summary>Screws that stay on a tray, on a disc, on a ball and on a roll.</summary>
    public static void Dragging(Stage stage)
    {
        var table = Open(stage);
        var (tray, disc) = (Solids.Box(3.2f, 0.2f, 2.4f), Solids.Cylinder(1.5f, 0.2f));
        var (ball, roll) = (Solids.Ball(1.6f), Solids.Cylinder(1f, 3.2f).Turn(90, 0, 0));
        // Each area is smaller than the solid under it: 2.4 by 1.6 on a tray of 3.2 by 2.4 leaves
        // a rim of 0.4 on all sides. The top of 0.1 is half the tray's thickness and lifts the
        // area onto its surface; ball and roll measure from their centre and need 0.
        AddArea<RectangleDragger>(tray, new(-1.8f, 0.1f, 2.7f), 0.1f, d => d._rectSize = new(2.4f, 1.6f), new(0.6f, 0.3f));
        AddArea<CircleDragger>(disc, new(1.9f, 0.1f, 2.7f), 0.1f, d => d._radius = 1.1f, new(-0.5f, -0.5f));
        AddArea<SphereDragger>(ball, new(-1.8f, 0.2f, -2f), 0f, d => (d._radius, d._xAngle, d._zAngle) = (1.6f, 130, 130), new(-1.2f, 0.7f));
        AddArea<CylinderDragger>(roll, new(1.9f, 0.3f, -2f), 0f, d => (d._radius, d._height, d._angle) = (1f, 2.6f, 150), new(0.8f, -0.6f));

        void AddArea<T>(Shape shape, Vector3 place, float top, Action<T> setup, Vector2 start) where T : PanelDragger, new()
        {
            var body = AddSolid(table, shape, Color.Hex("#FFF1D6"), place);
            var area = body.AddChild("area", new Transform { _position = new(0, top, 0) }).Add(setup);
            area._isRelative = true;
            var screw = table.AddChild("screw");
            // The colour follows from the number of the table's children. Light and ground come
            // first and each area adds a body and a screw, so the counts are 4, 6, 8 and 10, which
            // pick the colours 4, 1, 3 and 0. Another child added earlier shifts them.
            screw.Add<MeshRenderer>(r => (r._mesh, r._materials) = (Art.Mesh("screw"), [new("plastic", s_colors[table.Transform.ChildCount % s_colors.Length])]));
            screw.Add<SphereCollider>(c => (c._radius, c._center) = (0.6f, new(0, 0.4f, 0)));
            // The target starts disabled, and Grip enables it for as long as its own screw is
            // held. Otherwise one drag would move all four screws.
            screw.Add<DragTarget>(t => t._dragger = area).Enabled = false;
            screw.Add<Grip>();
            // The start is first drawn to the nearest point within the area and then turned into a
            // position and a rotation, so a screw on the ball or the roll stands upright on the
            // curve from the beginning.
            var local = area.ClosestPointInAreaByLocalPosition(new(start.X, 0, start.Y));
            screw.Transform.Position = area.ConvertLocalPositionToTargetPosition(local);
            screw.Transform.Rotation = area.ConvertLocalPositionToTargetRotation(local);
        }
    }

    /// <summary>A tapped block of the left heap flies onto the right one, which sways as it is carried to and fro.</summary>
    public static void Heaps(Stage stage)
    {
        var table = Open(stage);
        var tray = AddSolid(table, Solids.Box(2.9f, 0.2f, 2.9f), Color.Hex("#FFF1D6"), new(-1.7f, 0.1f, 0.8f));
        var left = AddHeap(tray, 2, 2);
        var cart = AddSolid(table, Solids.Box(1.8f, 0.2f, 1.8f), Color.Hex("#FFF1D6"), new(1.5f, 0.1f, -2.2f));
        var right = AddHeap(cart, 1, 1);
        (right._isBend, right._initHeight, right._bendRotAxis) = (true, 5, Vector3.UnitZ);
        cart.Transform.MoveLocalTo(new(0.3f, 0.1f, -2.2f), 0.6f).Eased(Ease.InOutSine).Delay(0.8f).Loop(kind: LoopKind.Yoyo);
        for (var i = 0; i < 14; i++)
            left.Push(MakeBlock(i));
        for (var i = 0; i < 6; i++)
            right.Push(MakeBlock(i + 2));

        GridHeap AddHeap(SceneObject parent, int columns, int rows) => parent.AddChild("heap", new Transform { _position = new(0, 0.1f, 0) })
            .Add<GridHeap>(h => (h._xCount, h._zCount, h._gridSpace) = (columns, rows, new(1.25f, 0.6f, 1.25f)));

        // The shape and its collider are both raised by 0.3, so the block's origin lies at its
        // foot. It then fills 0.01 to 0.59 of the heap's layer height of 0.6, and neighbours in
        // the grid of 1.25 stay 0.1 apart.
        SceneObject MakeBlock(int i)
        {
            var block = AddSolid(table, Solids.Box(1.15f, 0.58f, 1.15f, 0.12f).Move(0, 0.3f), s_colors[i % s_colors.Length], default);
            block.Add<BoxCollider>(c => (c._size, c._center) = (new(1.15f, 0.58f, 1.15f), new(0, 0.3f, 0)));
            block.Add<Tap>(t => t.Tapped = () => Throw(block));
            return block;
        }

        void Throw(SceneObject block)
        {
            // Blocks of the right heap carry the same Tap, as do those still in flight. Neither is
            // in the left heap any more, so the tap ends here.
            if (!left.PopItem(block))
                return;
            var node = right.Push(block, put: false)!;
            // The block becomes a child of its reserved place before it moves. The motions aim at
            // local zero, so it lands on the right spot even though the cart has moved on
            // meanwhile. The place counts as being filled until the flight is over.
            block.Transform.SetParent(node.point);
            block.Transform.RotateLocalTo(Vector3.Zero, 0.5f);
            block.Transform.MoveLocal(Course.Jump(Vector3.Zero, 2f), 0.5f).Eased(Ease.Linear).Then(() => node.putting = false);
        }
    }

    /// <summary>Each tap on the button shows the next chest of the row.</summary>
    public static void Row(Stage stage) => WindowsPage.Open(stage, () =>
    {
        var window = WindowFrame.Popup("row");
        window.AddBackdrop(0.5f);
        var panel = window.AddPanel();
        panel.AddRibbon("Choose a chest", Paint.Purple);
        var card = panel.AddCard(560, 520);
        // Of the four chests one stands large at the show point and three wait, 170 apart from
        // -170 on, which gives -170, 0 and 170.
        var (show, seats) = (card.AddSpot(0, -60).Transform, card.AddSpot(-170, -220).Transform);
        show._scale = new(2.2f);
        card.Add<QueueItemSelector>(s =>
        {
            (s._showPoint, s._seatsPoint, s._spacePos) = (show, seats, new(170, 0, 0));
            (s._showMidOffset, s._queueSwitchOffset, s._queueSwitchCurve) = (new(0, 60, 0), new(0, 40, 0), Curve.Through(0, 0, 0.5f, 1, 1, 0));
        });
        panel.AddButton("Next", Paint.Green);
        var shown = window.Copy(UIRoot2d.Instance!.GetLayer(UILayer.HighLayer));
        var selector = shown.GetInChildren<QueueItemSelector>()!;
        // The selector and the button both come from the copy, as the window they were built on is
        // not what the player sees.
        shown.GetInChildren<Button>()!.Clicked.Add(() => selector.MoveTopToShow(isTweening: true));
        selector.CreateItems("DailyQuest", ["green_chest", "red_chest", "blue_chest", "purple_chest"]);
        // The first chest is put in place without a motion, so the page opens with one already
        // chosen.
        selector.MoveTopToShow(isTweening: false);
    });

    /// <summary>The target follows the pointer; when that lets go, a ball flies.</summary>
    public static void Aiming(Stage stage)
    {
        var table = Open(stage);
        AddSolid(table, Solids.Cylinder(0.8f, 0.4f, 0.12f), Color.Hex("#3B4A6B"), new(0, 0.2f, -3.4f));
        var area = table.AddChild("area").Add<RectangleDragger>(d => d._rectSize = new(5.4f, 7f));
        // With a length of 7 around 1.6 the area reaches from -1.9 to 5.1 in depth. The gun stands
        // at -3.4, so the target cannot be dragged onto it or behind it.
        area.Transform.Position = new(0, 0.1f, 1.6f);
        var target = AddSolid(table, Solids.Torus(0.5f, 0.14f) + Solids.Ball(0.22f), s_colors[0], new(1.4f, 0.1f, 2.6f));

        var shot = AddSolid(table, Solids.Ball(0.28f), s_colors[1], default);
        // This ball is the pattern for the shots. It is kept inactive so that it neither shows nor
        // falls while it waits.
        shot.SetActive(false);
        shot.Add<SphereCollider>(c => c._radius = 0.28f);
        shot.Add<Rigidbody>();

        var gun = table.AddChild("gun", new Transform { _position = new(0, 0.6f, -3.4f) });
        var muzzle = gun.AddChild("muzzle");
        AddSolid(muzzle, Solids.Cone(0.42f, 0.34f, 1.3f, 0.1f).Move(0, 0.3f), s_colors[3], default);
        gun.Add<LineRenderer>(line => (line._startWidth, line._endWidth) = (0.12f, 0.05f));
        var helper = gun.Add<ProjectileHelper>(g =>
        {
            (g._target, g._fireSpawner, g._projectilePrefab, g._angle, g._cooldown) = (target.Transform, muzzle.Transform, shot, 55, 0.3f);
            (g._arcMeterial, g._initialColor, g._errorColor) = (new("unlit", Color.White), Color.White, s_colors[0]);
        });
        // The shot hangs on the end of the drag. With a single thing to drag, the target can stay
        // enabled and needs no Grip.
        target.Add<DragTarget>(t => t._dragger = area).OnDragEnd.Add(helper.Fire);
    }

    /// <summary>A brush that bends as it is drawn over the meadow, and leaves grass and flowers behind.</summary>
    public static void Painting(Stage stage)
    {
        var table = Open(stage);
        AddSolid(table, Solids.Box(5.8f, 0.2f, 9f), Color.Hex("#A9DD7A"), new(0, 0.1f, 0));
        var area = table.AddChild("area", new Transform { _position = new(0, 0.2f, 0) }).Add<RectangleDragger>(d => (d._rectSize, d._isRelative) = (new(5f, 8.2f), true));

        // Three nested objects share the work: dragging moves the handle, the animator sits on the
        // pose, and its clips move the stick by name. Lean and lift thus add to the dragged
        // position and do not overwrite it.
        var handle = table.AddChild("brush", new Transform { _position = area.Transform.Position });
        var pose = handle.AddChild("pose");
        var stick = pose.AddChild("stick");
        AddSolid(stick, Solids.Cone(0.5f, 0.3f, 0.9f, 0.1f).Move(0, 0.45f), s_colors[1], default);
        AddSolid(stick, Solids.Capsule(0.2f, 2f).Move(0, 1.7f), s_colors[0], default);
        // The clip "idle" holds the stick 0.5 above the meadow and "control" brings it down within
        // 0.15 seconds. The clips "front" and "back" tilt it by up to 40 degrees, one each way.
        pose.Add<Animator>(a => a._controller = new AnimatorController("brush")
            .State(new AnimationClip("idle").Move("stick", [new(0, new(0, 0.5f, 0))]).Until(1))
            .State(new AnimationClip("control").Move("stick", new(0, new(0, 0.5f, 0)), new(0.15f, default)))
            .State(new AnimationClip("front").Turn("stick", new(0, default), new(1, new(40, 0, 0))))
            .State(new AnimationClip("back").Turn("stick", new(0, default), new(1, new(-40, 0, 0)))));
        var turning = handle.Add<MoveTurning>(t => (t._isTwoSide, t._isTurnLerp) = (true, true));
        handle.Add<DragBrush>(b => (b._dragArea, b._moveTurning, b._brushAni, b._initPosition) = (area, turning, pose.Add<AniWrapper>(), false));

        var meadow = table.AddChild("meadow").Transform;
        var seeds = handle.Add<BrushInstantiate>(b => (b._root, b._eachCount, b._maxCount, b._space, b._radius, b._connect, b._angleOffset) = (meadow, 3, 900, 0.3f, 0.45f, true, new(8, 180, 8)));
        // Grass weighs 150 and the five flowers 15 each, 75 together, so about two plants in three
        // are grass.
        seeds.AddPrefab(MakePlant(Solids.Cone(0.1f, 0.02f, 0.5f, 0.02f).Move(0, 0.25f), Color.Hex("#4FB24A")), weight: 150);
        foreach (var color in s_colors)
            seeds.AddPrefab(MakePlant(Solids.Torus(0.13f, 0.06f).Move(0, 0.25f), color), weight: 15);
        (area.OnDragBegin, area.OnDragUpdate, area.OnDragEnd) = (seeds.BrushBegin, seeds.BrushUpdate, seeds.BrushEnd);
        DrawWave();

        SceneObject MakePlant(Shape shape, Color color)
        {
            var plant = AddSolid(table, shape, color, default);
            plant.SetActive(false);
            return plant;
        }

        // Paints a first trail through the same begin, update and end calls that a drag makes. The
        // path goes from 3.6 to -2.8 in depth and swings 1.9 to either side, which stays inside
        // the area, so the brush is left where the player can go on from.
        void DrawWave()
        {
            seeds.BrushBegin();
            for (var share = 0f; share <= 1f; share += 0.02f)
            {
                handle.Transform.Position = new(1.9f * MathF.Sin(share * 8f), 0.2f, 3.6f - 6.4f * share);
                seeds.BrushUpdate();
            }
            seeds.BrushEnd();
        }
    }

    /// <summary>One finger goes around a toy, two or the wheel come nearer. A tap blows it over; it stands up again.</summary>
    public static void Figure(Stage stage)
    {
        var table = Open(stage);
        var figure = table.AddChild("figure");
        // AddPart writes the motion of each part into this one clip, so the parts are made before
        // the clip goes to the animator.
        var idle = new AnimationClip("idle").Loop();
        AddPart("body", new(1.5f, 1.6f, 1f), new(0, 1.9f, 0), s_colors[3]);
        AddPart("head", new(1.1f, 1f, 1f), new(0, 3.3f, 0), s_colors[1]);
        // The step of 2 skips 0, leaving -1 and 1 for the two sides.
        for (var side = -1; side <= 1; side += 2)
        {
            AddPart($"arm {side}", new(0.45f, 1.4f, 0.5f), new(side * 1.05f, 1.95f, 0), s_colors[0]);
            AddPart($"leg {side}", new(0.6f, 1f, 0.7f), new(side * 0.4f, 0.5f, 0), s_colors[2]);
        }
        figure.Add<Animator>(a => a._controller = new AnimatorController("figure").State(idle));
        var ragdoll = figure.Add<RagdollCtrl>();

        stage.Camera.Transform.Position = new(5, 13, -13);
        stage.Camera.Transform.LookAt(new(0, 2, 0));
        // The camera circles a fixed point on the table and not a part of the toy, so it keeps
        // still when the toy is blown apart.
        stage.Camera.Object.Add<FollowTrackingCamera>(c => (c._target, c._canZoom, c._doRotate, c._minRotX, c._maxRotX, c._minRotY, c._maxRotY, c._minZoomFac) =
            (table.AddChild("middle", new Transform { _position = new(0, 2, 0) }).Transform, true, true, 10, 80, -180, 180, 8));
        table.Add<Tap>(t => t.Tapped = Blast);
        ShowName();

        void AddPart(string name, Vector3 size, Vector3 place, Color color)
        {
            var part = figure.AddChild(name, new Transform { _position = place });
            part.Add<MeshRenderer>(r => (r._mesh, r._materials) = (Solids.Box(size.X, size.Y, size.Z, 0.2f).ToMesh(name), [new("plastic", color)]));
            part.Add<BoxCollider>(c => c._size = size);
            part.Add<Rigidbody>();
            // A part rises by 3% of its height, the head by about 0.1 and a leg by 0.015, so the
            // toy seems to stretch from its feet. The last key equals the first, and the loop
            // closes without a jump.
            var lift = new Vector3(0, place.Y * 0.03f, 0);
            idle.Move(name, new(0, place), new(0.6f, place + lift, Ease.InOutSine), new(1.2f, place, Ease.InOutSine)).Turn(name, [new(0, default)]);
        }

        void ShowName()
        {
            new Template("interface", StartScenes.Interface()).Copy();
            var crown = figure.Find("head")!.AddChild("crown", new Transform { _position = new(0, 1.1f, 0) });
            var mark = SceneObject.Dormant("mark", RectTransform.At(0, 0, 200, 70));
            mark.Add<Image>(i => i._sprite = stage.Sprite("card-blue"));
            mark.AddChild("name", RectTransform.Filling(0, 6, 0, 0)).Add<Text>(t =>
                (t._value, t._fontSize, t._font, t._outline, t._outlineColor) = ("Robin", 40, stage.Heavy, 4, new(0.08f, 0.18f, 0.42f)));
            var hud = table.Add<PlayerHud>();
            hud.Init();
            hud.AddPlayer(crown.Transform, mark.Transform);
            hud.ShowHub(crown.Transform, true);
        }

        void Blast()
        {
            // The parts have to be under physics before the force is added. The animation takes
            // over again after 2.5 seconds, with the timer bound to the ragdoll.
            ragdoll.UseRagdoll(true);
            ragdoll.AddExplosionForce(new(0.3f, 0, -0.5f), 6, 7, 1);
            CameraShake.Instance.Shake(stage.Camera);
            Motion.After(2.5f, () => ragdoll.UseRagdoll(false)).Bind(ragdoll);
        }
    }

    static SceneObject Open(Stage stage)
    {
        stage.Canvas.Object.SetActive(false);
        (stage.Camera.IsOrthographic, stage.Camera.FieldOfView) = (false, 30);
        stage.Camera.Transform.Position = new(0, 21, -14);
        stage.Camera.Transform.LookAt(new(0, 0, 0.4f));
        stage.Camera.Object.Add<WorldTouches>();
        var table = new SceneObject("table");
        table.AddChild("light").Add<Light>().Transform.LookAt(new(0.5f, -1, 0.6f));
        // The ground is 1 thick and centred at -0.5, so its surface lies at height 0, from which
        // the scenes measure.
        var top = AddSolid(table, Solids.Box(60, 1, 60), Color.Hex("#7CC0F2"), new(0, -0.5f, 0));
        top.Add<BoxCollider>(c => c._size = new(60, 1, 60));
        return table;
    }

    static SceneObject AddSolid(SceneObject parent, Shape shape, Color color, Vector3 place)
    {
        var item = parent.AddChild("solid", new Transform { _position = place });
        item.Add<MeshRenderer>(r => (r._mesh, r._materials) = (shape.ToMesh("solid"), [new("plastic", color)]));
        return item;
    }

    /// <summary>Only what is pressed itself comes along.</summary>
    sealed class Grip : Component, IPressable
    {
        public void OnPress(Pointer pointer)
        {
            var target = Get<DragTarget>()!;
            // The press has already happened when the target is enabled, so the drag is begun by
            // hand. This needs a DragTarget on the same object.
            target.Enabled = true;
            target.CodeBegin();
        }

        public void OnRelease(Pointer pointer) => Get<DragTarget>()!.Enabled = false;
    }

    sealed class Tap : Component, IClickable
    {
        public Action? Tapped { get; set; }

        public void OnClick(Pointer pointer) => Tapped?.Invoke();
    }
}
