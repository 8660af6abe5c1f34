/*
 * Plays boards with and without care, ten seeded games each way, and prints a line of figures for
 * each. Nothing is asserted: a game without an end counts as stuck.
 */
using Content.Boards;
using Game;
using Tests.Board;

namespace Tests.Play;

public class BoardPlayTests
{
    [Fact(Explicit = true)]
    public void Measure()
    {
        foreach (var plan in Road.Boards)
        {
          foreach (var careless in new[] { false, true })
          {
            // ONLY=cat,duck limits the run to these names, matched whole and by case; unset, it
            // lets all boards through.
            var only = Environment.GetEnvironmentVariable("ONLY");
            if (only != null && !only.Split(',').Contains(plan.Name)) continue;
            var (won, lost, stuck, seconds) = (0, 0, 0, 0.0);
            var clock = System.Diagnostics.Stopwatch.StartNew();
            for (var seed = 1; seed <= 10; seed++)
            {
                using var app = new App(new() { TimeProvider = new ManualTime(TestApp.Start), Seed = seed, DataFolder = Path.Combine(Path.GetTempPath(), "play-" + Guid.NewGuid()) });
                using var level = new TestLevel(app, () => BoardWriter.Write(plan).Root, plan.Rules);
                new SceneObject("eye").Add<Camera>(c => { c._isMain = true; c._fieldOfView = level.Area.CMCam!.FieldOfView; }).Transform.Position = level.Area.CMCam!.Transform.Position;
                Camera.Main!.Transform.Rotation = level.Area.CMCam.Transform.Rotation;
                switch (new Player(app, level.Context, careless).Play())
                {
                    // Only wins add their time, so the average below is over won games; with none,
                    // it divides 0 by 1 and prints 0.
                    case true: won++; seconds += app.Clock.Now; break;
                    case false: lost++; break;
                    default: stuck++; break;
                }
            }
            // The 10 that divides the milliseconds is the number of seeds above, and must change
            // with it.
            Console.WriteLine($"{plan.Name,-14} screws {plan.ScrewCount,3} colours {plan.Colours.Count} won {won} lost {lost} stuck {stuck} in {seconds / Math.Max(won, 1):0} s; {clock.ElapsedMilliseconds / 10} ms a game {(careless ? "careless" : "")}");
          }
        }
    }
}
