namespace Toolbox;

/// <summary>One stage of an upgrade. Each upgrade adds the values that it changes.</summary>
public abstract record BaseUpgradeStage
{
    public int Price { get; init; }
    public Currency.Type CurrencyType { get; init; }
    public Sprite? PreviewSprite { get; init; }
}
