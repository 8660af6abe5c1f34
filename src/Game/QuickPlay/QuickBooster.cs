using System.Globalization;

namespace Game;

/// <summary>A button for a booster, with the number that the player has; a plus when there is none.</summary>
public sealed class QuickBooster
{
    public EPropType Type;
    public Button? Button;
    public Text? Count;

    internal void Show(int count)
    {
        if (Count != null)
            Count.Value = count > 0 ? count.ToString(CultureInfo.InvariantCulture) : "+";
    }
}
