namespace Engine;

/// <summary>The names of the 32 layers that cameras and the physics tell apart.</summary>
public sealed class Layers
{
    readonly string[] _names = new string[32];

    public static Layers All => App.Current.State<Layers>();

    public string this[int layer]
    {
        get => _names[layer] ?? "";
        set => _names[layer] = value;
    }

    /// <summary>The layer's number; -1 for an unknown name.</summary>
    public static int Find(string name) => Array.IndexOf(All._names, name);

    /// <summary>The bits of these layers; unknown names add none.</summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
            if (Find(name) is >= 0 and var layer)
                mask |= 1 << layer;
        return mask;
    }
}
