namespace Toolbox;

/// <summary>An axis of the world.</summary>
public enum EAxis { kNone, kX, kY, kZ }
