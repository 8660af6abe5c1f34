namespace Kit;

/// <summary>Flashes as long as the panel lives, once the game has used the kit wrongly.</summary>
public sealed class BadIntegrationIndicator : Component
{
    [Authored] internal Text _text = null!;

    public void Show()
    {
        if (Object.IsActiveSelf)
            return;
        Object.SetActive(true);
        _text.Color = DebugColors.Red.WithAlpha(0.5f);
        _text.FadeTo(1f, 0.5f).Eased(Ease.Linear).Loop(kind: LoopKind.Yoyo).Bind(this);
    }

    public void Hide()
    {
        _text.StopMotions();
        Object.SetActive(false);
    }
}
