namespace Engine;

/// <summary>Calls the methods of this name on the components beside the animator when the clip passes this time.</summary>
readonly record struct ClipEvent(float Time, string Method, object? Argument);
