/*
 * Builds the layer for all that flies across the level screen and hands its templates to the view.
 * The golden screw, the burst of coins and the booster are each made once and kept inactive. The
 * named effects of LevelEffects join them in the same layer, so they too are drawn over the play
 * table.
 */
using Game;
using Toolbox;

namespace Content;

/// <summary>What flies over the level screen, and the effects that boards ask for by name.</summary>
static class LevelFlights
{
    public static void Add(LevelView view, SceneObject screen, Transform coins)
    {
        var sky = screen.AddChild("flights", RectTransform.Filling());
        // Takes no touches of its own, so presses go through the whole layer to the buttons below.
        sky.AddCanvasOverTable();
        view._flyPoint = sky.AddFree("bend", RectTransform.At(0, 40, 0, 0)).Transform;
        view._flyGolden = AddTemplate("golden screw");
        view._flyGolden.AddPicture("screw-gold", 64);

        var burst = AddTemplate("coins");
        var coin = burst.AddFree("coin", RectTransform.At(0, 0, 62, 62));
        coin.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("coin"), false));
        // The coin inside the burst is what gets multiplied; its goal is the picture in the coin
        // counter, which must be built before this method runs.
        view._flyCurrency = burst.Add<UICurrencyCollect>(c =>
        {
            (c._prefab, c._collectTarget, c._currencyExpType, c._endScale) = (coin.Transform, coins, UICurrencyCollect.CurrencyExpType.kExpo, 0.8f);
            (c._maxIcon, c._range, c._expTime, c._minTimeToCollect, c._maxTimeToCollect, c._flyType) = (15, 1.1f, 0.35f, 0.45f, 0.75f, UICurrencyCollect.EnumFlyType.kLine);
        });

        var booster = AddTemplate("booster");
        booster.AddFree("glow", RectTransform.At(0, 0, 230, 230)).Add<Image>(image => (image._sprite, image._color, image._isTouchable) = (Art.Sprite("glow"), Color.Hex("#FFF2B8"), false));
        var icon = booster.AddSpot(0, 0).AddPicture("hammer", 120);
        var amount = booster.AddHeadline("", 40, Paints.Night, RectTransform.At(46, -46, 110, 54));
        view._flyItem = booster.Add<RewardItem>(item => (item._icon, item._amount) = (icon, amount));

        view._effects = LevelEffects.Add(sky);

        SceneObject AddTemplate(string name)
        {
            var template = sky.AddFree(name, RectTransform.At(0, 0, 0, 0));
            template.SetActive(false);
            return template;
        }
    }
}
