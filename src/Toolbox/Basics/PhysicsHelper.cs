namespace Toolbox;

/// <summary>The layers and tags by which worlds built with these parts tell things apart.</summary>
public static class PhysicsHelper
{
    public const string TAG_PLAYER = "Player";
    public const string TAG_NURSE = "Nurse";
    public const string TAG_VISITOR = "Visitor";

    /// <summary>-1 where the game has no such layer.</summary>
    public static int LAYER_LAND => Layers.Find("Land");
    public static int LAYER_DEFAULT => Layers.Find("Default");
}
