namespace Kit;

/// <summary>Which features run is a matter of the remote settings; this is what remains.</summary>
public sealed class QvoSettings : Asset
{
    /// <summary>Whether collected rewards fly.</summary>
    [Authored] internal bool useBuiltInCollectAnimation;
}
