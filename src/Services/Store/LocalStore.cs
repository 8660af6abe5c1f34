/*
 * Sells products without money and keeps books of what is owned and what is paid but not yet
 * delivered. Buy has Charge check the product and get an answer, and Book writes a purchase down
 * before PurchaseFinished tells the listeners to deliver. Only when they have done so and the
 * preferences are stored does Close strike it from the paid ones. What is still there at the next
 * start is offered as Undelivered, until ConfirmDelivery closes it. Open keeps trying in the
 * background until the store is ready.
 */
namespace Services;

/// <summary>
/// A store in which the player confirms, cancels or fails each purchase, and no money moves. Its books lie with the
/// online services, written before anything is delivered, so that no purchase is lost with a crash.
/// </summary>
public sealed class LocalStore : LocalService, IStore
{
    const string Books = "store.json";

    /// <summary>
    /// Follows the books on the disk: Book replaces it only after the new state was written.
    /// </summary>
    Account _account = new();
    /// <summary>
    /// The paid purchases found when the books were read. Those of this run are kept in
    /// _account.Paid alone, so nobody delivers them a second time from here.
    /// </summary>
    List<PaidPurchase> _undelivered = [];
    bool _hasBooks;
    bool _isBuying;

    /// <summary>
    /// Reads the books at once, so that Undelivered can be filled before the store is ready. A
    /// failure is no obstacle: Open reads them again.
    /// </summary>
    public LocalStore()
    {
        try
        {
            ReadBooks();
        }
        catch (ServiceException exception)
        {
            Journal.Warn($"The books of the store can't be read yet: {exception.Message}");
        }
        Open().Forget();
    }

    public static LocalStore Current => App.Current.State<LocalStore>();

    public event Action? BecameReady;
    public event Action<PurchaseResult>? PurchaseFinished;
    public event Action<bool>? RestoreFinished;

    public bool IsReady { get; private set; }

    /// <summary>How purchases end at once, for tests; by default the player is asked.</summary>
    public PurchaseFailure? Answer { get; set; }

    public IReadOnlyList<StoreItem> Items { get; set; } = [];

    /// <summary>
    /// Empty until the store is ready, even if the books have been read already.
    /// </summary>
    public IReadOnlyCollection<string> OwnedIds => IsReady ? _account.Owned : [];

    public bool IsNoAdsOwned => Items.Any(item => item.IsNoAds && OwnedIds.Contains(item.Id));

    public IReadOnlyList<PaidPurchase> Undelivered => _undelivered;

    public StoreItem? Find(string? productId) => Items.FirstOrDefault(item => item.Id == productId);

    public void ConfirmDelivery(PaidPurchase purchase)
    {
        // Goes from the list whatever becomes of Close, so it isn't offered twice in this run. If
        // the preferences can't be stored, it stays in the books and comes back at the next start.
        _undelivered.Remove(purchase);
        Close(purchase);
    }

    public async Task<PurchaseResult> Buy(string productId, PurchaseDetails? details = null)
    {
        var purchase = new PaidPurchase(productId, details);
        var result = new PurchaseResult(productId, await Charge(purchase)) { Purchase = purchase };
        // The details are recorded without their Order; the purchase itself keeps it.
        Publisher.Analytics.RecordCustomEvent("store_purchase", new Dictionary<string, object?>
        {
            ["product_id"] = productId,
            ["result"] = result.IsPurchased ? "purchased" : result.Failure.ToString(),
            ["details"] = details == null ? null : details with { Order = null },
        });
        // False when a listener failed. Then the purchase isn't closed but stays among the paid
        // ones, so that the next start offers it again.
        var isHeard = App.Current.Journal.Tell(PurchaseFinished, listener => listener(result));
        if (result.IsPurchased && isHeard)
            CloseSoon(purchase).Forget();
        else if (_account.Paid.Contains(purchase))
            Journal.Error($"{productId} may not have been delivered; the next start tries again.");
        return result;
    }

    public Task<PurchaseResult> BuyNoAds(PurchaseDetails? details = null) =>
        Buy(Items.FirstOrDefault(item => item.IsNoAds)?.Id ?? "", details);

    public void RestorePurchases() => Restore().Forget();

    void ReadBooks()
    {
        _account = OnlineFolder.Read<Account>(Books) ?? new();
        _undelivered = [.. _account.Paid];
        _hasBooks = true;
    }

    /// <summary>
    /// Tries every ten seconds until the service answers and the books are read. Items that were
    /// set beforehand stay; the price list is read only when there are none.
    /// </summary>
    async Task Open()
    {
        while (!IsReady)
        {
            try
            {
                await Reach();
                if (!_hasBooks)
                    ReadBooks();
            }
            catch (ServiceException exception)
            {
                Journal.Warn($"The store can't be reached: {exception.Message}");
                await Frames.RealSeconds(10f);
                continue;
            }
            if (Items.Count == 0)
                Items = PriceList.Read();
            // Set before the listeners are told, because they may ask for items and owned products
            // at once.
            IsReady = true;
            App.Current.Journal.Tell(BecameReady, static listener => listener());
        }
    }

