namespace Game;

/// <summary>The way to the next box for wins in a row.</summary>
/// <param name="Phase">The kind of the box, from 0.</param>
/// <param name="Wins">Behind the player.</param>
/// <param name="Max">The wins that the box takes.</param>
/// <param name="IsArriving">The last win has earned it, and the player hasn't seen it come.</param>
readonly record struct WinBoxStage(int Phase, int Wins, int Max, bool IsArriving)
{
    /// <param name="thresholds">The wins that each phase takes, more and more.</param>
    /// <param name="isNew">The player hasn't seen the last win count.</param>
    public static WinBoxStage Of(int wins, bool isNew, params ReadOnlySpan<int> thresholds)
    {
        var phase = 0;
        while (phase < thresholds.Length - 1 && wins > thresholds[phase])
            phase++;
        if (wins != thresholds[phase] || isNew)
            return new(phase, wins, thresholds[phase], IsArriving: wins == thresholds[phase]);
        // A box that has come is the beginning of the way to the next one, and the last one that of a new round.
        return phase + 1 < thresholds.Length ? new(phase + 1, wins, thresholds[phase + 1], IsArriving: false) : new(0, 0, thresholds[0], IsArriving: false);
    }
}
