/*
 * Shows one of several products in a single place and hides the rest. Show looks up the choice by
 * the slot's key, first among those remembered for the run, then in the publisher's settings, and
 * leaves the product in Current, which StoreGroup reads. FetchDynamicPackConfig brings new
 * settings for one key and forgets its remembered choice.
 */
using Runtime;
using Services;

namespace Game;

/// <summary>A place in the store whose product the studio chooses by a number in its settings.</summary>
public sealed class DynamicStoreProduct : Component
{
    const string BeginnerPack = "store_beginner_pack";
    const string FetchedKey = "FetchDynamicPackConfig_Flag";
    const int Usual = 2;

    [Authored] internal List<StoreProduct> _products = [];
    [Authored] internal bool _isOnce;
    [Authored] internal string _keyName = "";

    public StoreProduct? Current { get; private set; }

    // A choice holds for the whole run.
    static Dictionary<string, int> Choices => App.Current.State<ChosenProducts>().ByKey;

    public void Show(Action<StoreProduct> onPurchased, string triggeredBy, bool isReportViewed)
    {
        // Cleared first, so that StoreGroup counts the slot as empty after an early return.
        Current = null;
        // Buying any one of the alternatives closes the whole slot, not just the product chosen
        // now.
        if (_isOnce && _products.Exists(static product => GameIAPMgr.Instance.IsProductPurchased(product.product_id)))
        {
            Object.SetActive(false);
            return;
        }
        Object.SetActive(true);
        Current = FindCurrentStoreProduct();
        foreach (var product in _products)
            product.Object.SetActive(product == Current);
        if (Current == null)
            return;
        Current.triggered_by = triggeredBy;
        Current.Show(GameIAPMgr.Instance.GetProduct(Current.product_id), onPurchased, isReportViewed, isReportPurchased: true);
    }

    /// <summary>Asks, once for each player, which pack a beginner is offered after the first levels.</summary>
    public static async Task FetchDynamicPackConfig()
    {
        if (Preferences.Current.GetInt(FetchedKey) == 1)
            return;
        // Set before the wait, so that a second call meanwhile returns at once; a fetch that fails
        // isn't repeated either.
        Preferences.Current.SetInt(FetchedKey, 1);
        Log.Info($"FetchDynamicPackConfig success: {await Publisher.Config.Fetch(BeginnerPack)}");
        // Without this, a choice remembered before the fetch would hold for the rest of the run.
        Choices.Remove(BeginnerPack);
    }

    StoreProduct? FindCurrentStoreProduct()
    {
        if (!Choices.TryGetValue(_keyName, out var choice))
            Choices[_keyName] = choice = Publisher.Config.GetConfigValue(_keyName, Usual);
        // Choices count from 1, the list from 0: 3 gives index 2, while 0 or 7 falls back to 2, so
        // index 1. If the list has only one product, index 1 is missing and the last one is taken;
        // an empty list gives null.
        var index = (choice is 1 or 2 or 3 ? choice : Usual) - 1;
        return _products.ElementAtOrDefault(index) ?? _products.LastOrDefault();
    }

    sealed class ChosenProducts
    {
        public Dictionary<string, int> ByKey { get; } = [];
    }
}
