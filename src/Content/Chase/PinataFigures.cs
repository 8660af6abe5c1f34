/*
 * Builds pinatas on strings, some that only swing and some that can be smashed, with the clips
 * that move them. Hang makes the string and body that both kinds share, AddPinata adds what the
 * smash needs, and Finish attaches the animator, hides the figure and returns its wrapper. Clips
 * reach parts by their paths, so object names and the constants in the clips have to agree. Both
 * controllers go from the entrance to an endless swing; the breaking one also has a smash, which
 * calls Crack and Burst on PinataFigure at its two blows.
 */
using Content.Painting;
using Game;
using Runtime;
using Kind = Game.ChaseThemeSettings.ESpriteType;

namespace Content.Chase;

/// <summary>Pinatas that hang from above, and what happens when a stick meets them.</summary>
static class PinataFigures
{
    const float Size = 440, Piece = Size * Pinatas.PieceSize / Pinatas.Size;

    /// <summary>The string is longer than the tallest screen is high above the figure.</summary>
    const float String = 1000;

    /// <summary>The share of a figure's height at which it hangs, more or less.</summary>
    const float Ring = 0.85f;

    /// <summary>
    /// Paths below the pinata's root: the body is inside the string and the cracks inside the body,
    /// so a turn of the string takes both along. Hang and AddPinata spell "string", "body" and
    /// "cracks" out themselves, so a new name here has to be repeated there.
    /// </summary>
    const string Line = "string", Body = $"{Line}/body", Cracks = $"{Body}/cracks", Stick = "stick", Flash = "flash", Filling = "sweets", Bits = "confetti";

    /// <summary>All that can be broken, at the same place and hidden, from the first of a cycle to the last. Each plays its motions by their names in <see cref="PinataFigure"/>.</summary>
    public static AniWrapper[] AddPinatas(this SceneObject stage) => [.. ChaseThemes.Candy.Pinatas.Select((picture, i) => stage.AddPinata(picture, i + 1))];

    /// <summary>One that only hangs there and swings.</summary>
    /// <param name="id">Its place in the cycle, from 1.</param>
    public static AniWrapper AddHangingPinata(this SceneObject stage, string picture, int id) => stage.Hang(picture, id).Finish(Art.Once(Swinging));

    static AniWrapper AddPinata(this SceneObject stage, string picture, int id)
    {
        var pinata = stage.Hang(picture, id);
        var body = pinata.Find(Body)!;
        AddPicture(body, "cracks", "pinata-crack", Size);
        // Object names, picture names and part numbers count from 1, the loop from 0: i = 0 makes
        // "piece 1" with the picture ending in -1.
        for (var i = 0; i < Pinatas.Pieces; i++)
            AddPicture(pinata, NameOf(i), $"{picture}-{i + 1}", Piece).Wear($"{picture}-{i + 1}", Kind.Pinata, id, i + 1);
        AddPicture(pinata, Flash, "glow", 1100);
        AddEffects(pinata);
        // The pivot near the lower edge makes the stick swing as if held at that end.
        AddPicture(pinata, Stick, "pinata-stick", 470).Rect._pivot = new(0.5f, 0.06f);
        pinata.Add<PinataFigure>();
        return pinata.Finish(Art.Once(Breaking));
    }

    static SceneObject Hang(this SceneObject stage, string picture, int id)
    {
        var pinata = stage.AddFree(picture, RectTransform.At(0, 0, 0, 0));
        var line = pinata.AddChild("string", RectTransform.At(0, String, 0, 0));
        AddString(line);
        // Pivot and position cancel out: 440 * 0.35 - 1000 = -846 from the string's origin is 154
        // above the root, and the pivot is 154 above the picture's centre, which therefore rests
        // on the root.
        var body = AddPicture(line, "body", picture, Size);
        (body.Rect._pivot, body.Rect._anchoredPosition) = (new(0.5f, Ring), new(0, Size * (Ring - 0.5f) - String));
        body.Wear(picture, Kind.Pinata, id);
        return pinata;
    }

    static AniWrapper Finish(this SceneObject pinata, AnimatorController motions)
    {
        pinata.Add<Animator>(animator => (animator._controller, animator._isUnscaled) = (motions, true));
        // Figures of one stage share the same place, so each starts hidden and has to be activated
        // to be seen.
        pinata.SetActive(false);
        return pinata.Add<AniWrapper>();
    }

    static Image AddPicture(SceneObject parent, string part, string picture, float size) =>
        parent.AddChild(part, RectTransform.At(0, 0, size, size)).Add<Image>(image =>
            (image._sprite, image._keepsAspect, image._isTouchable) = (Art.Sprite(picture), true, false));

    static void AddString(SceneObject line)
    {
        // The narrow light strand comes after the wide dark one and leaves a dark edge of 3 on
        // both sides. Both end 960 below the string's origin, 114 past the ring, where the body
        // covers them.
        foreach (var (width, color) in new[] { (11f, Color.Hex("#6B3D22")), (5f, Color.Hex("#F3CF9A")) })
            line.AddChild("strand", RectTransform.At(0, -String / 2 + 40, width, String)).Add<Image>(image => (image._color, image._isTouchable) = (color, false));
    }

