namespace Game;

/// <summary>The screw in each hole of the board, by the hole's number.</summary>
public sealed class SceneHolePlayData
{
    public EScrewType[] screwTypeArray = [];
}
