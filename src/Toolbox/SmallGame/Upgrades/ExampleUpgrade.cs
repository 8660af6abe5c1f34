namespace Toolbox;

/// <summary>An upgrade that changes one number.</summary>
public sealed class ExampleUpgrade : Upgrade<ExampleUpgrade.Stage>
{
    public sealed record Stage : BaseUpgradeStage
    {
        public float Value { get; init; }
    }
}
