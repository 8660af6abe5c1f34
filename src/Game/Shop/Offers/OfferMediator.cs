using Runtime;

namespace Game;

/// <summary>Shows an offer until the player has bought or refused it. Whoever opened it goes on then.</summary>
public abstract class OfferMediator<TView> : GameMediator<TView> where TView : OfferView, new()
{
    /// <summary>One that stands open already isn't opened again; all who asked are called back when it closes.</summary>
    /// <param name="data">For the view of a new window.</param>
    protected static void Open(UIInfo offer, Action? callback, object? data = null)
    {
        if (!offer.IsOpen)
            UIManager.Instance.ShowUI(offer, data: data);
        if (offer.UIObj?.Get<TView>() is { } view)
            view.Closed += callback;
        else
            callback?.Invoke();
    }

    protected override void BindUIEvent()
    {
        foreach (var refusal in View._refusals)
            refusal.Clicked.Add(Close);
    }

    protected override void WinClose() => App.Current.Journal.Tell(View.Closed, static closed => closed());
}
