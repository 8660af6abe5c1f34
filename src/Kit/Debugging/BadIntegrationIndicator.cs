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
        _text.FadeTo(0.5f, 0.5f).Loop(kind: LoopKind.Yoyo).Bind(this);
    }
}
