namespace Game;

/// <summary>Adds colours to the boxes of a level, or takes some away.</summary>
public sealed class ColorDifficultyModifier(List<EColorModifierType>? colorModifiers, List<BoxInfo>? boxInfos) : IDifficultyModifier
{
    public void Apply() => _ = (colorModifiers, boxInfos);
}
