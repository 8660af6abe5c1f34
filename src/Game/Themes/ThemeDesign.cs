namespace Game;

/// <summary>A widget that exists in several designs, each made for a theme.</summary>
public abstract class ThemeDesign : Component
{
    [Authored] internal EThemeGroup _group;

    /// <summary>The last design for the activity's theme; without one, the last that suits any theme.</summary>
    public static TDesign? Find<TDesign>(IReadOnlyList<TDesign> designs, RuntimeActivity? activity) where TDesign : ThemeDesign =>
        designs.LastOrDefault(design => activity != null && design._group == (EThemeGroup)activity.Config.Gp)
        ?? designs.LastOrDefault(design => design._group == EThemeGroup.kNone);

    /// <summary>Shows the design that fits and hides the others. Null when there is none, or the activity isn't valid.</summary>
    /// <param name="funcValid">Accepts every activity when it's missing.</param>
    internal static TDesign? Choose<TDesign>(IReadOnlyList<TDesign> designs, RuntimeActivity? activity, Predicate<RuntimeActivity?>? funcValid) where TDesign : ThemeDesign
    {
        var chosen = funcValid?.Invoke(activity) == false ? null : Find(designs, activity);
        foreach (var design in designs)
            design.Object.SetActive(design == chosen);
        return chosen;
    }
}
