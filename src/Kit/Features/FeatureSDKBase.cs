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

    /// <summary>Windows that came while <see cref="QuorvinVireo.HoldsWindows"/> have a place now.</summary>
    public virtual void ShowHeldWindows() { }

    /// <summary>On, unless the remote settings say otherwise.</summary>
    public bool IsFeatureEnabledInConfig(bool isLocal = false) =>
        VireoUtil.LoadAndDeserialize(isLocal, FeatureType.ToToggleKey(), FeatureType.ToLocalPath(), fallback: true);

    /// <summary>Starts the feature and reports how that went. It never fails.</summary>
    public async Task Initialize(bool local)
    {
        if (!IsFeatureEnabledInConfig())
        {
            VireoLogger.Log($"'{FeatureType}' feature is disabled in the config");
            IsInitialized = false;
            VireoAnalytics.SendFeatureInitialized(FeatureType, success: false, 0, "disabled_in_config");
            return;
        }
        var clock = App.Current.Options.TimeProvider;
        var start = clock.GetTimestamp();
        var reason = "";
        try
        {
            IsInitialized = await OnInitialize(local);
            if (!IsInitialized)
                reason = "init_returned_false";
        }
        catch (Exception exception)
        {
            IsInitialized = false;
            reason = exception.GetType().Name;
            VireoLogger.LogException(exception, $"'{FeatureType}' feature could not start");
        }
        VireoAnalytics.SendFeatureInitialized(FeatureType, IsInitialized, (long)clock.GetElapsedTime(start).TotalMilliseconds, reason);
    }
}
