using System.Globalization;
using System.Text.RegularExpressions;
using Runtime;

namespace Tests;

/// <summary>What a player has been promised and has done, by their own count, to be held against what the screen says.</summary>
sealed partial class Ledger
{
    readonly Dictionary<string, int> _done = [];

    public int Coins { get; private set; }
    public int Tickets { get; set; }
    public int Stamps { get; set; }

    public List<string> Faults { get; } = [];

    /// <summary>What happened to the coins last, for whoever looks for a fault.</summary>
    public List<string> Entries { get; } = [];

    public void Begin(int coins) => Coins = coins;

    /// <param name="isLate">They came before the tasks of today.</param>
    public void Earn(int coins, string why, bool isLate = false)
    {
        Book(coins, why);
        if (!isLate)
            Do("Earn coins", coins);
    }

    public void Spend(int coins, string why)
    {
        Book(-coins, why);
        Do("Spend coins", coins);
    }

    /// <param name="task">In the words of the tasks, without their number.</param>
    public void Do(string task, int times = 1) => _done[task] = _done.GetValueOrDefault(task) + times;

    /// <summary>There are other tasks now.</summary>
    public void BeginTasks() => _done.Clear();

    /// <param name="task">As it stands in the list, "Win 3 levels".</param>
    /// <param name="progress">"2/3".</param>
    public void CheckTask(string task, string progress)
    {
        var target = int.Parse(progress.Split('/')[1], CultureInfo.InvariantCulture);
        var done = Math.Min(target, _done.GetValueOrDefault(Number().Replace(task, "")));
        Check(progress, $"{done}/{target}", task);
    }

    public void CheckCoins(string seen) => Check(seen, GameUtil.FormatCurrencyNum(Coins), "coins");

    public void Check(string seen, string expected, string what)
    {
        if (seen != expected)
            Faults.Add($"{what}: the screen says {seen}, and it should be {expected}.");
    }

    void Book(int coins, string why)
    {
        Coins += coins;
        Entries.Add($"{coins:+0;-0} {why}");
    }

    [GeneratedRegex(@"\d+ ")]
    private static partial Regex Number();
}
