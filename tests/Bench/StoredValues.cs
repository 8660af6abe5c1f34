/*
 * Times 5000 single stores of a number and then of a text through the current preferences, and
 * prints how the times spread. The app stays open around both rounds, and its folder goes after it
 * is disposed.
 */
using System.Diagnostics;

namespace Bench;

/// <summary>What it costs the frame to store a small value, and a saved game of some kilobytes.</summary>
static class StoredValues
{
    const int Count = 5000;

    public static int Run()
    {
        var folder = Directory.CreateTempSubdirectory("bench-").FullName;
        using (var app = new App(new AppOptions { DataFolder = folder }))
        {
            var saved = new string('x', 4000);
            Measure("a number", i => Preferences.Current.SetInt("coins", i));
            // The number at the end makes each text differ from the one before.
            Measure("4 kilobytes", i => Preferences.Current.SetText("game", saved + i));
        }
        Directory.Delete(folder, recursive: true);
        return 0;
    }

    static void Measure(string name, Action<int> store)
    {
        var times = new double[Count];
        for (var i = 0; i < Count; i++)
        {
            var start = Stopwatch.GetTimestamp();
            store(i);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMicroseconds;
        }
        Array.Sort(times);
        // Sorted, index 2500 is the middle and 4950 the bound for 99 of 100.
        Console.WriteLine($"{name,-12} {times[Count / 2],6:F1} µs, 99 of 100 within {times[Count * 99 / 100]:F1} µs, at most {times[^1]:F0} µs");
    }
}
