using Bench;
using Content.Boards;

namespace Tests;

/// <summary>For authors of boards: how often players of different care win each of them.</summary>
public class BoardDifficulty
{
    const int Games = 10;

    /// <summary>./test -method "*How_hard*" -explicit only -showLiveOutput; BOARDS=cat,duck tries these alone.</summary>
    [Fact(Explicit = true)]
    public void How_hard_the_boards_are()
    {
        var wanted = Environment.GetEnvironmentVariable("BOARDS")?.Split(',');
        Console.WriteLine($"{"board",-14}{"screws",8}{"colours",8}{"careful",9}{"careless",9}");
        foreach (var plan in Road.Boards)
            if (wanted?.Contains(plan.Name) ?? true)
                Console.WriteLine($"{plan.Name,-14}{plan.ScrewCount,8}{plan.Colours.Count,8}{CountWins(plan, isCareless: false),9}{CountWins(plan, isCareless: true),9}");
    }

    static int CountWins(BoardPlan plan, bool isCareless) => Enumerable.Range(1, Games).Count(seed => Wins(plan, seed, isCareless));

    static bool Wins(BoardPlan plan, int seed, bool isCareless)
    {
        using var app = TestApp.New(out _, new AppOptions { Seed = seed, DataFolder = Path.Combine(Path.GetTempPath(), $"player-{Guid.NewGuid()}") });
        using var level = new TestLevel(app, () => BoardWriter.Write(plan).Root, plan.Rules);
        var view = level.Area.CMCam!;
        var eye = new SceneObject("eye").Add<Camera>(camera => (camera._isMain, camera._fieldOfView) = (true, view.FieldOfView)).Transform;
        (eye.Position, eye.Rotation) = (view.Transform.Position, view.Transform.Rotation);
        var result = new BoardPlayer(app, level.Context, isCareless).Play();
        if (result == null)
            Console.WriteLine($"{plan.Name}: game {seed} comes to no end, with {string.Join(", ", level.Area.FindAllHoles().Select(hole => $"{hole.Object.GetInParents<Game.Pian>(true)?.Object.Name} {hole.HoleIndex}"))} left.");
        return result == true;
    }
}
