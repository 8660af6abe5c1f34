using Game;

namespace Content.Decoration;

/// <summary>The window in which the garden floats, with all that the player has built.</summary>
static class RoomWindow
{
    /// <summary>The player looks down on it.</summary>
    public static readonly Quaternion View = Quaternion.Inverse(Angles.FromEuler(38, 0, 0));

    /// <summary>Units of the design to one of the island.</summary>
    public const float Scale = 39;

    /// <summary>Before the sheet, which would cut it, and not so near that the eye would.</summary>
    public const float Nearness = 11;

    public static void Pack(Package package, string theme, string token)
    {
        var popup = WindowFrame.Page("main_popup");
        popup.AddBackground("background-sky");
        var stage = popup.AddChild("stage", RectTransform.Filling());
        var garden = stage.AddChild("garden", new Transform { _position = new(0, -40, -Nearness * Scale), _rotation = View, _scale = new(Scale) });
        var (_, slots) = garden.AddIsland();
        // It is always day there, whatever the lobby's light.
        stage.AddChild("light", new Transform { _rotation = Angles.Look(new(0.25f, -0.32f, 0.9f), Vector3.UnitY) })
            .Add<Light>(light => (light._turnsWithCamera, light._color, light._strength) = (true, new(1, 0.98f, 0.93f), 1.08f));

        // The island is drawn over its own canvas.
        var front = stage.AddChild("front", RectTransform.Filling());
        front.Add<Canvas>(canvas => (canvas._sortsItself, canvas._sortingOrder) = (true, 1));
        var festivity = front.AddChild("festivity", RectTransform.Filling());
        festivity.SetActive(false);
        festivity.AddConfetti();

        var sign = front.AddFree("sign", RectTransform.At(Alignment.Upper, 0, -34, 560, 122));
        sign.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("ribbon-green"), false));
        sign.AddHeadline("Sky garden", 54, Paint.Green.Edge(), RectTransform.Filling(80, 34, 80, 12));
        var close = front.AddFree(WindowFrame.Close, RectTransform.At(Alignment.UpperRight, -16, -34, 80, 85)).MakeRound("sign-close", Paint.Red);
        var info = front.AddFree("info", RectTransform.At(Alignment.UpperLeft, 16, -34, 80, 85)).MakeRound("sign-info", Paint.Blue);
        DecorationGarden.AddTokenCounter(front.AddSpot(Alignment.Upper, 0, -196), token);

        var foot = front.AddSpot(Alignment.Lower, 0, 0);
        var progress = foot.AddSpot(0, 232).AddCountingBar(Paint.Green, 440, 54);
        progress.Object.AddFree("gift", RectTransform.At(Alignment.Right, 34, 4, 84, 84)).Add<Image>(image =>
            (image._sprite, image._keepsAspect, image._isTouchable) = (Art.Sprite("gift"), true, false));
        var complete = foot.AddSpot(0, 250).AddPart("complete", 440, 96);
        complete.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("banner"), false));
        complete.AddHeadline("All done!", 42, Paint.Orange.Edge(), RectTransform.Filling(50, 20, 50, 12));
        var decorate = foot.AddSpot(0, 124).AddButton("Decorate", width: 360, height: 132).Invite();
        package.AddPopup<DecorationEventMainPopup>($"{theme}/main_popup", popup, view =>
        {
            (view._progressBar, view._infoButton, view._decorateButton, view._closeButton) = (progress, info, decorate, close);
            (view._decorateLabel, view._decorateLabelComplete) = (decorate.Label(), "Shop");
            (view._stage, view._slots, view._completeSign, view._festivity) = (stage, slots, complete, festivity);
            // The next time it may be another event's garden.
            view._isDestroyedOnClose = true;
        });
    }
}
