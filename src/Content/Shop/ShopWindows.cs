/*
 * Builds the shop twice, as a window that can be closed and as a page among other screens. Both go
 * through AddGoods, which fills a scroll view with five sections and gathers their groups in one
 * StoreContent, so a change to the goods reaches both. Each section method makes its cards first
 * and then adds a StoreGroup that lists the products. Products that are on show but missing from
 * their group would be unknown to it.
 */
using Game;

namespace Content;

/// <summary>The game's own products, as a window and as a screen.</summary>
sealed class ShopWindows : IBundleAuthor
{
    public void Pack(Package package)
    {
        var bundle = package.Bundle("Shop");
        var window = WindowFrame.Page("shopView");
        var (page, close, _) = window.AddShop();
        var goods = AddGoods(page);
        window.Add<ShopView>(view => (view._content, view._page, view._btnReturn) = (goods, page, close));
        bundle.AddTemplate("shopView", window);

        // The variables are used again for the second shop. The callback above reads goods, page
        // and close when it runs, so it must have run before they change here.
        window = WindowFrame.Page("shopPageView");
        (page, close, _) = window.AddShop();
        // A screen among others has no way back.
        close.Object.SetActive(false);
        window.AddSpot(Alignment.UpperRight, -104, -52).AddLivesCounter(164);
        goods = AddGoods(page);
        window.Add<ShopPageView>(view => view._content = goods);
        bundle.AddTemplate("shopPageView", window);
    }

    static StoreContent AddGoods(ScrollView page)
    {
        var sections = page._content!.Object;
        // The sections are added in the order of this list, because its elements are evaluated
        // from first to last.
        return sections.Add<StoreContent>(content => content._groups =
        [
            AddPacks(sections), AddNoAds(sections), AddMembership(sections), AddBoxes(sections), AddCoins(sections),
        ]);
    }

    static StoreGroup AddPacks(SceneObject sections)
    {
        var section = sections.AddShopSection("Packs").Section;
        // One pack for each theme, sold once and tied to its theme through _group. The theme must
        // have a product id, as the exclamation mark assumes, and that id must have a price.
        StoreProduct[] seasons =
        [
            .. ThemeLook.All.Select(look => section.AddPack<ThemeProduct>(
                look.Pack, GameIAPMgr.GetThemeProductId(look.Theme)!, 4, look.Card, sold => (sold._group, sold.is_once) = (look.Theme, true))),
        ];
        // Made between the seasons and the other packs, so that its slot is added to the section
        // there. It goes into _dynamics and not into _products, since it is a choice between
        // products.
        var beginners = AddBeginnerPack(section);
        StoreProduct[] packs =
        [
            section.AddPack<StoreProduct>("Large pack", "tovrel.kandor.bundle_3", 5, "offer-gold"),
            section.AddPack<StoreProduct>("Power pack", "tovrel.kandor.bundle_4", 4, "offer-purple", others: 70),
            section.AddPack<StoreProduct>("Small pack", "tovrel.kandor.bundle_2", 3, "offer-blue"),
        ];
        return section.Add<StoreGroup>(group => (group._products, group._dynamics) = ([.. seasons, .. packs], [beginners]));
    }

    // The studio says which of them beginners are offered.
    static DynamicStoreProduct AddBeginnerPack(SceneObject section)
    {
        var slot = OfferWindows.AddColumn(section, "beginner pack", ShopFrame.Width, 0).Object;
        return slot.Add<DynamicStoreProduct>(choice =>
        {
            // All three variants are built into the same slot. Their order differs from that in
            // BeginnerPacks: position 0 holds index 1, position 1 holds index 0, and position 2
            // holds index 2. Whoever picks by position has to count in this order.
            choice._products = [Variant(1), Variant(0), Variant(2)];
            (choice._isOnce, choice._keyName) = (true, "store_beginner_pack");
        });

        StoreProduct Variant(int index) =>
            slot.AddPack<StoreProduct>("Beginner pack", GameIAPMgr.BeginnerPacks[index], 3, "offer-green", sold => sold.is_once = true);
    }

    static StoreGroup AddNoAds(SceneObject sections)
    {
        var section = sections.AddShopSection("No adverts").Section;
        var noAds = section.AddRight("No adverts", "No breaks between levels, forever", "no-ads", GameIAPMgr.NoAdsId, "offer-purple");
        // AddRight takes no callback, so what it doesn't set itself is set on the product it
        // returns. It has already marked it as sold once and single.
        noAds.is_noads = true;
        return section.Add<StoreGroup>(group => (group._isNoAds, group._products) = (true, [noAds]));
    }

    static StoreGroup AddMembership(SceneObject sections)
    {
        var section = sections.AddShopSection("Membership").Section;
        var member = Membership.AddCard(section, ShopFrame.Width);
        return section.Add<StoreGroup>(group => group._products = [member]);
    }

    static StoreGroup AddBoxes(SceneObject sections)
    {
        var section = sections.AddShopSection("Boxes").Section;
        var boxes = section.AddRight("Video boxes", "Open in every level, forever", "extra-box", GameIAPMgr.UnlockBoxesId, "offer-green");
        return section.Add<StoreGroup>(group => group._products = [boxes]);
    }

    static StoreGroup AddCoins(SceneObject sections)
    {
        var section = sections.AddShopSection("Coins").Section;
        var grid = section.AddChild("tiles", RectTransform.At(0, 0, ShopFrame.Width, 0));
        grid.Add<GridLayout>(layout =>
        {
            (layout._cellSize, layout._spacing, layout._childAlignment) = (new(224, 292), new(14, 20), Alignment.Upper);
            (layout._constraint, layout._constraintCount) = (GridConstraint.Columns, 3);
        });
        // The grid starts with a height of 0 and takes its height from its tiles: two rows make 2
        // * 292 + 20 = 604.
        grid.Add<SizeFitter>(fitter => fitter._height = SizeFit.Preferred);
        // The number from 1 to 6 serves as the end of the product id and as the fullness of the
        // coin picture. Each of the six ids needs a price, or building the shop throws.
        StoreProduct[] tiles = [.. Enumerable.Range(1, 6).Select(size => grid.AddCoins($"tovrel.kandor.coin_{size}", size))];
        return section.Add<StoreGroup>(group => group._products = [.. tiles]);
    }
}
