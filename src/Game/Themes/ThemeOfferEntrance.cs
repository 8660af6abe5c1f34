namespace Game;

/// <summary>Leads to the offer of a theme, with its picture and the time that it's left.</summary>
public sealed class ThemeOfferEntrance : Component
{
    [Authored] internal Button _btn_entrance = null!;
    [Authored] internal Image _img_theme = null!;
    [Authored] internal Text? _lbl_timer;
    [Authored] internal List<OfferEntrance> _offer_entrances = [];

    /// <summary>Hides itself when the theme has no offer, or none that can be bought again.</summary>
    public void Refresh(RuntimeActivity? activity, Action onClick, Predicate<RuntimeActivity>? funcValid = null)
    {
        var isValid = activity != null && funcValid?.Invoke(activity) != false;
        var offer = isValid ? _offer_entrances.Find(entrance => (int)entrance.theme_group == activity!.Config.Gp) : null;
        if (offer is { purchase_once: true } && GameIAPMgr.Instance.IsThemePurchased(offer.theme_group))
            offer = null;
        Object.SetActive(offer != null);
        _btn_entrance.Clicked.RemoveAll();
        if (offer == null)
            return;
        _img_theme.Sprite = offer.theme_sprite;
        _btn_entrance.Clicked.Add(onClick);
    }

    /// <param name="h">All hours, with those of whole days.</param>
    public void SetTime(int h, int m)
    {
        if (_lbl_timer != null)
            _lbl_timer.Value = UIUtility.FormatDeadline(h, m);
    }

    public sealed class OfferEntrance
    {
        public EThemeGroup theme_group;
        public Sprite? theme_sprite;

        /// <summary>Who has bought it sees it no more.</summary>
        public bool purchase_once;
    }
}
