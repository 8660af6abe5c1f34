/*
 * Puts a furnished room on a layer of its own, drawn by its own camera over a background picture.
 */
using Content.Rooms;

namespace Gallery;

/// <summary>Rooms with all their furniture.</summary>
static class RoomsPage
{
    const int Layer = 1;

    public static Action<Stage> With(Func<RoomPlan> plan) => stage =>
    {
        // The stage's camera draws no layer here and comes early by its depth. The room's camera
        // clears depth alone, so what is already painted stays behind the room.
        stage.Camera.Mask = 0;
        stage.Camera.Depth = -2;
        var background = stage.Root.AddChild("background", RectTransform.Filling()).Add<Image>(i => i._sprite = stage.Sprite("background-level"));
        background.Object.Add<AspectFitter>(f => (f._fit, f._aspect) = (AspectFit.CoversParent, background.SpriteSize.X / background.SpriteSize.Y));
        var root = new SceneObject("rooms");
        new Template("room", plan().Make()).Copy(root.Transform);
        var camera = root.AddChild("camera").Add<Camera>(c => (c._fieldOfView, c._mask, c._clear, c._far, c._leastAspect) = (32, 1 << Layer, CameraClear.Depth, 1000, 0.56f));
        var away = Vector3.Transform(-Vector3.UnitZ, Angles.FromEuler(29, 45, 0));
        // The camera stands 41 units from a point 1.6 above the floor's origin and looks back at
        // that same point.
        camera.Transform.Position = new Vector3(0, 1.6f, 0) + away * 41;
        camera.Transform.LookAt(new(0, 1.6f, 0));
        root.AddChild("light").Add<Light>(light => (light._turnsWithCamera, light._color, light._strength) = (true, new(1, 0.97f, 0.9f), 1.08f)).Transform.LookAt(new(0.16f, -0.72f, 0.8f));
        // Comes last, when the room, camera and light all hang under the root.
        root.SetLayers(Layer);
    };
}
