/*
 * Shows the collections four to a page and sells them singly, by the page or all at once. InitData
 * fetches the list once, and pages, dots and buttons are all worked out from it. A purchase or a
 * video that opens a collection ends in Celebrate, which redraws everything, while turning a page
 * redraws only the buttons. Entering a collection closes the window and makes it the current
 * activity.
 */
using Runtime;

namespace Game;

/// <summary>Sells collections of levels: one alone, those of a page, or all. Some videos open one as well.</summary>
public sealed class CollectionsMediator : GameMediator<CollectionsView>
{
    public static readonly UIInfo s_view = UIInfo.Of<CollectionsMediator>("Collections", "collectionsView", UI.s_popWin);

    const int PageSize = 4;

    List<RuntimeActivity> _collections = [];

    /// <summary>Whether there are pages to which the player has never turned.</summary>
    public static bool HasNews => GameData.Instance.GetMaxCollectionPageIndex() < PagesFor(Themes.GetCollectionActivities()) - 1;

    static ThemeMgr Themes => ThemeMgr.Instance;

    int PageCount => PagesFor(_collections);

    protected override void InitData()
    {
        _collections = Themes.GetCollectionActivities();
        Themes.RefreshActivityPurchased();
    }

    protected override void BindUIData()
    {
        View._pages.Show(PageCount, ShowPage);
        RefreshButtons();
    }

    protected override void BindUIEvent()
    {
        View._btn_back.Clicked.Add(Close);
        View._btn_left.Clicked.Add(() => View._pages.SnapTo(View._pages.Page - 1));
        View._btn_right.Clicked.Add(() => View._pages.SnapTo(View._pages.Page + 1));
        View._pages.PageChanged.Add(OnPageChanged);
    }

    /// <summary>
    /// Rounds up, so a page begun counts: 8 collections make 2 pages, 9 make 3, and none make 0.
    /// </summary>
    static int PagesFor(List<RuntimeActivity> collections) => (collections.Count + PageSize - 1) / PageSize;

    IEnumerable<RuntimeActivity> CollectionsOn(int page) => _collections.Skip(page * PageSize).Take(PageSize);

    void ShowPage(SceneObject page, int index)
    {
        var cards = page.Get<CollectionPage>()!._items;
        var collections = CollectionsOn(index).ToList();
        for (var i = 0; i < cards.Count; i++)
        {
            // The last page may have more cards than collections: of 6, page index 1 shows two and
            // hides its other cards.
            if (collections.ElementAtOrDefault(i) is { } collection)
                cards[i].Show(collection, () => Enter(collection), OnBought, () => OnWatched(collection));
            else
                cards[i].Object.SetActive(false);
        }
    }

    void OnPageChanged()
    {
        // Stored before the buttons are refreshed, because HasNews reads it for the red mark.
        GameData.Instance.SetMaxCollectionPageIndex(View._pages.Page);
        RefreshButtons();
    }

    void RefreshButtons()
    {
        var page = View._pages.Page;
        View._btn_left.Object.SetActive(page > 0);
        View._btn_right.Object.SetActive(page < PageCount - 1);
        View._img_right_red.SetActive(HasNews);
        for (var i = 0; i < View._drops.Count; i++)
        {
            View._drops[i].SetActive(i < PageCount);
            // Marks share the index of the drops, so there must be at least as many of them.
            View._marks[i].SetActive(i == page);
        }
        // Pages count from 0 here but from 1 in the products, so index 0 sells bundle 1.
        Offer(View._btn_page, CollectionProducts.OfPage(page + 1), CollectionsOn(page));
        Offer(View._btn_all, CollectionProducts.All, _collections);
    }

    /// <summary>Sells several together while the player has none of them.</summary>
    void Offer(StoreProduct button, string product, IEnumerable<RuntimeActivity> collections)
    {
        button.product_id = product;
        // One opened collection on the first page withdraws that page's offer and the one for all,
        // but not the second page's.
        if (GameIAPMgr.Instance.IsProductPurchased(product) || collections.Any(static collection => collection.IsOpened))
            button.Object.SetActive(false);
        else
            button.Show(GameIAPMgr.Instance.GetProduct(product), _ => OnBought(), isReportViewed: true, isReportPurchased: true);
    }

    void OnBought()
    {
        Themes.RefreshActivityPurchased();
        Celebrate();
    }

    void OnWatched(RuntimeActivity collection)
    {
        collection.AddRVCount();
        // Asked after the video is counted, since that count may be the one that opens it.
        if (collection.IsOpened)
            Celebrate();
        else
            View._pages.Refresh();
    }

    void Celebrate()
    {
        View._pages.Refresh();
        RefreshButtons();
        // Switched off first, so that it is activated anew even if it was still on.
        View._fx.SetActive(false);
        View._fx.SetActive(true);
    }

    void Enter(RuntimeActivity collection)
    {
        Close();
        Themes.SetCurrentActivity(collection);
    }
}
