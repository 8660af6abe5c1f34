namespace Toolbox;

/// <summary>A row of stars: its children. The first child of each is seen when the star is won.</summary>
public sealed class StarSet : Component
{
    Transform[]? _stars;

    /// <summary>Of those that can be won.</summary>
    int _first;

    Transform[] Stars => _stars ??= [.. Transform.Children];

    public void Show(int count)
    {
        for (var i = 0; i < Stars.Length; i++)
            if (Stars[i].ChildCount > 0)
                Stars[i].Children[0].Object.SetActive(i - _first < count);
    }

    /// <summary>How many stars there are to win. Fewer than the row has stand in its middle.</summary>
    public void SetAvailableCount(int availableCount)
    {
        _first = Math.Max(0, Stars.Length - availableCount) / 2;
        for (var i = 0; i < Stars.Length; i++)
            Stars[i].Object.SetActive(i >= _first && i < _first + availableCount);
    }

    public Transform GetStarPos(int index) => Stars[_first + index];
}
