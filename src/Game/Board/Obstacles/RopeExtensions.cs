namespace Game;

static class RopeExtensions
{
    /// <summary>Lets the rope go on all sides. From now on it's only looked at, so it may be cheap.</summary>
    public static void LetFall(this Rope rope)
    {
        foreach (var pin in rope.Pins)
            pin.IsEnabled = false;
        rope.Collides = false;
        rope.Substeps = 2;
    }
}
