namespace Game;

/// <summary>
/// The layers by which searches and collisions tell the board's pieces apart. The camera of the board sees these and no
/// others; everything else belongs to the interface.
/// </summary>
static class BoardLayers
{
    public const string Plate = "Pian";

    /// <summary>What is on the board beside its plates: screws, ropes, blocks.</summary>
    public const string Thing = "Board";

    public const string Drop = "Drop";

    [StartHook]
    internal static void Name()
    {
        Layers.All[12] = Thing;
        Layers.All[13] = Plate;
        Layers.All[14] = Drop;
    }

    /// <summary>All of them, for a camera.</summary>
    public static int Mask => Layers.Mask(Thing, Plate, Drop);

    /// <summary>Takes over what was authored without a layer.</summary>
    public static void TakeIn(SceneObject item)
    {
        if (item.Layer == 0)
            item.Layer = Layers.Find(Thing);
        foreach (var child in item.Transform.Children)
            TakeIn(child.Object);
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
