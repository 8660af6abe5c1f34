namespace Gallery;

/// <summary>Rooms with all their furniture.</summary>
static class RoomsPage
{
    const int Layer = 1;

    public static Action<Stage> With(Func<SceneObject> make) => stage =>
    {
        stage.Camera.Mask = 1;
        (stage.Camera.Clear, stage.Camera.Depth) = (CameraClear.Depth, 1);
        var root = new SceneObject("rooms");
        new Template("room", make()).Copy(root.Transform);
        var toy = root.AddChild("toy", new Transform { _position = new(-0.6f, 0.42f, -0.6f), _rotation = Angles.FromEuler(0, 45, 0) });
        var mesh = Content.Rooms.Figurines.Of(Content.Boards.Road.Boards.ElementAt(3), 3.4f).ToMesh("toy");
        Console.WriteLine(mesh.Triangles.Length / 3);
        toy.Add<MeshRenderer>(r => (r._mesh, r._materials) = (mesh, [new("plastic", Color.White)]));
        var camera = root.AddChild("camera").Add<Camera>(c => (c._fieldOfView, c._mask, c._background, c._far, c._leastAspect) = (32, 1 << Layer, Color.Hex("#FFE9D2"), 1000, 0.56f));
        var away = Vector3.Transform(-Vector3.UnitZ, Angles.FromEuler(29, 45, 0));
        camera.Transform.Position = new Vector3(0, 1.6f, 0) + away * 41;
        camera.Transform.LookAt(new(0, 1.6f, 0));
        root.AddChild("light").Add<Light>(light => light._turnsWithCamera = true).Transform.LookAt(new(0.4f, -0.75f, 0.85f));
        root.SetLayers(Layer);
    };
}
