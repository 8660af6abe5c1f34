namespace Kit;

/// <summary>
/// A feature on the kit: offers, shop, pass. It registers itself with <see cref="QuorvinVireo.RegisterFeature"/> in a
/// start hook and is started with the kit. One that fails stays registered, and stops nobody else.
/// </summary>
public abstract class FeatureSDKBase
{
    public bool IsInitialized { get; private set; }

    public abstract EFeature FeatureType { get; }

    /// <summary>The lowest starts first.</summary>
    public abstract int InitializationOrder { get; }

    /// <summary>Reads the settings and builds the events; false when there is nothing to run.</summary>
    /// <param name="local">Whether the settings are those packed with the program.</param>
    protected abstract Task<bool> OnInitialize(bool local);

    /// <summary>Told whether or not the feature has started.</summary>
    public abstract void OnLevelChanged(int level);

    /// <summary>The game is on the screen. Told whether or not the feature has started.</summary>
    public abstract void SetGameAsReady();
}
