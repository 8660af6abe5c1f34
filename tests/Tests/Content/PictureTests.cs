/*
 * Checks the drawn pictures by their pixels, borders and fingerprints, without starting an app.
 * Icons are painted and searched for visible marks along their edges, while the other two tests
 * need no painted image.
 */
using Content.Painting;

namespace Tests;

public class PictureTests
{
    [Fact]
    public void No_icon_is_cut_off_by_the_edge_of_its_sheet()
    {
        var icons = new[]
        {
            Signs.All(), Treasures.All(), Boosters.All(), Places.All(), Chests.All(), Title.All(), Friends.All(),
            Themes.All().Where(picture => picture.Name.StartsWith("theme-", StringComparison.Ordinal)),
        };
        // A cursor points with its very corner.
        Assert.All(icons.SelectMany(family => family).Where(picture => picture.Name != "cursor"), picture => Assert.False(TouchesEdge(picture), picture.Name));
    }

    [Fact]
    public void Stretched_pictures_keep_a_middle_between_their_borders()
    {
        // Border X and Z share the width, Y and W the height. Borders of 20 and 20 on a width of
        // 40 leave no middle and are reported by name.
        Assert.Equal([], Pictures.All.Values
            .Where(picture => picture.Border.X + picture.Border.Z >= picture.Width || picture.Border.Y + picture.Border.W >= picture.Height)
            .Select(picture => picture.Name));
    }

    [Fact]
    public void A_fingerprint_stays_with_the_same_marks_and_changes_with_others()
    {
        // Builds a new Artwork at each call, so equal fingerprints can't come from comparing an
        // object with itself.
        static Artwork Dot(float radius) => new("dot", 10, 10, p => p.Body(Shapes.Circle(5, 5, radius), Tones.Red));

        Assert.Equal(Dot(3).Fingerprint(), Dot(3).Fingerprint());
        Assert.NotEqual(Dot(3).Fingerprint(), Dot(4).Fingerprint());
    }

    static bool TouchesEdge(Artwork picture)
    {
        using var image = picture.Paint();
        using var pixels = image.PeekPixels();
        // Alpha runs to 255, so faint traces up to 90 may reach the edge.
        bool Visible(int x, int y) => pixels.GetPixelColor(x, y).Alpha > 90;
        return Enumerable.Range(0, picture.Width).Any(x => Visible(x, 0) || Visible(x, picture.Height - 1))
            || Enumerable.Range(0, picture.Height).Any(y => Visible(0, y) || Visible(picture.Width - 1, y));
    }
}
