/*
 * Shows a sheet with five stars and turns the player's press into a number that can be awaited.
 * Ask builds the sheet, waits for the answer and closes it; tapping a star only marks a choice,
 * and the two buttons complete the answer.
 */
namespace Services;

/// <summary>Asks for one to five stars.</summary>
sealed class RatingSheet
{
    static readonly Color s_gold = Color.Hex("#F5B301");

    /// <summary>
    /// Completed with TrySetResult, so the first answer stands and a second press is ignored
    /// instead of throwing.
    /// </summary>
    readonly TaskCompletionSource<int> _answer = new();
    readonly List<PolygonImage> _stars = [];
    readonly SceneObject _shade;
    int _chosen;

    RatingSheet()
    {
        (_shade, var card) = SystemLook.BottomCard("rating", 440);
        SystemLook.Label(card, RectTransform.At(Alignment.Upper, 0, -40, 622, 52), "Do you like this game?", 38, SystemLook.Ink, Alignment.Center);
        SystemLook.Label(card, RectTransform.At(Alignment.Upper, 0, -98, 622, 40), "Tap a star to rate it in the store.", 27, SystemLook.Muted, Alignment.Center);
        // Added in rising order, because Choose takes the star at index i for number i + 1.
        for (var i = 1; i <= 5; i++)
            AddStar(card, i);
        SystemLook.Button(card, "later", RectTransform.At(Alignment.LowerLeft, 40, 40, 303, 84), "Not now", Color.Hex("#F0F2F5"), SystemLook.Ink, () => _answer.TrySetResult(0));
        SystemLook.Button(card, "send", RectTransform.At(Alignment.LowerRight, -40, 40, 303, 84), "Send", SystemLook.Accent, Color.White, Send);
    }

    /// <summary>Gives 0 when the player didn't want to.</summary>
    public static async Task<int> Ask()
    {
        var sheet = new RatingSheet();
        var stars = await sheet._answer.Task;
        SystemScreen.Close(sheet._shade);
        return stars;
    }

    void AddStar(SceneObject card, int number)
    {
        // Centred on the third star: the offsets run from -208 to 208, with gaps of 16.
        var star = card.AddChild($"star {number}", RectTransform.At(Alignment.Upper, (number - 3) * 104, -164, 88, 88));
        _stars.Add(star.Add<PolygonImage>(image => (image.Points, image.Color) = (StarPoints(), SystemLook.Line)));
        SystemLook.Clickable(star, () => Choose(number));
    }

    void Choose(int number)
    {
        _chosen = number;
        // Choosing 3 colours indices 0 to 2 gold and resets 3 and 4, so a lower choice takes stars
        // back.
        for (var i = 0; i < _stars.Count; i++)
            _stars[i].Color = i < number ? s_gold : SystemLook.Line;
    }

    void Send()
    {
        // Without a choice the sheet stays open, as 0 would mean that the player declined.
        if (_chosen > 0)
            _answer.TrySetResult(_chosen);
    }

    static Vector2[] StarPoints()
    {
        var points = new Vector2[10];
        for (var i = 0; i < points.Length; i++)
        {
            // Ten corners, 36 degrees apart, alternate between the outer and inner radius around
            // (0.5, 0.5). The first is the tip at (0.5, 1).
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / points.Length);
            points[i] = new Vector2(0.5f) + new Vector2(sin, cos) * (i % 2 == 0 ? 0.5f : 0.23f);
        }
        return points;
    }
}
