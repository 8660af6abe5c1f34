namespace Game;

/// <summary>The events that testers can try, in the form in which the studio sends one.</summary>
public sealed class ChaseConfigSO : Asset
{
    public const string Address = "Chase/test_events";

    [Authored] internal string CandyChaseConfig = "";
    [Authored] internal string FlowerChaseConfig = "";
}
