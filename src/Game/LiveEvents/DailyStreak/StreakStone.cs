using System.Globalization;

namespace Game;

/// <summary>A stone on the way of the daily streak. It burns once the player has got there.</summary>
public sealed class StreakStone : Component
{
    const float BumpSeconds = 0.35f;

    [Authored] internal Text _number = null!;
    [Authored] internal SceneObject _flame = null!;

    /// <param name="number">The wins that lead here; the first stone has none.</param>
    public void Show(int number, bool isReached)
    {
        _number.Value = number == 0 ? "" : number.ToString(CultureInfo.InvariantCulture);
        _flame.SetActive(isReached);
    }

    public void Reach()
    {
        _flame.SetActive(true);
        Transform.PunchScale(new(0.25f), BumpSeconds).Unscaled();
    }
}
