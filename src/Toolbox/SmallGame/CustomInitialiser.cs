namespace Toolbox;

/// <summary>For a scene that is the game itself.</summary>
public sealed class CustomInitialiser : Initialiser
{
    protected override bool ShouldLoadGameScene => false;
}
