using Runtime;

namespace Game;

/// <summary>Shows an offer until the player has bought or refused it.</summary>
public abstract class OfferMediator<TView> : GameMediator<TView> where TView : OfferView, new()
{
    protected override void BindUIEvent()
    {
        foreach (var refusal in View._refusals)
            refusal.Clicked.Add(Close);
    }
}
