namespace Toolbox;

/// <summary>How the texture lies along a <see cref="ZynPathWrapper"/>.</summary>
public enum PathUvs
{
    /// <summary>Once over the whole way.</summary>
    ByIndex,

    /// <summary>By the length walked along each edge, so that it is nowhere stretched.</summary>
    ByLength,

    /// <summary>Anew for each piece, its lines going on from one side to the next in bends.</summary>
    Aligned,
}
