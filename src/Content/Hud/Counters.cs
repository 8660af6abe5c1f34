/*
 * Builds the pills that show coins, lives and other props, each with an icon that is also the
 * landing place of flying rewards. AddCoinCounter and AddLivesCounter share AddCounter for the
 * plate and the icon, then put a text and a plus on it, while AddPropCounter works on what
 * AddResource has built. Each of the three hands its icon to Receive with the keys that land
 * there, and then adds the component that holds the texts and pictures. AddCoinFlight comes after
 * a counter, because it aims at that counter's icon.
 */
using Game;
using Toolbox;

namespace Content;

/// <summary>What the player has, always in sight: coins, lives and boosters. Rewards fly there, and the green plus leads to more.</summary>
static class Counters
{
    const float Height = 62;

    /// <param name="plus">Whether a press opens the shop.</param>
    public static PropItem AddCoinCounter(this SceneObject parent, float width = 204, bool plus = true)
    {
        var (counter, icon) = parent.AddCounter("coin", width);
        var count = counter.AddCount(plus);
        // Without a plus both the picture and the button stay null, so the pill can't be pressed.
        var add = plus ? counter.AddPlus() : null;
        counter.Receive(icon.Object, "coins");
        return counter.Add<PropItem>(item =>
        {
            (item._propType, item._propImg, item._countObj, item._countTxt) = (EPropType.kGold, icon, count.Object, count);
            (item._addImg, item._propBtn) = (add, plus ? counter.Add<Button>() : null);
        });
    }

    /// <summary>The plain pill, without a way to more.</summary>
    public static PropItem AddPropCounter(this SceneObject place, EPropType type, string picture, float width)
    {
        // AddResource returns only the text, so the pill is reached as its parent and the icon by
        // its name. If the nesting or the name "icon" changes there, this breaks.
        var text = place.AddResource(picture, width: width);
        var pill = text.Object.Transform.Parent!.Object;
        var icon = pill.Find<Image>("icon")!;
        // The icon gets one subscriber for each key, so several rewards can land on the same pill.
        pill.Receive(icon.Object, RewardData.KeysOf(type));
        return pill.Add<PropItem>(item => (item._propType, item._countTxt, item._propImg) = (type, text, icon));
    }

    /// <summary>The heart with the number of lives on it, and the time beside it.</summary>
    public static PowerTimer AddLivesCounter(this SceneObject parent, float width = 204)
    {
        var (counter, icon) = parent.AddCounter("heart", width);
        var lives = icon.Object.AddHeadline("5", 34, Paint.Red.Edge(), RectTransform.Filling(8, 12, 8, 8));
        // Added after the number and as large as the heart, so it covers the number once it is
        // switched on.
        var infinite = icon.Object.AddChild("infinite", RectTransform.Filling());
        infinite.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("heart-infinite"), false));
        infinite.SetActive(false);
        // This text holds the time; the number of lives stands on the heart.
        var time = counter.AddCount(plus: true);
        var add = counter.AddPlus();
        counter.Receive(icon.Object, "lives");
        return counter.Add<PowerTimer>(timer =>
            (timer._curPowerObj, timer._curPowerTxt, timer._infinitePowerObj, timer._timerTxt, timer._curAddImg) = (lives.Object, lives, infinite, time, add));
    }

    /// <summary>Coins that burst out here and fly into the counter.</summary>
    public static UICurrencyCollect AddCoinFlight(this SceneObject parent, PropItem counter)
    {
        // The counter must already have its _propImg, as AddCoinCounter and AddPropCounter give
        // it, because its transform is where the coins end.
        var flight = parent.AddFree("flight", RectTransform.At(0, 0, 0, 0));
        var coin = flight.AddFree("coin", RectTransform.At(0, 0, 72, 72));
        coin.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("coin"), false));
        return flight.Add<UICurrencyCollect>(c =>
        {
            (c._prefab, c._collectTarget, c._currencyExpType, c._endScale) = (coin.Transform, counter._propImg!.Transform, UICurrencyCollect.CurrencyExpType.kExpo, 0.8f);
            (c._maxIcon, c._range, c._expTime, c._minTimeToCollect, c._maxTimeToCollect, c._randomBezierFac) = (15, 1.7f, 0.4f, 0.45f, 0.9f, 2);
        });
    }

    static (SceneObject Counter, Image Icon) AddCounter(this SceneObject parent, string picture, float width)
    {
        var counter = parent.AddPart($"{picture} counter", width, Height);
        counter.Add<Image>(image => image._sprite = Art.Sprite("resource-bar"));
        var icon = counter.AddFree("icon", RectTransform.At(Alignment.Left, -20, 2, 78, 78)).Add<Image>(image =>
            (image._sprite, image._keepsAspect, image._isTouchable) = (Art.Sprite(picture), true, false));
        // The pivot moves to the middle, so that the icon scales about its centre. The position
        // moves with it to keep the icon where it was: the left edge at -20 plus half of 78 gives
        // 19.
        icon.Rect._pivot = new(0.5f);
        icon.Rect._anchoredPosition = new(19, 2);
        return (counter, icon);
    }

    /// <summary>
    /// The margins keep clear of the neighbours: the icon ends at 19 + 39 = 58, and the plus covers
    /// the last 40. A pill of 204 leaves 100 for the text with a plus, and 120 without.
    /// </summary>
    static Text AddCount(this SceneObject counter, bool plus) =>
        counter.AddHeadline("0", 32, Paints.Night, RectTransform.Filling(62, 8, plus ? 42 : 22, 6));

    /// <summary>
    /// Neither picture takes touches, so a press on the plus goes to the pill behind it, where
    /// AddCoinCounter puts its button.
    /// </summary>
    static Image AddPlus(this SceneObject counter)
    {
        var plus = counter.AddFree("plus", RectTransform.At(Alignment.Right, 10, 1, 50, 53));
        plus.AddChild("sign", RectTransform.At(0, 2, 34, 34)).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("sign-plus"), false));
        return plus.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("button-round-green"), false));
    }
}
