namespace Game;

/// <summary>A popup's wish for the dark sheet behind it.</summary>
/// <param name="Source">The popup's id; several may have the same name.</param>
public sealed record PopupOverlayContext(int Source, float FadeInDuration, float FadeOutDuration);
