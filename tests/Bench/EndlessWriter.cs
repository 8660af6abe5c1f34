namespace Bench;

/// <summary>Stores a growing number and says so after each write, until it is killed. A test looks at what is left.</summary>
static class EndlessWriter
{
    public static int Run(string folder)
    {
        using var app = new App(new AppOptions { DataFolder = folder });
        using var output = Console.OpenStandardOutput();
        var preferences = Preferences.Current;
        for (var number = preferences.GetInt("payment") + 1; ; number++)
        {
            preferences.Together(() =>
            {
                preferences.SetInt("payment", number);
                preferences.SetText("mark", $"{number} {new string('.', number % 5000)}");
            });
            output.Write(BitConverter.GetBytes(number));
        }
    }
}
