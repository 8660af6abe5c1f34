namespace Toolbox;

/// <summary>A row of stars: its children. The first child of each is seen when the star is won.</summary>
public sealed class StarSet : Component
{
    Transform[]? _stars;

    Transform[] Stars => _stars ??= [.. Transform.Children];

    public void Show(int count)
    {
        for (var i = 0; i < Stars.Length; i++)
            if (Stars[i].ChildCount > 0)
                Stars[i].Children[0].Object.SetActive(i < count);
    }

    /// <summary>How many stars there are to win.</summary>
    public void SetAvailableCount(int availableCount)
    {
        for (var i = 0; i < Stars.Length; i++)
            Stars[i].Object.SetActive(i < availableCount);
    }

    public Transform GetStarPos(int index) => Stars[index];
}
