/*
 * Draws the people of the daily streak for three popups: the road with its stones, the crowd at
 * the start and the row of winners. Other players get fixed animal faces through AddFace, while
 * the player goes through AddPlayer, which leaves picture and frame to UIUserAvatar. AddRoad also
 * prepares the two command sequences, one for a won and one for a failed level. StreakRoad holds
 * them along with the parts that they move.
 */
using Game;
using Runtime;

namespace Content;

/// <summary>The player among the others who take part in the daily streak.</summary>
static class StreakTravellers
{
    /// <summary>
    /// Chosen by number modulo 8, so in the crowd of ten the last two are a fox and a panda again.
    /// </summary>
    static readonly string[] s_faces = ["fox", "panda", "frog", "rabbit", "dog", "penguin", "bear", "cat"];

    /// <summary>The way with its stones, the treasure at its end, and a bubble for players who are new.</summary>
    public static (StreakRoad Road, Text Reward, SceneObject Tutorial) AddRoad(SceneObject panel)
    {
        var frame = panel.AddPart("road", 562, 760);
        frame.Add<Image>(image => image._sprite = Art.Sprite("panel-stage"));
        var sky = frame.AddChild("sky", RectTransform.Filling(11, 12, 11, 11));
        // The night picture is 1213 high and the frame only 760. The mask cuts off what reaches
        // beyond the sky, rays and travellers included.
        sky.Add<Mask>();
        sky.AddChild("night", RectTransform.At(Alignment.Lower, 0, -20, 560, 1213)).Add<Image>(image => image._sprite = Art.Sprite("background-night"));
        sky.AddSpot(0, 266).AddRays(700, Color.Hex("#FFE9A0").WithAlpha(0.8f));
        // The stones go in before the treasure and the travellers, so that these stand in front of
        // them. This one stone is the pattern that the road receives.
        var stone = AddStone(sky.AddChild("stones", RectTransform.Filling()));
        var treasure = sky.AddFree("treasure", RectTransform.At(0, 252, 0, 0));
        treasure.AddPicture("chest-gold-open", 176);
        var amount = treasure.AddSpot(10, -74).AddResource("coin", width: 160);
        var others = AddGroup("others");
        others.AddSpot(-50, 46).AddFace(1, 60);
        others.AddSpot(50, 46).AddFace(2, 60);
        // Added after the others, so the player is in front where they meet.
        var player = AddGroup("player");
        player.AddSpot(0, 52).AddPlayer(88);
        // A child of the player, so the bubble goes along when the player is moved. It starts
        // hidden and is returned for the popup to show.
        var tutorial = player.AddSpot(0, 176);
        tutorial.AddTooltip("Win a level to climb up!", 232);
        tutorial.SetActive(false);
        // The sequences are made inside this setup because their commands need the road itself.
        // Both wait 0.7 s, even when time stands still, then move the others on; at the same
        // moment the player goes on in one and falls in the other.
        var road = sky.Add<StreakRoad>(way =>
        {
            (way._stone, way._treasure, way._player, way._others) = (stone, (RectTransform)treasure.Transform, (RectTransform)player.Transform, (RectTransform)others.Transform);
            (way._size, way._lastStride, way._besideTreasure, way._stoneHeight) = (new(126, 414), 156, new(-180, -30), 69);
            (way._winSequence, way._failSequence) = (AddSequence(way, EStreakMove.PlayerGoesOn), AddSequence(way, EStreakMove.PlayerFalls));
        });
        return (road, amount, tutorial);

        SceneObject AddGroup(string name) => sky.AddFree(name, RectTransform.At(0, 0, 0, 0));
    }

    /// <summary>Everybody who has joined, with the player in front.</summary>
    public static void AddCrowd(SceneObject stage)
    {
        const int count = 10;
        var crowd = stage.AddPart("crowd", 640, 470);
        for (var i = 0; i < count; i++)
        {
            // SinCos gives the sine first, hence y before x. Half a step is added, so face 0
            // stands at 18°, about (236, 54), and face 2 right at the top, (0, 176).
            var (y, x) = MathF.SinCos((i + 0.5f) / count * MathF.Tau);
            crowd.AddSpot(248 * x, 176 * y).AddFace(i, 104);
        }
        // Half the player's portrait is 104, and the nearest faces, above and below, begin at 176
        // - 52 = 124, so nobody is covered.
        crowd.AddSpot(0, 0).AddPlayer(208);
    }

    /// <summary>The player, and as many others as there is room for.</summary>
    public static List<SceneObject> AddWinners(SceneObject stage)
    {
        var row = stage.AddRow(150, 16);
        List<SceneObject> others = [];
        // The player takes the middle, place 2, so places 0, 1, 3 and 4 become others[0] to
        // others[3]. The returned order is places 1, 3, 0, 4: whoever shows just the first two
        // gets both neighbours of the player and no hole between.
        for (var i = 0; i < 5; i++)
            if (i == 2)
                row.AddPart("player", 146, 146).AddPlayer(146);
            else
                others.Add(AddOther(i));
        // Those beside the player come first.
        return [others[1], others[2], others[0], others[3]];

        SceneObject AddOther(int i)
        {
            var other = row.AddPart("other", 100, 100);
            other.AddFace(i, 100);
            return other;
        }
    }

    /// <summary>First the player sees where they are, then what has become of them among the others.</summary>
    static CommandSequenceRunner AddSequence(StreakRoad road, EStreakMove ofPlayer) => road.Object.AddSpot(0, 0).Add<CommandSequenceRunner>(runner => runner._commands =
    [
        new DelayCommand { DelayInSeconds = 0.7f, IgnoreTimeScale = true },
        new RunInParallelCommand { Commands = [new StreakMoveCommand { Road = road, Move = EStreakMove.OthersGoOn }, new StreakMoveCommand { Road = road, Move = ofPlayer }] },
    ]);

    /// <summary>
    /// The stone has no size of its own; its parts are laid out around one point, so the road can
    /// place it by that point. The flame is added last and lies over the number.
    /// </summary>
    static StreakStone AddStone(SceneObject stones)
    {
        var stone = stones.AddChild("stone", RectTransform.At(0, 0, 0, 0));
        stone.AddPicture("sign-cloud", 136);
        var number = stone.AddHeadline("", 36, Paint.Blue.Edge(), RectTransform.At(0, -10, 90, 46));
        var flame = stone.AddSpot(0, 2);
        flame.AddPicture("fire", 70);
        return stone.Add<StreakStone>(view => (view._number, view._flame) = (number, flame));
    }

    /// <summary>
    /// The number may be larger than the list of faces but not negative, as the remainder would
    /// then be no valid index.
    /// </summary>
    static void AddFace(this SceneObject place, int number, float size)
    {
        var (picture, _) = place.AddPortrait(size);
        picture._sprite = Art.Sprite($"avatar-{s_faces[number % s_faces.Length]}");
    }

    static void AddPlayer(this SceneObject place, float size)
    {
        var (picture, frame) = place.AddPortrait(size);
        place.Add<UIUserAvatar>(avatar => (avatar._img_avatar, avatar._img_frame) = (picture, frame));
    }
}
