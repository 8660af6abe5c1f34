namespace Runtime;

/// <summary>What gameplay asks about the first finger, or the mouse.</summary>
public static class GameInputManager
{
    static Input Input => Input.Current;

    public static bool IsTouchBegin() => Input.WasPressed();
    public static bool IsTouchEnd() => Input.WasReleased();

    /// <summary>Held down, moving or not.</summary>
    public static bool IsTouchMoveing() => Input.IsDown();

    /// <summary>By how many pixels it moved in this frame.</summary>
    public static float GetAxisX() => Input.Delta.X;
    public static float GetAxisY() => Input.Delta.Y;

    /// <summary>Moved in this frame, held down or not.</summary>
    public static bool IsTouchMoved() => Input.Delta != Vector2.Zero;

    /// <summary>Let go, with no other finger on the screen.</summary>
    public static bool IsClickTouch() => Input.WasReleased() && Input.Touches.Count == 1;

    public static bool IsTouchedUI() => TouchDispatcher.Current.IsOverInterface;

    /// <summary>In pixels from the lower left corner.</summary>
    public static Vector3 TouchPostion() => new(Input.Position, 0f);
}
