namespace Kit;

/// <summary>When the claims of its bundles make an offer claimed.</summary>
public enum EClaimedType
{
    All,
    Any,

    /// <summary>Bundles that are used up leave, and those behind them move up.</summary>
    Never,
}
