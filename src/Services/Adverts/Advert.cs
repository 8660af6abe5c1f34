/*
 * Holds a fixed handful of made-up adverts, from which the banner and the video each draw one at
 * random through Next.
 */
namespace Services;

/// <summary>Something that nobody can buy, to fill the adverts with.</summary>
sealed record Advert(string Name, string Slogan, string Call, Color Color, Color Accent)
{
    static readonly Advert[] s_all =
    [
        new("Oakleaf Tea", "Slow mornings in a cup.", "Taste it", Color.Hex("#1F5B43"), Color.Hex("#9BD8A8")),
        new("Nimbus Bikes", "The city is smaller than you think.", "Ride", Color.Hex("#1D4E89"), Color.Hex("#8EC9F0")),
        new("Lumen Lamps", "Light that reads the room.", "Switch on", Color.Hex("#6B3F12"), Color.Hex("#FFCB70")),
        new("Pebble Books", "One more chapter, then sleep.", "Read", Color.Hex("#56306B"), Color.Hex("#D9B4EE")),
    ];

    /// <summary>
    /// The draw keeps no memory, so the same advert can come twice in a row.
    /// </summary>
    public static Advert Next() => s_all[App.Current.Random.Next(s_all.Length)];
}
