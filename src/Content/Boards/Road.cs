using Content.Boards.Toys;
using Game;

namespace Content.Boards;

/// <summary>Which board each level has.</summary>
internal static class Road
{
    /// <summary>They teach one thing each, so they don't come again.</summary>
    public const int TeachingBoards = 3;

    /// <summary>Harder levels of the calendar begin here.</summary>
    const int Relaxed = 8;

    /// <summary>So many neighbours change places when they come again: none returns soon, and easy ones stay first.</summary>
    const int Stretch = 11;

    /// <summary>In the order in which the player meets them.</summary>
    static readonly Func<BoardPlan>[] s_toys =
    [
        Garden.Flower, Buildings.House, Vehicles.Rocket, Animals.Cat, Sweets.IceCream,
        Vehicles.SailingBoat, Things.Gift, Things.Snowman, Garden.Mushroom, Vehicles.Submarine,
        Vehicles.Aeroplane, Things.Teapot, SeaAnimals.Fish, Animals.Bear, Things.Clock,
        Garden.Cactus, Vehicles.Balloon, Sweets.Cupcake, SmallAnimals.Bee, Buildings.Windmill,
        Animals.Duck, Things.Guitar, SeaAnimals.Whale, Sweets.Cake, Vehicles.Helicopter,
        SmallAnimals.Butterfly, Things.Television, Garden.Fir, Animals.Penguin, Vehicles.Car,
        Garden.Pineapple, Things.Camera, SmallAnimals.Snail, Sweets.Doughnut, SeaAnimals.Turtle,
        Buildings.Lighthouse, Garden.Pumpkin, Animals.Owl, Sweets.Burger, Vehicles.Saucer,
        Things.TreasureChest, SeaAnimals.Octopus, Things.Robot, Things.Globe, Buildings.Castle,
        Vehicles.Train, Buildings.Carousel,
    ];

    /// <summary>Each opens a collection, in their order, and is met nowhere else.</summary>
    static readonly Func<BoardPlan>[] s_rarities =
    [
        Rarities.Strawberry, Rarities.Crab, Rarities.Elephant, Rarities.Shop,
        Rarities.FerrisWheel, Rarities.Popcorn, Rarities.Suitcase, Rarities.Drum,
    ];

    public static IReadOnlyList<BoardPlan> Boards { get; } = Build(s_toys);

    public static IReadOnlyList<BoardPlan> Rare { get; } = Build(s_rarities);

    public static IEnumerable<BoardPlan> AllBoards => Boards.Concat(Rare);

    public static string AddressOf(BoardPlan board) => $"boards/{board.Name}";

    /// <summary>The same board in its other colours, for every second time that it comes.</summary>
    public static string AddressAgain(BoardPlan board) => $"{AddressOf(board)} again";

    public static string IconOf(string boardAddress) => $"{boardAddress} icon";

    /// <summary>A main level, from 1. When all boards have been seen they come again, in another order each time and with one more colour.</summary>
    public static (BoardPlan Board, LevelListEntry Entry) MainLevel(int number)
    {
        var index = number - 1;
        var level = index < Boards.Count ? (Boards[index], Entry(Boards[index])) : Again([.. Boards.Skip(TeachingBoards)], index - Boards.Count, firstRound: 1);
        if (IsHard(number))
            level.Item2.DynamicRules = [new() { ProgressionPercentage = 0.4f, ProbabilityToGetHardBox = [0.6f] }];
        return level;
    }

    /// <summary>Every fifth level, where a box may come for the colour that is hardest to reach.</summary>
    public static bool IsHard(int number) => number > 5 && number % 5 == 0;

    /// <summary>A day of the calendar, from 1.</summary>
    public static (BoardPlan Board, LevelListEntry Entry) Challenge(int number) =>
        Again([.. Boards.Skip(Math.Min(Relaxed, Boards.Count - 1))], number - 1, firstRound: 0);

    /// <summary>The board of a themed event's level: see <see cref="ThemeAreaDefine.FindBoard"/>.</summary>
    public static BoardPlan ThemeBoard(int number) =>
        number < ThemeAreaDefine.FirstRare ? Challenge(number).Board : Rare[number - ThemeAreaDefine.FirstRare];

    /// <summary>The challenge in which a toy comes for the first time (0), or again.</summary>
    public static int ChallengeWith(string toy, int time) =>
        Enumerable.Range(1, ConfigTables.Challenges.Count).Where(number => Challenge(number).Board.Name == toy).ElementAt(time);

    static BoardPlan[] Build(Func<BoardPlan>[] toys) => [.. toys.AsParallel().AsOrdered().Select(static build => build())];

    static (BoardPlan Board, LevelListEntry Entry) Again(BoardPlan[] boards, int index, int firstRound)
    {
        var round = firstRound + index / boards.Length;
        var board = boards.Chunk(Stretch).SelectMany((stretch, i) => GroupShuffle.ShuffleInGroups(stretch, groupSize: 1, seed: round * boards.Length + i)).ElementAt(index % boards.Length);
        var entry = Entry(board, isAgain: round % 2 == 1);
        if (round > 0)
            entry.Colors = Math.Min(board.Colours.Count + 1, board.BoxCount);
        return (board, entry);
    }

    public static LevelListEntry Entry(BoardPlan board, bool isAgain = false)
    {
        var address = isAgain && board.OtherColours.Count > 0 ? AddressAgain(board) : AddressOf(board);
        return new() { AssetAddress = address, IconAddress = IconOf(address) };
    }
}