    static void AddEffects(SceneObject pinata)
    {
        var place = RectTransform.At(0, 0, 0, 0);
        // The scale of 100 brings the particles' small units to the size of the screen's: a sweet
        // of 0.5 becomes 50.
        place._scale = new(100);
        pinata.AddChild(Filling, place).Add<Particles>(fx =>
        {
            (fx._duration, fx._bursts, fx._isFlat, fx._shape, fx._shapeSize) = (0.2f, [new(0, 34), new(0.08f, 16)], true, ParticleShape.Disc, new(1.6f));
            (fx._direction, fx._stray, fx._speed, fx._gravity, fx._drag) = (new(0, 1, 0), 100, new(4, 13), new(0, -17, 0), 0.5f);
            (fx._life, fx._size, fx._angle, fx._spin, fx._isUnscaled) = (new(1.3f, 1.9f), new(0.5f, 0.95f), new(0, 360), new(-320, 320), true);
            fx._sprites = Sweets.Pictures;
        });
        place = RectTransform.At(0, 0, 0, 0);
        place._scale = new(100);
        pinata.AddChild(Bits, place).Add<Particles>(fx =>
        {
            (fx._duration, fx._bursts, fx._isFlat, fx._shape, fx._shapeSize) = (0.1f, [new(0, 70)], true, ParticleShape.Disc, new(1.2f));
            (fx._stray, fx._speed, fx._gravity, fx._drag) = (180, new(5, 17), new(0, -7, 0), 2.2f);
            (fx._life, fx._size, fx._angle, fx._spin, fx._flutter, fx._isUnscaled) = (new(1.4f, 2.4f), new(0.16f, 0.36f), new(0, 360), new(-220, 220), 1.8f, true);
            (fx._sprites, fx._colors) = ([Art.Sprite("confetti"), Art.Sprite("confetti-curl"), Art.Sprite("confetti-round")], Festivity.Colors);
        });
    }

    static string NameOf(int piece) => $"piece {piece + 1}";

    static AnimatorController Swinging() => new AnimatorController("hanging pinata").State(Entering()).State(Hanging()).Go(PinataFigure.ENTER, "swing");

    /// <summary>
    /// Go links only the entrance to the swing, so the smash doesn't follow by itself and has to be
    /// started by its name.
    /// </summary>
    static AnimatorController Breaking() => new AnimatorController("pinata").State(Whole(Entering())).State(Whole(Hanging())).State(Smashed()).Go(PinataFigure.ENTER, "swing");

    /// <summary>
    /// The string drops from 2100 to 954, rebounds to 1022 and settles at 1000 by 0.8, while the
    /// turns fade out by 1.7. They end at zero, where the swing begins, so the change of state
    /// shows no jump.
    /// </summary>
    static AnimationClip Entering() => new AnimationClip(PinataFigure.ENTER)
        .Move(Line, new(0, new(0, String + 1100, 0)), new(0.42f, new(0, String - 46, 0), Ease.InQuad), new(0.6f, new(0, String + 22, 0), Ease.OutQuad), new(0.8f, new(0, String, 0), Ease.InOutSine))
        .Turn(Line, new(0, new(0, 0, 3)), new(0.42f, new(0, 0, -1)), new(0.95f, new(0, 0, -3.4f), Ease.InOutSine), new(1.7f, default, Ease.InSine))
        .Stretch(Body, new(0, new(0.94f, 1.08f, 1)), new(0.42f, new(0.94f, 1.1f, 1)), new(0.6f, new(1.07f, 0.92f, 1), Ease.OutQuad), new(0.8f, Vector3.One, Ease.InOutSine))
        .Turn(Body, new(0, default), new(0.5f, new(0, 0, 5), Ease.OutQuad), new(1.1f, new(0, 0, -7), Ease.InOutSine), new(1.7f, default, Ease.InOutSine));

    /// <summary>
    /// Turns are zero at 0 and at 3, so the loop closes without a jump. The body reaches its
    /// extremes 0.2 after the string, which makes it trail behind.
    /// </summary>
    static AnimationClip Hanging() => new AnimationClip("swing")
        .Turn(Line, new(0, default), new(0.75f, new(0, 0, 3), Ease.OutSine), new(2.25f, new(0, 0, -3), Ease.InOutSine), new(3, default, Ease.InSine))
        .Turn(Body, new(0, default), new(0.95f, new(0, 0, 6), Ease.InOutSine), new(2.45f, new(0, 0, -6), Ease.InOutSine), new(3, default, Ease.InOutSine))
        .Loop();

    static AnimationClip Whole(AnimationClip clip)
    {
        // These parts are built visible, so the clips before the smash have to hide them. Figures
        // that only swing don't have them and use the clips without this step. The given clip
        // itself is changed and returned.
        foreach (var part in (string[])[Cracks, Stick, Flash, Filling, Bits, .. Enumerable.Range(0, Pinatas.Pieces).Select(NameOf)])
            clip.Show(part, new ClipKey<bool>(0, false));
        return clip;
    }

