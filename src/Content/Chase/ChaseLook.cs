using Game;

namespace Content.Chase;

/// <summary>The pictures of one theme, by their names.</summary>
/// <param name="Pinatas">From the first of a cycle to the last.</param>
sealed record ChaseLook(
    string Theme, string Background, string Header, string Timer, string Collect, string Reward, string Card, IReadOnlyList<string> Pinatas)
{
    /// <summary>The folder of its templates.</summary>
    public string Group => $"Chase-{Theme}";

    public ChaseThemeSettings ToSettings(SceneObject item) => new()
    {
        bgSprite = Art.Sprite(Background),
        headerSprite = Art.Sprite(Header),
        timerSprite = Art.Sprite(Timer),
        collectIcon = Art.Sprite(Collect),
        rewardContainerIcon = Art.Sprite(Reward),
        collectItem = item,
        pinataItems = [.. Pinatas.Select(static pinata => new PinataItem
        {
            mainSprite = Art.Sprite(pinata),
            partSprites = [.. Enumerable.Range(1, Painting.Pinatas.Pieces).Select(piece => Art.Sprite($"{pinata}-{piece}"))],
        })],
    };
}
