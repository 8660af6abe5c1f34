namespace Game;

/// <summary>
/// A board's plates and blocks in short: instead of a tree of objects for each, templates and materials by number
/// and the places where the board puts copies.
/// </summary>
public sealed class AreaWrapper
{
    public List<SceneObject> prefabs = [];
    public List<Material> materials = [];
    public List<BlockWrapper> blockWrappers = [];
    public List<LayerWrapper> layerWrappers = [];

    /// <summary>Looks the templates and materials up by their numbers.</summary>
    public void Init()
    {
        foreach (var block in blockWrappers)
            (block.Prefab, block.Mat) = (prefabs[block.pi], MaterialAt(block.mi));
        foreach (var layer in layerWrappers)
            foreach (var plate in layer.pws)
                (plate.Prefab, plate.Mat) = (prefabs[plate.pi], MaterialAt(plate.mi));
    }

    /// <summary>The number of a template, which joins the list at its first use.</summary>
    public int AddPrefab(SceneObject template) => IndexIn(prefabs, template);

    public int AddMaterial(Material material) => IndexIn(materials, material);

    Material? MaterialAt(int index) => index < materials.Count ? materials[index] : null;

    static int IndexIn<T>(List<T> list, T item)
    {
        var index = list.IndexOf(item);
        if (index >= 0)
            return index;
        list.Add(item);
        return list.Count - 1;
    }
}
