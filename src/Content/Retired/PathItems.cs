/*
 * Builds four templates for the Login bundle: a level on the road, a step of a path, an entry of a
 * feature bar and a picture to choose. Each is made dormant, with its possible looks side by side
 * or on top of one another, and its view component gets references to them. The texts and pictures
 * set here, such as "1" or the shop, are placeholders until then. AddPath draws the stretches of
 * road for the level and the step.
 */
using Game;

namespace Content;

/// <summary>What the lobby's lists and paths consist of. Whoever shows them fills them.</summary>
sealed class PathItems : IBundleAuthor
{
    /// <summary>
    /// The thickness of a road: the width where it runs upwards, the height where it runs sideways.
    /// </summary>
    const float PathWidth = 18;

    public void Pack(Package package)
    {
        var login = package.Bundle("Login");
        login.AddTemplate("loginItem", Level());
        login.AddTemplate("pathItem", Step());
        login.AddTemplate("funcItem", Feature());
        login.AddTemplate("defaultItem", Choice());
    }

    static SceneObject Level()
    {
        var item = SceneObject.Dormant("loginItem", RectTransform.At(0, 0, 560, 230));
        // The road is centred 115 above the middle and is 230 long, so it runs from this item's
        // middle to 230 above it. That is the middle of the next item when items of this height
        // are stacked without gaps.
        var path = AddPath(item, RectTransform.At(-150, 115, PathWidth, 230), ImageFill.FromBottom);
        // The side road and the challenge card share this parent, so switching it off takes both
        // away from a level without a challenge.
        var side = item.AddChild("item_challenge", RectTransform.Filling());
        // The branch spans -100 to 100. The level's card ends at -68 and the challenge's begins at
        // 70, so both ends are tucked under the cards, which are added later and drawn above.
        var branch = AddPath(side, RectTransform.At(0, 0, 200, PathWidth), ImageFill.FromLeft);
        var view = item.Add<LoginItem>(v => (v._level_fill, v._challenge_fill, v._item_challenge) = (path, branch, side));
        AddBase(item.AddChild("item_base", RectTransform.At(-150, 0, 164, 164)), view);
        AddChallenge(side.AddChild("challenge", RectTransform.At(150, 0, 160, 160)), view);
        return item;
    }

    /// <summary>
    /// Puts the marks of a level on its card. The three notes share one place at the upper edge, so
    /// they are meant to be shown one at a time.
    /// </summary>
    static void AddBase(SceneObject place, LoginItem view)
    {
        view._img_level = place.Add<Image>(image => image._sprite = Art.Sprite("card-blue"));
        view._icon = place.AddSpot(0, 20).AddPicture("screw", 88);
        view._lbl_level = place.AddHeadline("1", 40, Paints.Night, RectTransform.At(0, -44, 140, 54));
        view._img_complete = place.AddSpot(Alignment.LowerRight, -12, 16).AddPicture("check", 62).Object;
        (view._img_hard, view._img_bonus, view._img_limited) = (AddNote("Hard", Paint.Red), AddNote("Bonus", Paint.Gold), AddNote("Timed", Paint.Blue));

        SceneObject AddNote(string words, Paint paint)
        {
            var note = place.AddFree(words, RectTransform.At(Alignment.Upper, 0, 30, 180, 58));
            // Red takes the plain "ribbon" picture; other paints get the name of theirs from the
            // paint.
            note.Add<Image>(image => image._sprite = Art.Sprite(paint == Paint.Red ? "ribbon" : paint.Of("ribbon")));
            note.AddHeadline(words, 26, paint.Edge(), RectTransform.Filling(34, 14, 34, 6));
            return note;
        }
    }

    /// <summary>
    /// The tick and the padlock are kept as objects to be switched, the flag as an image that can
    /// be changed.
    /// </summary>
    static void AddChallenge(SceneObject place, LoginItem view)
    {
        place.Add<Image>(image => image._sprite = Art.Sprite("card-purple"));
        view._bg_challengehard = place.AddSpot(Alignment.UpperRight, -6, -6).AddPicture("fire", 56).Object;
        view._img_challengeicon = place.AddSpot(0, 10).AddPicture("flag", 108);
        view._img_challengereward = place.AddSpot(Alignment.Lower, 0, -12).AddReward("gift", card: "card-yellow", width: 66);
        view._img_challengetick = place.AddSpot(Alignment.LowerRight, -12, 16).AddPicture("check", 62).Object;
        view._img_padlock_01 = place.AddSpot(0, 6).AddPicture("lock", 84).Object;
    }

