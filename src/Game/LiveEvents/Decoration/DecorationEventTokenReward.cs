namespace Game;

/// <summary>The event's token as a reward, for whoever gives some.</summary>
sealed class DecorationEventTokenReward(string token, Action<int> give) : CountedReward(token, give);
