using Content.ConfigTables;
using Game;

namespace Content.Boards;

/// <summary>Packs every board into a bundle of its own, so that only the one that is played lies in memory, and the lists that lead to them.</summary>
internal sealed class BoardBundles : IBundleAuthor
{
    public void Pack(Package package)
    {
        var shared = package.Bundle("Level");
        shared.AddTemplate("hole", Art.Once(BoardParts.Hole).Root);
        shared.AddTemplate("ice", Art.Once(BoardParts.Ice).Root);
        shared.AddTemplate("cover", Art.Once(BoardParts.Cover).Root);
        shared.AddTemplate("link", Art.Once(BoardParts.ChainLink).Root);
        shared.Add("lists", new SoLevelListProvider
        {
            _areaLevelList = new() { Levels = [.. Enumerable.Range(1, Levels.Count).Select(level => Road.MainLevel(level).Entry)] },
            _challengeLevelList = new() { Levels = [.. Enumerable.Range(1, Challenges.Count).Select(day => Road.Challenge(day).Entry)] },
        }, SoLevelListProvider.Address);
        foreach (var board in Road.Boards)
        {
            Pack(board, BoardWriter.Write, Road.AddressOf(board), package.Bundle($"board-{board.Name}"));
            if (board.OtherColours.Count > 0)
                Pack(board, BoardWriter.WriteAgain, Road.AddressAgain(board), package.Bundle($"board-{board.Name}-again"));
        }
    }

    // An author hears of all mistakes at once.
    static void Pack(BoardPlan board, Func<BoardPlan, Template> write, string address, BundleDraft bundle)
    {
        try
        {
            bundle.AddTemplate(board.Name, write(board).Root, address);
        }
        catch (ArgumentException mistake)
        {
            Journal.Error(mistake.Message);
        }
    }
}
