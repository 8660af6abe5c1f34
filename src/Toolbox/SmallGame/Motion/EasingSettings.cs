/*
 * Holds the named curves that KvrEase.Initialise registers; their order decides between equal
 * names.
 */
namespace Toolbox;

/// <summary>The designers' own curves.</summary>
public sealed class EasingSettings : Asset
{
    [Authored] internal CustomEasingFunction[] _customEasingFunctions = [];

    public IReadOnlyList<CustomEasingFunction> CustomEasingFunctions => _customEasingFunctions;
}
