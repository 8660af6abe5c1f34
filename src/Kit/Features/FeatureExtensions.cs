namespace Kit;

/// <summary>The names of the switch that turns a feature off.</summary>
public static class FeatureExtensions
{
    public static string ToToggleKey(this EFeature feature) => $"qvo{feature}Enabled";

    public static string ToLocalPath(this EFeature feature) => $"LocalConfig/{feature}Enabled";
}
