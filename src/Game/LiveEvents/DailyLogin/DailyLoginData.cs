namespace Game;

/// <param name="Index">The day of the week of gifts that was taken last, from 0; -1 before the first.</param>
/// <param name="Date">When that was, as yyyy-MM-dd by the player's own calendar.</param>
sealed record DailyLoginData(int Index, string Date);
