namespace Kit;

/// <summary>The named colours that the game packs for the kit.</summary>
public sealed class VireoColorsData : Asset
{
    [Authored] internal List<VireoColor> _colors = [];

    public IReadOnlyList<VireoColor> Colors => _colors;
}
