using Content.ConfigTables;
using Game;

namespace Content;

/// <summary>What shows a themed event outside its map, dressed for each season.</summary>
static class ThemeWidgets
{
    /// <summary>What isn't listed here wears the first one.</summary>
    static readonly (EThemeGroup Theme, string Name, string Icon, Paint Paint)[] s_designs =
    [
        (EThemeGroup.kNone, "New season", "map", Paint.Blue),
        .. ThemedEvents.Seasons.Select(season => ((EThemeGroup)season.Gp, season.GpName, season.GpIcon, PaintOf((EThemeGroup)season.Gp))),
    ];

    /// <summary>A sign with the name of the season that runs, which leads to its map.</summary>
    public static void AddThemeGate(this SceneObject place)
    {
        var entrance = place.AddThemeEntrance();
        place.Add<ThemeGate>(gate => gate._entrance = entrance);
    }

    /// <summary>The sign alone, for any theme.</summary>
    public static ThemeEntranceWrapper AddThemeEntrance(this SceneObject place)
    {
        var signs = place.AddChild("signs", RectTransform.At(0, 0, 0, 0));
        var entrances = s_designs.Select(design => AddEntrance(signs, design.Name, design.Icon, design.Paint, design.Theme)).ToList();
        return signs.Add<ThemeEntranceWrapper>(wrapper => wrapper._entrances = entrances);
    }

    /// <summary>How much of a level is done.</summary>
    public static ThemeBarWrapper AddThemeBar(this SceneObject place)
    {
        var bars = s_designs.Select(design => AddBar(place, design.Icon, design.Paint, design.Theme)).ToList();
        return place.Add<ThemeBarWrapper>(wrapper => wrapper._bars = bars);
    }

    static Paint PaintOf(EThemeGroup season) => season switch
    {
        EThemeGroup.kVDay => Paint.Pink,
        EThemeGroup.kPsd => Paint.Green,
        EThemeGroup.kWDay => Paint.Purple,
        EThemeGroup.kEaster => Paint.Orange,
        _ => Paint.Blue,
    };

    static ThemeEntrance AddEntrance(SceneObject signs, string name, string icon, Paint paint, EThemeGroup theme)
    {
        // Badges have room for two columns on both sides.
        const float width = 276, height = 92;
        var sign = signs.AddChild(icon, RectTransform.At(0, 0, width, height));
        sign.Add<Image>(image => image._sprite = Art.Sprite(paint.Of("button-small")));
        sign.AddSpot(Alignment.Left, 46, 5).AddPicture(icon, 84);
        sign.AddHeadline(name, 29, paint.Edge(), RectTransform.At(40, 20, 176, 40));
        var time = sign.AddHeadline("", 25, paint.Edge(), RectTransform.At(40, -14, 176, 34));
        var button = sign.AddClick();
        return sign.Add<ThemeEntrance>(entrance => (entrance._group, entrance._btn_theme, entrance._lbl_time) = (theme, button, time));
    }

    static ThemeBar AddBar(SceneObject place, string icon, Paint paint, EThemeGroup theme)
    {
        var bar = place.AddChild(icon, RectTransform.Filling());
        // It reaches down over the board.
        bar.Add<CanvasGroup>(group => group._blocksTouches = false);
        var (fill, step) = bar.AddBar(paint, 300, 42);
        step.Rect.SetOffsets(new(196, 2), new(-16, 0));
        var level = bar.AddHeadline("", 25, Paints.Night, RectTransform.At(-22, 1, 150, 36));
        if (theme != EThemeGroup.kNone)
            bar.AddSpot(Alignment.Left, 34, 0).AddPicture(icon, 70);
        return bar.Add<ThemeBar>(design => (design._group, design._fill, design._lbl_step, design._lbl_level) = (theme, fill, step, level));
    }
}
