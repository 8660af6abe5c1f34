namespace Kit;

/// <summary>Says how many points a bundle gives for the offer's progress bar.</summary>
public sealed class BarPointBadgeView : Component
{
    [Authored] internal Text[] _texts = [];
    [Authored] internal string _symbol = "+";

    public void Init(int points) => _texts.Write($"{_symbol}{points}");
}
