/*
 * Builds a screen with two pages, a yard with a chest and a workshop, along with the controllers
 * they work with. Build clears the save, puts everything together on a dormant screen, copies that
 * to the high layer and only then asks for the yard to be shown. The Add methods return page
 * components whose fields already point to their buttons and pictures. Currencies, effects and
 * upgrades are set up as small databases in code, on the same screen object as the page
 * controller.
 */
using Content;
using Runtime;
using Toolbox;

namespace Gallery;

/// <summary>A chest whose coins fly into the purse, and over it a workshop to spend them in.</summary>
static class WorkshopPage
{
    public static void Build(Stage stage) => WindowsPage.Open(stage, () =>
    {
        // Starts from an empty save each time, so that coins and upgrades of an earlier visit do
        // not change what the page shows. It comes before any controller is added.
        SaveController.Initialise(useAutoSave: false, clearSave: true);
        var screen = SceneObject.Dormant("screen", RectTransform.Filling());
        // The workshop is added after the yard, so it lies over it. The same array goes to the
        // page controller below.
        UIPage[] pages = [AddYard(screen.AddChild("yard", RectTransform.Filling())), AddWorkshop(screen.AddChild("workshop", RectTransform.Filling()))];
        AddCurrencies(screen);
        AddEffects(screen);
        screen.Add<UpgradesController>(upgrades => upgrades._upgradesDatabase = new() { _upgrades = [Hammer()] });
        // The cloud is fetched from the screen here, so AddCurrencies has to run before this line.
        screen.Add<UIController>(controller => (controller._pages, controller._currencyCloud) = (pages, screen.Get<CurrencyCloud>()));

        screen.Add<CustomInitialiser>();
        screen.Copy(UIRoot2d.Instance!.GetLayer(UILayer.HighLayer));
        // Started without waiting, because the page is shown a frame later and Build cannot wait
        // for it.
        ShowYard().Forget();
    });

    static async Task ShowYard()
    {
        // The pages are ready after their first frame.
        await Frames.Next();
        UIController.ShowPage<ChestYard>();
    }

    static ChestYard AddYard(SceneObject yard)
    {
        yard.Add<Canvas>();
        var chest = yard.AddSpot(0, 60).AddPicture("chest-gold-open", 380);
        // The object itself has no size; the dust spreads over the 240 by 60 that its settings
        // give.
        chest.Object.AddChild("dust", RectTransform.At(0, 50, 0, 0)).Add<UIParticleEmitter>(dust => dust._settings = GoldDust());
        // After the chest, so that its coins fly before it.
        var purse = yard.AddSpot(Alignment.Upper, 0, -90).AddResource("coin", width: 220);
        var open = yard.AddSpot(Alignment.Lower, -150, 170).AddButton("Open", icon: "coin", width: 260);
        var enter = yard.AddSpot(Alignment.Lower, 150, 170).AddButton("Workshop", Paint.Purple, width: 260);
        return yard.Add<ChestYard>(page => (page._purse, page._chest, page._open, page._enter) = (purse, chest.Rect, open, enter));
    }

    static Workshop AddWorkshop(SceneObject workshop)
    {
        workshop.Add<Canvas>();
        // The group sits on the backdrop alone, so fading it leaves the panel in front as it is.
        var shade = workshop.AddBackdrop(0.6f).Object.Add<CanvasGroup>();
        var panel = workshop.AddPanel(560);
        panel.AddRibbon("Workshop", Paint.Purple);
        var close = panel.AddClose();
        var hammer = panel.AddCard(440, 330, "card-blue").AddPicture("hammer", 230);
        var level = panel.AddText("", 34, 440);
        var buy = panel.AddButton("", icon: "coin");
        // Panel and shade are handed over separately, so the page can move the one and fade the
        // other. The level text and the buy button are still empty and wait for the page to fill
        // them.
        return workshop.Add<Workshop>(page =>
        {
            (page._panel, page._shade) = (new() { RectTransform = (RectTransform)panel.Transform }, new() { FadeCanvasGroup = shade });
            (page._close, page._hammer, page._level, page._buy) = (close, hammer.Rect, level, buy);
        });
    }