    // A blow from the right that cracks it, and one from the left that is too much.
    static AnimationClip Smashed()
    {
        // The blows land at 0.2 and 0.62. Between them, from 0.34 to 0.36, the stick jumps from
        // the right side to the left. The end lies just past 0.62 + 1.1 = 1.72, when the pieces
        // finish their fall.
        const float first = 0.2f, second = 0.62f, end = 1.75f;
        var clip = new AnimationClip(PinataFigure.OPEN)
            .Show(Stick, Until(second + 0.16f))
            .Move(Stick, new(0, new(390, -330, 0)), new(first, new(300, -230, 0), Ease.InQuad), new(0.34f, new(420, -340, 0), Ease.OutQuad), new(0.36f, new(-420, -340, 0)), new(second, new(-290, -220, 0), Ease.InQuad), new(second + 0.16f, new(-380, -420, 0), Ease.OutQuad))
            .Turn(Stick, new(0, new(0, 0, -38)), new(0.08f, new(0, 0, -52), Ease.OutQuad), new(first, new(0, 0, 42), Ease.InQuad), new(0.34f, new(0, 0, -30), Ease.OutQuad), new(0.36f, new(0, 0, 40)), new(0.48f, new(0, 0, 56), Ease.OutQuad), new(second, new(0, 0, -48), Ease.InQuad), new(second + 0.16f, new(0, 0, -10)))
            .Turn(Line, new(0, default), new(first, default), new(first + 0.16f, new(0, 0, -9), Ease.OutQuad), new(second, new(0, 0, 1), Ease.InQuad), new(second + 0.2f, new(0, 0, 6), Ease.OutQuad), new(1.3f, new(0, 0, -4), Ease.InOutSine), new(end, default, Ease.InOutSine))
            .Turn(Body, new(0, default), new(first, default), new(first + 0.1f, new(0, 0, 24), Ease.OutQuad), new(first + 0.26f, new(0, 0, -16), Ease.InOutSine), new(second, default, Ease.InQuad))
            .Stretch(Body, new(0, Vector3.One), new(first, Vector3.One), new(first + 0.05f, new(0.82f, 1.12f, 1)), new(first + 0.17f, new(1.1f, 0.94f, 1), Ease.OutQuad), new(first + 0.3f, Vector3.One), new(second, new(1.08f, 1.08f, 1), Ease.InQuad))
            .Show(Cracks, new(0, false), new(first, true))
            .Scale(Cracks, new(first, 0.55f), new(first + 0.08f, 0.9f, Ease.OutQuad), new(second, 1))
            .Show(Body, Until(second))
            .Show(Flash, new ClipKey<bool>(0, false), new(second, true))
            .Scale(Flash, new(second, 0.3f), new(second + 0.4f, 1.5f, Ease.OutQuad))
            .Tint(Flash, new(second, Color.Hex("#FFF6D0")), new(second + 0.4f, Color.Hex("#FFD97A").WithAlpha(0), Ease.InQuad))
            .Show(Filling, new(0, false), new(second, true))
            .Show(Bits, new(0, false), new(second, true))
            .Call(first, nameof(PinataFigure.Crack))
            .Call(second, nameof(PinataFigure.Burst))
            .Until(end);
        // The pieces appear at the moment when the body vanishes, so that it seems to fall apart
        // into them.
        for (var i = 0; i < Pinatas.Pieces; i++)
            Fling(clip, i, second);
        return clip;
    }

    // A flag turns when it leaves its key.
    static ClipKey<bool>[] Until(float time) => [new(0, true), new(time - 0.01f, true), new(time, false)];

    // Up and out, then down past the edge of the screen.
    static void Fling(AnimationClip clip, int piece, float time)
    {
        // Pieces 0 to 3 start at the upper left, upper right, lower left and lower right. For 2, 2
        // % 2 * 2 - 1 = -1 means left, and 2 < 2 is false, so lower. A piece 4 would take the same
        // path as 2.
        var (side, isUpper) = (piece % 2 * 2 - 1, piece < 2);
        // Half the difference in size puts a piece's outer edges on those of the figure.
        const float corner = (Size - Piece) / 2;
        var start = new Vector3(side * corner, isUpper ? corner : -corner, 0);
        var top = start + new Vector3(side * (isUpper ? 170 : 210), isUpper ? 260 : 90, 0);
        // The minus turns left pieces counterclockwise and right ones clockwise, so they tumble
        // outwards.
        clip.Show(NameOf(piece), new(0, false), new(time, true))
            .Move(NameOf(piece), new(time, start), new(time + 0.32f, top, Ease.OutQuad), new(time + 1.1f, top + new Vector3(side * 240, -1500, 0), Ease.InQuad))
            .Turn(NameOf(piece), new(time, default), new(time + 1.1f, new(0, 0, -side * (isUpper ? 420 : 260))));
    }
}
