namespace Game;

/// <summary>Zooms the board.</summary>
public sealed class PinchScaler : Component;