    static void AddCurrencies(SceneObject screen)
    {
        // A dormant object that the cloud gets as the pattern for its coins. It takes no touches,
        // so coins in flight do not cover the buttons below them.
        var coin = SceneObject.Dormant("coin", RectTransform.At(0, 0, 84, 84));
        coin.Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("coin"), false));
        var words = screen.AddSpot(0, 0).AddTitle("", 64);
        // There is just one kind of money, with the same picture as the flying coins.
        screen.Add<CurrenciesController>(purse => purse._currenciesDatabase = new() { _currencies = [new() { Icon = Art.Sprite("coin") }] });
        screen.Add<CurrencyCloud>(cloud => (cloud._floatingCloudCases, cloud._floatingText) = ([new() { Name = "coins", Prefab = coin, CloudRadius = 190 }], words));
    }

    static void AddEffects(SceneObject screen)
    {
        var ring = SceneObject.Dormant("ring");
        // The ring is drawn at 5 and 4.5 and then scaled by 0.1, so it ends up at 0.5 and 0.45
        // with a thickness of 0.01. The material is see-through, because the gradient below fades
        // it out.
        ring.Add<MeshRenderer>(r => (r._mesh, r._materials) =
            (Solids.Plate(Outline.Ring(5f, 4.5f), 0.1f).Scale(0.1f).ToMesh("ring"), [new("unlit", Color.White) { IsSeeThrough = true }]));
        var stars = SceneObject.Dormant("stars");
        stars.Add<Particles>(fx =>
        {
            (fx._duration, fx._bursts, fx._isFlat) = (0.1f, [new(0, 26)], true);
            (fx._speed, fx._drag, fx._gravity, fx._life) = (new(300, 900), 1.6f, new(0, -700, 0), new(0.7f, 1.1f));
            (fx._size, fx._angle, fx._spin, fx._sprites, fx._colors) = (new(24, 46), new(0, 360), new(-200, 200), [Art.Sprite("confetti")], Festivity.Colors);
        });
        screen.AddChild("effects", RectTransform.At(0, 0, 0, 0)).Add<KvrPoolManager>();
        screen.Add<ParticlesController>(effects =>
        {
            effects._particles = [new("stars", stars)];
            // The colour goes from white over gold at half time to an orange with no opacity, so
            // the ring has vanished when it ends rather than being cut off.
            effects._ringEffectController = new()
            {
                IsActive = true,
                RingEffectPrefab = ring,
                DefaultGradient = new(new(0, Color.White), new(0.5f, new(1f, 0.85f, 0.3f)), new(1, new(1f, 0.6f, 0.2f, 0f))),
            };
        });
    }

    static UIParticleSettings GoldDust()
    {
        var speck = SceneObject.Dormant("speck", new RectTransform());
        // Image and particle sit on the same object, and the particle keeps a reference to the
        // image. No sprite is set here, since the settings below carry it.
        speck.Add<UIParticle>(particle => particle._image = speck.Add<Image>(image => image._isTouchable = false));
        // At 16 specks a second that live 1.2 to 2 seconds, about 19 to 32 are in the air at once.
        // The curve takes a speck from 0.2 of its size to full size at 0.3 of its life and then
        // down to nothing, so none disappears abruptly.
        return new()
        {
            _uiParticlePrefab = speck,
            _sprite = Art.Sprite("glow"),
            _emissionPerSecond = 16,
            _shape = UIParticleSettings.Shape.Rect,
            _rectSize = new(240, 60),
            _lifetime = new(1.2f, 2f),
            _speed = new(90, 190),
            _angle = new(-25, 25),
            _startSize = new(50, 110),
            _startDuoColor = new(new(1f, 0.95f, 0.6f), new(1f, 0.8f, 0.3f)),
            _scaleCurve = Curve.Through(0f, 0.2f, 0.3f, 1f, 1f, 0f),
        };
    }

    /// <summary>
    /// The first stage sets no price, being where the hammer starts. The three that follow cost
    /// 100, 200 and 400, so 700 coins buy them all.
    /// </summary>
    static ExampleUpgrade Hammer() => new()
    {
        _upgradeType = UpgradeType.PlayerStrength,
        _title = "Hammer",
        _upgrades = [new() { Value = 10 }, new() { Value = 15, Price = 100 }, new() { Value = 25, Price = 200 }, new() { Value = 40, Price = 400 }],
    };
}
