namespace Content.Painting;

/// <summary>The common sheet of all icons: 128 units square, lifted off the ground by one soft shadow.</summary>
internal static class Icon
{
    public static Artwork Of(string name, Action<Painter> paint) => new(name, 128, 128, p =>
    {
        using (p.Lifted())
            paint(p);
    });
}
