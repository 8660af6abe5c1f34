using System.Globalization;
using Bench;
using Content.Boards;
using Game;

namespace Tests;

/// <summary>For authors of boards: how often players of different care win each of them.</summary>
public class BoardDifficulty
{
    /// <summary>
    /// ./test -method "*How_hard*" -explicit only -showLiveOutput; BOARDS=cat,duck tries these alone. With 10 games for each
    /// figure only great differences show; GAMES=100 tells small ones from chance.
    /// </summary>
    [Fact(Explicit = true)]
    public void How_hard_the_boards_are()
    {
        var wanted = Environment.GetEnvironmentVariable("BOARDS")?.Split(',');
        Console.WriteLine($"{"board",-14}{"screws",8}{"colours",8}{"careful",9}{"careless",9}{"again",9}");
        foreach (var plan in Road.AllBoards)
            if (wanted?.Contains(plan.Name) ?? true)
                Console.WriteLine($"{plan.Name,-14}{plan.ScrewCount,8}{plan.Colours.Count,8}{CountWins(plan),9}{CountWins(plan, isCareless: true),9}{CountWins(plan, isAgain: true),9}");
    }

    /// <param name="isAgain">With one more colour, as the board has it when it comes again.</param>
    static int CountWins(BoardPlan plan, bool isCareless = false, bool isAgain = false)
    {
        var games = int.TryParse(Environment.GetEnvironmentVariable("GAMES"), CultureInfo.InvariantCulture, out var wanted) ? wanted : 10;
        return Enumerable.Range(1, games).Count(seed => Wins(plan, seed, isCareless, isAgain));
    }

    static bool Wins(BoardPlan plan, int seed, bool isCareless, bool isAgain)
    {
        using var app = TestApp.New(out _, new AppOptions { Seed = seed, DataFolder = Path.Combine(Path.GetTempPath(), $"player-{Guid.NewGuid()}") });
        using var level = new TestLevel(app, () => Make(plan, isAgain), plan.Rules);
        var view = level.Area.CMCam!;
        var eye = new SceneObject("eye").Add<Camera>(camera => (camera._isMain, camera._fieldOfView) = (true, view.FieldOfView)).Transform;
        (eye.Position, eye.Rotation) = (view.Transform.Position, view.Transform.Rotation);
        var result = new BoardPlayer(app, level.Context, isCareless).Play();
        if (result == null)
            Console.WriteLine($"{plan.Name}: game {seed} comes to no end, with {string.Join(", ", level.Area.FindAllHoles().Select(hole => $"{hole.Object.GetInParents<Pian>(true)?.Object.Name} {hole.HoleIndex}"))} left.");
        return result == true;
    }

    static SceneObject Make(BoardPlan plan, bool isAgain)
    {
        var board = BoardWriter.Write(plan).Root;
        if (isAgain)
            new ColorDifficultyModifier([EColorModifierType.AddColor], board.Get<LevelArea>()!._boxInfos).Apply();
        return board;
    }
}
