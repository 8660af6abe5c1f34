using System.Globalization;
using Runtime;

namespace Game;

/// <summary>A collection: for sale, or open to be played, or played to its end.</summary>
public sealed class CollectionItem : GameView
{
    [Authored] internal Image _img_icon = null!;
    [Authored] internal Text _lbl_name = null!;

    /// <summary>How many levels come with it.</summary>
    [Authored] internal Text _lbl_levels = null!;
    [Authored] internal Button _btn_open = null!;
    [Authored] internal SceneObject _completed = null!;

    /// <summary>What it costs, in money or in videos.</summary>
    [Authored] internal SceneObject _sale = null!;
    [Authored] internal StoreProduct _btn_money = null!;
    [Authored] internal IAPRVButton _btn_rv = null!;
    [Authored] internal Image _pb_rv = null!;
    [Authored] internal Text _lbl_rv = null!;

    /// <param name="enter">The player wants to play its levels.</param>
    /// <param name="bought">It was bought.</param>
    /// <param name="watched">A video was watched for it.</param>
    public void Show(RuntimeActivity collection, Action enter, Action bought, Action watched)
    {
        Object.SetActive(true);
        UIUtility.LoadSpriteFromAtlas(_img_icon, collection.Config.GpIcon, "Customer", "collections");
        _lbl_name.Value = collection.Config.GpName;
        _lbl_levels.Value = string.Create(CultureInfo.InvariantCulture, $"{collection.GetAreaCount()} levels");
        var isCompleted = collection.IsWon;
        _completed.SetActive(isCompleted);
        _btn_open.Object.SetActive(!isCompleted && collection.IsOpened);
        _btn_open.Clicked.RemoveAll();
        _btn_open.Clicked.Add(enter);
        _sale.SetActive(!isCompleted && !collection.IsOpened);
        if (_sale.IsActiveSelf)
            ShowPrices(collection, bought, watched);
    }

    void ShowPrices(RuntimeActivity collection, Action bought, Action watched)
    {
        _btn_money.product_id = CollectionProducts.Of(collection.Config.Gp);
        _btn_money.Show(GameIAPMgr.Instance.GetProduct(_btn_money.product_id), _ => bought(), isReportViewed: true, isReportPurchased: true);
        var (seen, needed) = (collection.GetRVCount(), collection.GetRVMax());
        _pb_rv.FillAmount = seen / (float)needed;
        _lbl_rv.Value = string.Create(CultureInfo.InvariantCulture, $"{seen}/{needed}");
        _btn_rv.RemoveAllListeners();
        _btn_rv.AddListener(watched);
    }
}
