namespace Game;

/// <summary>One change to the boxes of a level, made once.</summary>
public interface IDifficultyModifier
{
    void Apply();
}
