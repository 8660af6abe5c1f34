/*
 * Builds the lobby's button to the theme maps, with one full look per season lying in the same
 * place. AddThemeDoor makes the part and has AddDesign build a ThemeEntrance for each row of
 * s_designs. The entrances go to one ThemeEntranceWrapper, which the returned ThemeDoor holds. No
 * look is chosen or hidden here; each entrance only carries its group.
 */
using Game;

namespace Content.Maps;

/// <summary>The lobby's way to the maps, dressed for each season.</summary>
static class ThemeDoors
{
    /// <summary>
    /// The row for kNone is the look outside the other four groups, and AddDesign gives it no time
    /// label.
    /// </summary>
    static readonly (EThemeGroup Group, string Picture, string Card)[] s_designs =
    [
        (EThemeGroup.kNone, "theme-christmas", "card-blue"),
        (EThemeGroup.kVDay, "theme-valentine", "card-pink"),
        (EThemeGroup.kPsd, "theme-clover", "card-green"),
        (EThemeGroup.kWDay, "theme-flowers", "card-purple"),
        (EThemeGroup.kEaster, "theme-easter", "card-yellow"),
    ];

    public static ThemeDoor AddThemeDoor(this SceneObject place)
    {
        // It hides itself, and the door stays to open it again.
        var door = place.AddPart("theme", 112, 130);
        var entrances = door.AddChild("entrances", RectTransform.Filling());
        var wrapper = entrances.Add<ThemeEntranceWrapper>(w => w._entrances = [.. s_designs.Select(design => AddDesign(entrances, design.Group, design.Picture, design.Card))]);
        return door.Add<ThemeDoor>(d => d._entrance = wrapper);
    }

    static ThemeEntrance AddDesign(SceneObject entrances, EThemeGroup group, string picture, string card)
    {
        // The group's name becomes the object's name, so each group may have just one row.
        var design = entrances.AddChild(group.ToString(), RectTransform.Filling());
        var face = design.AddFree("face", RectTransform.At(0, 8, 112, 112));
        face.Add<Image>(image => image._sprite = Art.Sprite(card));
        var icon = face.AddSpot(0, 4).AddPicture(picture, 92);
        icon.Object.Add<Animator>(animator => animator._controller = Art.Once(Motions));
        // Stays null for kNone, so whoever uses _lbl_time must expect that.
        var time = group == EThemeGroup.kNone ? null : AddTime(design);
        var button = face.AddClick();
        return design.Add<ThemeEntrance>(entrance => (entrance._group, entrance._btn_theme, entrance._lbl_time) = (group, button, time));
    }

    static Text AddTime(SceneObject design)
    {
        var pill = design.AddFree("time", RectTransform.At(Alignment.Lower, 0, -8, 118, 38));
        pill.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("resource-bar"), false));
        return pill.AddHeadline("", 22, Paints.Night, RectTransform.Filling(6, 2, 6, 2));
    }

    /// <summary>
    /// The icon rests until 2.6, swings 8, -8 and 4 degrees, stands straight at 3.25 and starts
    /// over.
    /// </summary>
    static AnimatorController Motions() => new AnimatorController("theme door").State(new AnimationClip("call")
        .Turn("", new(0, default), new(2.6f, default), new(2.75f, new(0, 0, 8)), new(2.95f, new(0, 0, -8)), new(3.1f, new(0, 0, 4)), new(3.25f, default)).Loop());
}
