/*
 * Damages saved records with nulls and checks that the game still starts and reports the damage.
 * LeaveRecords plays just enough to have records stored, and Records turns each stored JSON text
 * into copies with one null each. Every round writes one copy of each record, restarts with Kill
 * and calls into the game. Records has to run before the rounds, since they overwrite what it
 * reads.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Bench;
using Game;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tests;

public partial class GapTests
{
    /// <summary>
    /// Text that looks like a date stays text; otherwise Json.NET would parse it and could write it
    /// back in another form, a second change beside the null.
    /// </summary>
    static readonly JsonSerializerSettings s_plainly = new() { DateParseHandling = DateParseHandling.None };

    [Fact]
    public void The_game_starts_wherever_a_saved_record_holds_a_null()
    {
        var game = new RunningGame();
        try
        {
            LeaveRecords(game);
            var records = Records();
            // Without these keys the rounds would pass and test nothing of those records.
            Assert.All(["recordPlayData", "levelInfos", "weeklyTasks", "timer_service"], key => Assert.Contains(key, records));
            // The longest list sets the number of rounds and shorter ones start over: with 5 and 3
            // copies, round 4 writes copies 4 and 1.
            for (var round = 0; round < records.Values.Max(static places => places.Count); round++)
            {
                foreach (var (key, places) in records)
                    Preferences.Current.SetText(key, places[round % places.Count]);
                game = game.Kill(seed: round);
                GameData.Instance.SetLevelInfos(levelId: 2, isSuccess: true, EGamePlayMode.kNormal, ELevelMode.kNormal);
                RunningGame.Find<ITimerService>().GetAllTimers();
                RunningGame.Find<WeeklyManager>().OnBoxCompleted();
                Assert.NotEmpty(game.Faults);
                Assert.All(game.Faults, static fault => Assert.Matches("The (saved record|unfinished level) ", fault));
            }
        }
        finally
        {
            game.Dispose();
        }
    }

    static void LeaveRecords(RunningGame game)
    {
        game.GoTo(2);
        new BoardPlayer(game.App, game.Context).Play();
        game.AwaitBoard();
        new BoardPlayer(game.App, game.Context).Move();
        game.App.Run(3f);
        RunningGame.Find<ITimerService>().MakeTimer("offer", 0, long.MaxValue / 2);
        RunningGame.Find<WeeklyManager>().OnBoxCompleted();
    }

    /// <summary>The stored records, each with a null in one kind of place after another.</summary>
    static Dictionary<string, List<string>> Records() => ValuesOf(Preferences.Current)
        .Where(static entry => entry.Value.Kind == PreferenceKind.Text && entry.Value.Text is ['{' or '[', ..])
        .ToDictionary(static entry => entry.Key, static entry => WithNulls(entry.Value.Text));

    static List<string> WithNulls(string record)
    {
        // Takes objects, arrays, array elements and the value of an object's first property; plain
        // values of later properties are left out.
        var paths = ((JContainer)Read(record)).DescendantsAndSelf()
            .Where(static token => token is JArray or JObject or { Parent: JArray or JProperty { Previous: null } }).Select(static token => token.Path);
        // Paths that differ only in indices count as one kind: of "a[0].b" and "a[3].b" the first
        // is kept.
        return [.. paths.DistinctBy(static path => Place().Replace(path, "[]")).Select(path =>
        {
            var holed = Read(record);
            // The root has an empty path and no parent to replace it in.
            if (path.Length == 0)
                return "null";
            holed.SelectToken(path)!.Replace(JValue.CreateNull());
            return holed.ToString(Formatting.None);
        })];
    }

    static JToken Read(string text) => JsonConvert.DeserializeObject<JToken>(text, s_plainly)!;

    [UnsafeAccessor(UnsafeAccessorKind.Field, Name = "_values")]
    static extern ref Dictionary<string, PreferenceValue> ValuesOf(Preferences preferences);

    [GeneratedRegex(@"\[\d+\]")]
    private static partial Regex Place();
}
