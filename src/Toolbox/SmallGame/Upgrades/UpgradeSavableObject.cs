/*
 * Holds the level that BaseUpgrade changes directly, so Flush gathers nothing.
 */
namespace Toolbox;

public sealed class UpgradeSavableObject : ISaveObject
{
    public int UpgradeLevel { get; set; }

    public void Flush() { }
}
