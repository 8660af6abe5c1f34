namespace Engine;

/// <summary>A finger on the screen, or the mouse with its button held. Places are in pixels from the lower left corner.</summary>
public readonly record struct Touch(int Id, Vector2 Position, Vector2 Delta, TouchPhase Phase)
{
    /// <summary>The mouse as a touch.</summary>
    public const int Mouse = 0;

    /// <summary>The second finger that a held key adds to the mouse.</summary>
    public const int Mirror = 1000;

    /// <summary>The first of the two fingers that the wheel moves.</summary>
    public const int Wheel = 1001;

    /// <summary>Whether it only stands for a finger of a pinch, and presses nothing.</summary>
    public bool IsPretended => Id >= Mirror;

    public bool IsDown => Phase != TouchPhase.Ended;
}
