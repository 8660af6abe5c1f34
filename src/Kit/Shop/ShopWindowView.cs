namespace Kit;

public sealed class ShopWindowView : BaseEventWindowView
{
    [Authored] internal ScrollView? _page;
    [Authored] internal Transform? _sectionParent;
    [Authored] internal SceneObject? _sectionTemplate;
    [Authored] internal SceneObject? _restorePurchaseTemplate;

    /// <summary>Holds the words over the goods, and takes no room without any.</summary>
    [Authored] internal SceneObject? _wordsObject;

    readonly List<ShopSectionView> _sections = [];

    /// <summary>As a screen of the game's own it is left by the game's own ways.</summary>
    protected override bool IsLeftByItself => Model!.TriggeredBy != ETriggeredBy.DeveloperApi;

    public override void Init(BaseEventModel model)
    {
        base.Init(model);
        _wordsObject?.SetActive(!string.IsNullOrEmpty(model.SubheaderText));
    }

    /// <summary>Builds the sections, once.</summary>
    internal void Fill(ShopModel shop)
    {
        foreach (var section in shop.Sections)
        {
            var view = _sectionTemplate!.Copy(_sectionParent).Get<ShopSectionView>()!;
            _sections.Add(view);
            view.Init(section, shop);
        }
        if (!shop.ShouldShowRestorePurchaseButton)
            return;
        var restore = _restorePurchaseTemplate!.Copy(_sectionParent);
        restore.SetActive(true);
        restore.GetInChildren<Button>(includeInactive: true)!.Clicked.Add(ShopModel.RestorePurchases);
    }

    protected override void OnShow()
    {
        base.OnShow();
        var shop = (ShopModel)Model!;
        // Not where it was left the last time.
        _page?.Stop();
        _page?.VerticalPosition = 1;
        foreach (var section in _sections)
            section.TellHowItWasOpened();
        QuorvinVireo.Api.Broadcaster.Broadcast(new ShopOpenEvent(shop, shop.TriggeredBy));
    }
}
