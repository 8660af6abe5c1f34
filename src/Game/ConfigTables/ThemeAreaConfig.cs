using Runtime;

namespace Game.ConfigTables;

/// <summary>A level of a themed event. They are played in the order of the rows, over and over.</summary>
public sealed record ThemeAreaDefine
{
    /// <summary>Boards from this number on belong to themed events alone. No player comes to so many challenges.</summary>
    public const int FirstRare = 900_001;

    const int MostBoards = 1_000_000;

    /// <summary>See <see cref="IdOf"/>.</summary>
    public int Id { get; init; }

    public int Gp { get; init; }

    /// <summary>The rule set of the board.</summary>
    public int Block { get; init; }

    /// <summary>Its picture, in the set "AreaImage".</summary>
    public string Area { get; init; } = "";

    public int Difficulty { get; init; }

    /// <summary>Coins for winning it.</summary>
    public int Reward { get; init; }

    /// <param name="board">The number of the challenge whose board the level has, or that of a rare board.</param>
    public static int IdOf(int group, int board) => group * MostBoards + board;

    public int FindBoard() => Id % MostBoards;
}

public sealed class ThemeAreaConfig : ConfigTable<ThemeAreaDefine>
{
    public ThemeAreaDefine? GetThemeAreaByID(int id) => Find(id);
}
