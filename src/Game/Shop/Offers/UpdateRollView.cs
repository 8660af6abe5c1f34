using Toolbox;

namespace Game;

public sealed class UpdateRollView : OfferView
{
    /// <summary>What the player has, and what it's worth.</summary>
    [Authored] internal Text _tickets = null!;
    [Authored] internal Text _coins = null!;

    [Authored] internal Button _take = null!;
    [Authored] internal UICurrencyCollect _flight = null!;
}
