namespace Kit;

/// <summary>The head over the rewards of a tier: its name, and what it costs until the player has it.</summary>
public sealed class PassPlateView : Component
{
    [Authored] internal EPassTier _tier;
    [Authored] internal Text[] _titleTexts = [];
    [Authored] internal Button? _buyButton;
    [Authored] internal Text[] _priceTexts = [];
    [Authored] internal SceneObject? _purchasedObject;

    PassFeatureModel? _season;

    public void Init(PassFeatureModel season, Action buy)
    {
        _season = season;
        Object.SetActive(season.IsTierEnabled(_tier));
        _buyButton?.Clicked.Add(buy);
        Refresh();
    }

    public void Refresh()
    {
        if (_season!.GetTier(_tier) is not { } tier)
            return;
        _titleTexts.Write(tier.Title);
        _priceTexts.Write(tier.DisplayAmount);
        var isOwned = _season.HasTier(_tier);
        _buyButton?.Object.SetActive(!isOwned);
        _purchasedObject?.SetActive(isOwned);
    }
}
