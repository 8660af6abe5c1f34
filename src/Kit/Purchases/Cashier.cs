using Services;

namespace Kit;

/// <summary>
/// Takes a price and hands the goods over, once, in one stored step, whatever the price is. Money that a crash cut off
/// from its goods finds them at the next start.
/// </summary>
public sealed class Cashier
{
    const string DeliveredPrefix = "Vireo.Delivered.";

    readonly Dictionary<string, Action<string>> _sellers = [];

    /// <summary>Purchases of this run that the store has told of, and whether the goods were handed over.</summary>
    readonly Dictionary<PurchaseDetails, bool> _told = new(ReferenceEqualityComparer.Instance);

    /// <summary>Goods came to the player that an earlier run still owed. What listeners add to them is stored in the same step.</summary>
    public event Action<PaidPurchase>? HandedOverLate;

    /// <summary>Whether a feature of the kit sold it, and hands it over.</summary>
    public static bool HasSold(PaidPurchase purchase) => purchase.Details?.Order != null;

    /// <summary>Says how a feature hands over what it sells. It gets the name of the goods, and no more after a crash.</summary>
    public void AddSeller(string seller, Action<string> handOver) => _sellers[seller] = handOver;

    /// <param name="onSuccess">Comes when the player has the goods.</param>
    /// <param name="onFailure">Takes the reason.</param>
    public void Buy(
        string seller, string goods, IPurchaseAction payment, string amount, Action onSuccess, Action<string> onFailure, PurchaseDetails? details = null)
    {
        // Nobody pays for what can't be handed over.
        if (!_sellers.ContainsKey(seller))
        {
            onFailure("no_seller");
            return;
        }
        var named = (details ?? new()) with { Order = new(seller, goods) };
        payment.Spend(amount, Finish, onFailure, named);

        void Finish()
        {
            // Only for money the store has seen to the goods already.
            if (!_told.Remove(named, out var isHandedOver))
            {
                Preferences.Current.Together(() => _sellers[seller](goods));
                isHandedOver = true;
            }
            if (isHandedOver)
                onSuccess();
            else
                onFailure("delivery_failed");
        }
    }

    /// <summary>Begins to follow the store, when all features have said what they sell.</summary>
    internal void Open()
    {
        Publisher.Store.PurchaseFinished += result =>
        {
            if (result is not { IsPurchased: true, Purchase: { Details: { Order: not null } details } purchase })
                return;
            // Where this fails the store hears of it, and goes on owing the goods.
            _told[details] = false;
            HandOver(purchase);
            _told[details] = true;
        };
        Publisher.Store.BecameReady += HandOverWhatIsOwed;
        HandOverWhatIsOwed();
    }

    void HandOverWhatIsOwed()
    {
        foreach (var purchase in Publisher.Store.Undelivered.Where(IsOurs).ToArray())
            App.Current.Journal.Guard(() =>
            {
                Preferences.Current.Together(() =>
                {
                    if (HandOver(purchase))
                        App.Current.Journal.Tell(HandedOverLate, listener => listener(purchase));
                });
                Publisher.Store.ConfirmDelivery(purchase);
            });
    }

    bool IsOurs(PaidPurchase purchase) => purchase.Details?.Order is { } order && _sellers.ContainsKey(order.Seller);

    /// <returns>Whether the player has the goods only now.</returns>
    bool HandOver(PaidPurchase purchase)
    {
        var (mark, order) = (DeliveredPrefix + purchase.Id, purchase.Details!.Order!);
        if (Preferences.Current.Has(mark))
            return false;
        Preferences.Current.Together(() =>
        {
            Preferences.Current.SetInt(mark, 1);
            _sellers[order.Seller](order.Goods);
        });
        return true;
    }
}