    static SceneObject Step()
    {
        var item = SceneObject.Dormant("pathItem", RectTransform.At(0, 0, 120, 190));
        // The road is split at the middle of the step, and both halves fill from the bottom. A
        // step that is reached but not passed can so have the lower half full and the upper one
        // empty.
        var (above, below) = (AddPath(item, RectTransform.At(0, 48, PathWidth, 95), ImageFill.FromBottom), AddPath(item, RectTransform.At(0, -48, PathWidth, 95), ImageFill.FromBottom));
        var view = item.Add<PathItem>(v => (v._img_top_fill, v._img_bottom_fill) = (above, below));
        (view._img_grey, view._img_grey_icon) = AddFace("card", "lock");
        (view._img_yellow, view._img_yellow_icon) = AddFace("card-yellow", "star");
        (view._img_green, view._img_green_icon) = AddFace("card-green", "check");
        // Added after the three faces, so the number stays readable over whichever of them is
        // shown.
        view._lbl_path_level = item.AddHeadline("1", 34, Paints.Night, RectTransform.At(0, -28, 110, 46));
        return item;

        (SceneObject Face, Image Icon) AddFace(string card, string picture)
        {
            // The faces for locked, current and done lie in the same place, and the view gets each
            // with its icon.
            var face = item.AddChild(card, RectTransform.At(0, 0, 112, 112));
            face.Add<Image>(image => image._sprite = Art.Sprite(card));
            return (face, face.AddSpot(0, 18).AddPicture(picture, 54));
        }
    }

    static SceneObject Feature()
    {
        var item = SceneObject.Dormant("funcItem", RectTransform.At(0, 0, 170, 180));
        // The plate of the chosen entry is added first, so it lies behind the icon and the name.
        var chosen = item.AddChild("img_ck", RectTransform.Filling()).Add<Image>(image => image._sprite = Art.Sprite("card-yellow"));
        item.Add<TouchArea>();
        var line = item.AddChild("img_line", RectTransform.At(Alignment.Right, 3, 0, 5, 130)).Add<Image>(image =>
            (image._sprite, image._color) = (Art.Sprite("white-round"), Color.White.WithAlpha(0.35f)));
        var icon = item.AddSpot(0, 18).AddPicture("shop", 104);
        var name = item.AddHeadline("Shop", 28, Paints.Night, RectTransform.At(0, -58, 150, 40));
        var news = item.AddDot();
        // The view gets the dot's image and not its object, so the object has to be active for the
        // image to be seen.
        news.SetActive(true);
        var padlock = item.AddSpot(40, -10).AddPicture("lock", 60);
        var button = item.AddClick();
        item.Add<FuncItem>(view =>
        {
            (view._btn_item, view._img_icon, view._lbl_func, view._img_line) = (button, icon, name, line);
            (view._img_ck, view._img_rd, view._img_lock) = (chosen, news.Get<Image>()!, padlock);
        });
        return item;
    }

    static SceneObject Choice()
    {
        var item = SceneObject.Dormant("defaultItem", RectTransform.At(0, 0, 150, 150));
        item.Add<Image>(image => image._sprite = Art.Sprite("card-blue"));
        var picture = item.AddSpot(0, 4).AddPicture("gift", 104);
        var check = item.AddSpot(Alignment.LowerRight, -14, 18).AddPicture("check", 58);
        var button = item.AddClick();
        // The background field gets the button that covers the item, not the blue image.
        item.Add<DefaultItem>(view => (view._img_bg, view._img_default, view._img_default_ck) = (button, picture, check));
        return item;
    }

    /// <summary>A way in the dark, and the part of it that is walked.</summary>
    static Image AddPath(SceneObject item, RectTransform place, ImageFill fill)
    {
        // Returns the image of the walked part, whose fill amount the view can change. Inset by 3
        // on each side, it is 12 thick in a road of 18.
        var way = item.AddFree("path", place);
        way.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("bar-track"), false));
        return way.AddChild("fill", RectTransform.Filling(3, 3, 3, 3)).Add<Image>(image =>
            (image._sprite, image._fill, image._isTouchable) = (Art.Sprite("bar-fill-green"), fill, false));
    }
}
