namespace Toolbox;

/// <summary>Where the next loop goes. The values are stored in templates.</summary>
public enum LoopType
{
    Repeat = 0,

    /// <summary>Back the way it came.</summary>
    Yoyo = 1,

    /// <summary>On from where it is, by the same way again.</summary>
    Increment = 2,
}
