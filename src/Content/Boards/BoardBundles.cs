using Content.ConfigTables;
using Game;

namespace Content.Boards;

/// <summary>Packs every board into a bundle of its own, so that only the one that is played lies in memory, and the lists that lead to them.</summary>
internal sealed class BoardBundles : IBundleAuthor
{
    /// <summary>What the first levels of both lists and of the collections need comes with the game. The others are fetched when the player comes near them.</summary>
    static readonly HashSet<string> s_onDevice =
        [.. Enumerable.Range(1, new LevelContentDeliveryConfiguration().InitialLevelBucketSize - 1)
            .SelectMany(level => new[] { Road.MainLevel(level).Entry.AssetAddress, Road.Challenge(level).Entry.AssetAddress })
            .Concat(Road.Rare.Select(Road.AddressOf))];

    /// <summary>The toy that stands for the whole game in the system's lists: it's as wide as high, and known in the smallest size.</summary>
    const string ToyOfGame = "mushroom";

    public void Pack(Package package)
    {
        var shared = package.Bundle("Level");
        shared.AddTemplate("hole", Art.Once(BoardParts.Hole).Root);
        shared.AddTemplate("ice", Art.Once(BoardParts.Ice).Root);
        shared.AddTemplate("cover", Art.Once(BoardParts.Cover).Root);
        shared.AddTemplate("link", Art.Once(BoardParts.ChainLink).Root);
        // Or the first board that has them would bring them, and no other could be played without it.
        shared.Add("outline", Art.Once(BoardWriter.Outline));
        shared.Add("surprises", Art.Once(BoardMotions.OfSurprises));
        shared.Add("bursting", Art.Once(BoardMotions.OfBursting));
        shared.Add("lists", new SoLevelListProvider
        {
            _areaLevelList = new() { Levels = [.. Enumerable.Range(1, Levels.Count).Select(level => Road.MainLevel(level).Entry)] },
            _challengeLevelList = new() { Levels = [.. Enumerable.Range(1, Challenges.Count).Select(day => Road.Challenge(day).Entry)] },
            _rareLevelList = new() { Levels = [.. Road.Rare.Select(static board => Road.Entry(board))] },
        }, SoLevelListProvider.Address);
        foreach (var (board, icon) in WriteAll().AsParallel().AsOrdered().Select(static board => (board, BoardIcon.Paint(board.Template))))
        {
            package.Bundle($"board-{board.Name}", board.IsOnServer).AddTemplate(board.Template.Name, board.Template.Root, board.Address);
            package.Bundle($"icon-{board.Name}", board.IsOnServer).Add(board.Template.Name, icon, Road.IconOf(board.Address));
            if (board.Name == ToyOfGame)
                package.AddFile("Settings/icon.png", icon.Texture!.Png);
        }
    }

    static List<Written> WriteAll()
    {
        var written = new List<Written>();
        foreach (var board in Road.AllBoards)
        {
            Write(board, BoardWriter.Write, board.Name, Road.AddressOf(board));
            if (board.OtherColours.Count > 0)
                Write(board, BoardWriter.WriteAgain, $"{board.Name}-again", Road.AddressAgain(board));
        }
        return written;

        // An author hears of all mistakes at once.
        void Write(BoardPlan board, Func<BoardPlan, Template> write, string name, string address)
        {
            try
            {
                written.Add(new(name, address, write(board)));
            }
            catch (ArgumentException mistake)
            {
                Journal.Error(mistake.Message);
            }
        }
    }

    sealed record Written(string Name, string Address, Template Template)
    {
        public bool IsOnServer => !s_onDevice.Contains(Address);
    }
}
