namespace Game;

/// <summary>What winning a share of the month's challenges brings.</summary>
public sealed record ChallengeReward(int index, float progress, RewardData reward)
{
    /// <summary>The wins that it takes in a month of so many days.</summary>
    // A share that should be whole may have come out a little below.
    public int NeedCount(int days) => (int)MathF.Floor(progress * days + 0.001f);
}
