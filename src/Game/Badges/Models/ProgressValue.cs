namespace Game;

/// <param name="InitalValue">From where the badge counts up: the value before the latest gain.</param>
/// <param name="Target">With it the bar is full.</param>
public record struct ProgressValue(int InitalValue, int Current, int Target);
