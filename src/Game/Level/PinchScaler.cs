/*
 * Carries one switch as a scene component, off until other code sets it.
 */
namespace Game;

/// <summary>Zooms the board.</summary>
public sealed class PinchScaler : Component
{
    public bool IsScaleable { get; set; }

    public void ResetPinch(Vector2 unitsPerPixel) { }
    public void SetFovClamp(float min, float max) { }
}
