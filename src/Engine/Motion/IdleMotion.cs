namespace Engine;

/// <summary>Only takes its time.</summary>
sealed class IdleMotion(float seconds) : Motion(null, seconds);
