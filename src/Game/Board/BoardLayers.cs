namespace Game;

/// <summary>The layers by which searches and collisions tell the board's pieces apart.</summary>
static class BoardLayers
{
    public const string Plate = "Pian";
    public const string Drop = "Drop";

    [StartHook]
    internal static void Name()
    {
        Layers.All[13] = Plate;
        Layers.All[14] = Drop;
    }

    /// <summary>
    /// A swinging plate knocks against its neighbours and nothing else; a falling piece never comes to rest on the board.
    /// </summary>
    public static void SetTouching(int dropLayer)
    {
        var plate = Layers.Find(Plate);
        for (var layer = 0; layer < 32; layer++)
        {
            Physics.SetTouching(plate, layer, layer == plate);
            Physics.SetTouching(dropLayer, layer, false);
        }
    }
}