    /// <summary>
    /// Gives None when the purchase is paid and booked, otherwise the reason why not. Readiness
    /// comes first, since before it neither items nor owned products can be relied on.
    /// </summary>
    async Task<PurchaseFailure> Charge(PaidPurchase purchase)
    {
        if (!IsReady)
            return PurchaseFailure.PurchasingUnavailable;
        if (Find(purchase.ProductId) is not { } item)
            return PurchaseFailure.ProductDoesNotExist;
        // Only lasting products are refused when owned already; others can be bought again and
        // again.
        if (item.Kind == ProductKind.Lasting && OwnedIds.Contains(item.Id))
            return PurchaseFailure.DuplicateTransaction;
        // One purchase at a time. This stands before the try, so that a refused second purchase
        // doesn't reset the flag of the one still running.
        if (_isBuying)
            return PurchaseFailure.ExistingPurchasePending;
        _isBuying = true;
        try
        {
            // Without a preset answer the sheet asks the player and gets Pay to carry out the
            // choice. A preset one skips both the sheet and Reach.
            if (Answer is not { } answer)
                return await StoreSheet.Ask(item, Pay);
            if (answer == PurchaseFailure.None)
                Book(purchase, item);
            return answer;
        }
        catch (ServiceException exception)
        {
            Journal.Error($"{item.Id} can't be sold: {exception.Message}");
            return PurchaseFailure.PurchasingUnavailable;
        }
        finally
        {
            _isBuying = false;
        }

        // Reach comes before Book, so that nothing is written down when the service can't be
        // reached.
        async Task Pay(PurchaseFailure answer)
        {
            await Reach();
            if (answer == PurchaseFailure.None)
                Book(purchase, item);
        }
    }

    // From then on the purchase is safe, whenever the program ends.
    void Book(PaidPurchase purchase, StoreItem item)
    {
        // What is bought would be lost with all else that waits for room on the disk.
        if (Preferences.Current.Delay is { } delay)
            throw new ServiceException(delay);
        var isOwned = item.Kind == ProductKind.Lasting;
        // A new account is made instead of changing the old one, so that a failed write leaves
        // memory and disk alike. With "a" owned, buying a lasting "b" gives Owned a and b, and b
        // joins Paid; a product of another kind joins only Paid.
        var booked = new Account { Owned = isOwned ? [.. _account.Owned, item.Id] : _account.Owned, Paid = [.. _account.Paid, purchase] };
        OnlineFolder.Write(Books, booked);
        _account = booked;
    }

    // Whoever was told has delivered by now, and what they wrote down lasts.
    async Task CloseSoon(PaidPurchase purchase)
    {
        await Frames.Skip(2);
        Close(purchase);
    }

    /// <summary>
    /// The order matters: the delivered goods are stored first, and only then is the purchase
    /// struck out. If the program ends in between, the purchase is offered again rather than lost.
    /// </summary>
    void Close(PaidPurchase purchase)
    {
        // Goods that the player wouldn't find again, even after a power cut, are delivered at the next start.
        if (!_account.Paid.Contains(purchase) || !Preferences.Current.Flush())
            return;
        // If the write below fails, the disk still names the purchase until the books are next
        // written, and a restart before that offers it once more.
        _account.Paid.Remove(purchase);
        try
        {
            OnlineFolder.Write(Books, _account);
        }
        catch (ServiceException exception)
        {
            Journal.Error($"The books of the store can't be written: {exception.Message}");
        }
    }

    /// <summary>
    /// Doesn't read the books again, but reports whether the service answers and the store is
    /// ready. The listeners are told after a failure too, so that nobody waits in vain.
    /// </summary>
    async Task Restore()
    {
        var isRestored = false;
        try
        {
            await Reach();
            isRestored = IsReady;
        }
        catch (ServiceException exception)
        {
            Journal.Warn($"The purchases can't be restored: {exception.Message}");
        }
        App.Current.Journal.Tell(RestoreFinished, listener => listener(isRestored));
    }

    /// <summary>
    /// The content of the books as it is written and read. A player without books starts with two
    /// empty lists.
    /// </summary>
    sealed record Account
    {
        /// <summary>
        /// Ids of lasting products. Nothing in this class takes one out again.
        /// </summary>
        public List<string> Owned { get; init; } = [];

        /// <summary>Paid and not yet known to be delivered.</summary>
        public List<PaidPurchase> Paid { get; init; } = [];
    }
}
