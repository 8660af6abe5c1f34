namespace Tests;

/// <summary>The ground, seen from above by a camera that shows ten units each way, and a mouse over it.</summary>
sealed class TableTop : IDisposable
{
    public TableTop()
    {
        App = TestApp.New();
        App.State<Picture>().ScreenSize = new(1000, 1000);
        Camera = new SceneObject("eye", new Transform { _position = new(0, 10, 0), _rotation = Angles.FromEuler(90, 0, 0) })
            .Add<Camera>(c => c._isOrthographic = true);
    }

    public App App { get; }
    public Camera Camera { get; }

    /// <summary>The pixel below which a place of the ground lies.</summary>
    public Vector3 Pixel(float x, float z) => Camera.WorldToScreen(new(x, 0, z)) with { Z = 0 };

    public void Press(float x, float z)
    {
        Move(x, z);
        Input.Current.Press();
        App.Step();
    }

    public void Move(float x, float z)
    {
        var pixel = Pixel(x, z);
        Input.Current.Move(new(pixel.X, pixel.Y));
        App.Step();
    }

    public void Release()
    {
        Input.Current.Release();
        App.Step();
    }

    public static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 2e-3f, $"{actual} instead of {expected}");

    public void Dispose() => App.Dispose();
}
