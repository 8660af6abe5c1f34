namespace Kit;

/// <summary>
/// How the game pays out one type of reward, of which the kit knows only the name. By convention the first argument
/// is the amount, in decimal.
/// </summary>
public interface IRewardAction
{
    /// <summary>Names the amounts of this reward in reports.</summary>
    string AnalyticalPropertyKey { get; }

    /// <summary>Whether the player has a reward that is given only once; the alternative takes its place then.</summary>
    bool IsOwned();

    /// <summary>Whether there is an amount to show.</summary>
    bool IsMultipliable();

    /// <returns>False when there is nothing now to give it to, so that it has to wait.</returns>
    bool Grant(string[] arguments, int multiplier);

    int GetValue(string[] arguments);

    /// <summary>Whether these arguments give the player anything.</summary>
    bool IsWorthGiving(string[] arguments) => GetValue(arguments) > 0;
}
