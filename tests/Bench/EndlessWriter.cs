namespace Bench;

/// <summary>Stores a growing number and says so after each write, until a test kills it and looks at what is left.</summary>
static class EndlessWriter
{
    public const int LongestLife = 60_000;

    public static int Run(string folder)
    {
        using var app = new App(new AppOptions { DataFolder = folder });
        using var output = Console.OpenStandardOutput();
        var preferences = Preferences.Current;
        var end = Environment.TickCount64 + LongestLife;
        // Should nobody be left to kill it, it ends by itself.
        for (var number = preferences.GetInt("payment") + 1; Environment.TickCount64 < end; number++)
        {
            preferences.Together(() =>
            {
                preferences.SetInt("payment", number);
                preferences.SetText("mark", $"{number} {new string('.', number % 5000)}");
            });
            output.Write(BitConverter.GetBytes(number));
        }
        return 0;
    }
}
