namespace Kit;

/// <summary>Tells the player once in a season that keys go on to be worth something.</summary>
public sealed class PassUnlockedBonusView : Component
{
    [Authored] internal Text[] _headerTexts = [];
    [Authored] internal Button _ctaButton = null!;
    [Authored] internal Button _closeButton = null!;

    public void ShowOnce(PassBonusMilestoneModel bonus)
    {
        var key = "qvoPassUnlockBonusShown." + bonus.ID;
        if (Preferences.Current.GetInt(key) == 1)
            return;
        Preferences.Current.SetInt(key, 1);
        _headerTexts.Write(bonus.UnlockHeaderText);
        Object.SetActive(true);
    }

    protected override void OnCreated()
    {
        _ctaButton.Clicked.Add(Hide);
        _closeButton.Clicked.Add(Hide);
    }

    void Hide() => Object.SetActive(false);
}
