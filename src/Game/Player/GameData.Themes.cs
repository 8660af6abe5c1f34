using System.Globalization;

namespace Game;

/// <summary>What the player has seen of the themed events, by their groups.</summary>
public sealed partial class GameData
{
    const string BeerFestival = "beerFestival";

    public bool IsThemePopOpened(int gp) => Stored.GetInt(Key("theme_pop_{0}_opened", gp)) == 1;
    public void SetThemePopOpened(int gp) => Stored.SetInt(Key("theme_pop_{0}_opened", gp), 1);

    public bool IsThemeMapLooked(int gp) => Stored.GetInt(Key("theme_map_{0}_looked", gp)) == 1;
    public void SetThemeMapLooked(int gp) => Stored.SetInt(Key("theme_map_{0}_looked", gp), 1);

    /// <summary>Levels won since the theme's offer was last shown.</summary>
    public int GetThemePassLevels(int gp) => Stored.GetInt(Key("theme_pass_{0}_levels", gp));
    public void SetThemePassLevels(int gp, int levels) => Stored.SetInt(Key("theme_pass_{0}_levels", gp), levels);

    /// <summary>The festival's counter, and the day on which it was last changed.</summary>
    public (int Count, string Date) GetBeerFestival() =>
        Stored.GetText(BeerFestival).Split('|') is [var count, var date] && TryRead(count, out var number) ? (number, date) : (0, "1970-01-01");

    public void SetBeerFestival(int bl) =>
        Stored.SetText(BeerFestival, string.Create(CultureInfo.InvariantCulture, $"{GetBeerFestival().Count + bl}|{TextOf(Today)}"));
}
