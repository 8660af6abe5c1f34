namespace Toolbox;

/// <summary>What can be upgraded. The names are stored.</summary>
public enum UpgradeType
{
    None = -1,
    PlayerMovementSpeed = 0,
    PlayerStrength = 1,
    PlayerPickUpTime = 2,
    NurseSpeed = 3,
}
