using Content.Boards;

namespace Bench;

/// <summary>What each board costs, without the picture: the slowest frame while it's built, resting frames, the slowest frame of a game.</summary>
static class PlayedLevels
{
    const int RestingFrames = 300;

    static readonly int[] WarmUp = [1, 2, 3];

    public static int Run()
    {
        // The authors' plans are made here and not in a game, which shouldn't clean up after them.
        var boards = Road.Boards;
        GC.Collect();
        using var game = new RunningGame();
        var watch = new FrameWatch(game.App);
        // The first boards once, so that compiling isn't counted.
        foreach (var level in WarmUp)
        {
            game.GoTo(level);
            new BoardPlayer(game.App, game.Context).Play();
        }
        Console.WriteLine($"{"board",-14}{"screws",7}{"built in",11}{"at rest",11}{"bytes a frame",15}{"played, slowest",17}{"mean",10}");
        for (var level = 1; level <= boards.Count; level++)
        {
            watch.Reset();
            game.GoTo(level);
            var built = watch.Slowest;
            game.App.Run(6f);
            watch.Reset();
            var bytes = BytesOfMostFrames(game.App);
            var resting = watch.Total / watch.Frames;
            watch.Reset();
            new BoardPlayer(game.App, game.Context).Play();
            var board = boards[level - 1];
            Console.WriteLine($"{board.Name,-14}{board.ScrewCount,7}{built,8:0.0} ms{resting,8:0.00} ms{bytes,15}{watch.Slowest,14:0.0} ms{watch.Total / watch.Frames,7:0.00} ms");
        }
        return 0;
    }

    // Once a second the game's clock has work to do.
    static long BytesOfMostFrames(App app)
    {
        var bytes = new long[RestingFrames];
        for (var i = 0; i < RestingFrames; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            app.Step();
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }
        Array.Sort(bytes);
        return bytes[RestingFrames / 2];
    }
}
