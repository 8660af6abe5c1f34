using System.Globalization;

namespace Game;

/// <summary>What the author of a board wants to know or to put in order. Nothing here is called during play.</summary>
public sealed partial class LevelArea
{
    /// <summary>Numbers the layers in their order, from 1.</summary>
    internal void OnAreaLayersChanged()
    {
        for (var i = 0; i < _areaLayers.Count; i++)
            _areaLayers[i].LayerId = i + 1;
    }

    /// <summary>Holes with the boxes they need, and boxes with the holes they need. A board can be won when the two agree.</summary>
    internal string EdtAreaInfo()
    {
        var holes = CountAuthoredHoles();
        return string.Create(CultureInfo.InvariantCulture,
            $"\n 已配置孔位数：{holes}，所需的盒子数：{holes / (float)BoxInfo.ScrewsPerBox:F2}\n 已配置盒子数：{BoxCount}，所有盒子孔位数：{BoxCount * BoxInfo.ScrewsPerBox}\n");
    }

    /// <summary>How far the author's order of boxes is from the boxes of the level.</summary>
    internal string EdtCustomInfo()
    {
        var (left, wrong) = CompareCustomQueue();
        return string.Create(CultureInfo.InvariantCulture, $"\n 剩余未配置自定义盒子：{left.Count}\n 已配置错误的盒子数：{wrong}\n");
    }

    /// <summary>The colours that the author's order still lacks.</summary>
    internal List<EScrewType> PopCustomBoxOptions() => [.. CompareCustomQueue().Left.Distinct()];

    /// <summary>Blocks that lie on no screw, and so would vanish at the start.</summary>
    internal IEnumerable<Block> EdtNoCrossBlocks => _areaBlocks.Where(static block => block._holes.Count == 0);

    /// <summary>Paints the plates as a level might.</summary>
    internal void EdtLayerMaterials()
    {
        DealLayerMaterials();
        foreach (var layer in _areaLayers)
            foreach (var plate in layer.Object.GetAllInChildren<Pian>(includeInactive: true))
                plate.PainRenderer?.Material = GetLayerMaterial(layer.LayerId) ?? plate.PainRenderer.Material;
    }

    /// <summary>The first becomes block_001.</summary>
    internal void EdtRenameBlocks()
    {
        var number = 0;
        foreach (var child in Object.Find("blocks")?.Transform.Children ?? [])
            child.Object.Name = string.Create(CultureInfo.InvariantCulture, $"block_{++number:000}");
    }

    (List<EScrewType> Left, int Wrong) CompareCustomQueue()
    {
        var left = GetAllBoxScrewTypes();
        return (left, _customBoxQueue.Count(color => !left.Remove(color)));
    }
}
