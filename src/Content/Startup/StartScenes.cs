/*
 * Puts three scenes into the bundle "start": one with just an InitLoader, "init" with services,
 * settings, receivers, cameras and canvases, and the START scene. Each helper builds one root
 * object, and Pack hands them over in the order they take in the scene. The way on from "init"
 * leads through the gate, whose inactive child carries the loader of START. Components that need
 * one another are wired by passing what Add returned into a later callback, so the order of those
 * calls matters.
 */
using Game;
using Runtime;

namespace Content;

/// <summary>The scene that a program opens, the one that it leads to, which starts the runtime, and the start of the game itself.</summary>
sealed class StartScenes : IBundleAuthor
{
    public const string First = "first";

    /// <summary>A hundred units of the design make one of the world, so that effects keep their size in the interface.</summary>
    const float UnitsHigh = 13.34f;

    public void Pack(Package package)
    {
        var bundle = package.Bundle("start");
        bundle.AddScene(First, Loader());
        bundle.AddScene("init", Services(), GameSettings(), Receivers(), SafeArea(), Eye(), Interface(), TitleScreen(), Gate());
        bundle.AddScene(SceneNameConstants.START, Start());
    }

    static SceneObject Loader()
    {
        var loader = SceneObject.Dormant("loader");
        loader.Add<InitLoader>();
        return loader;
    }

    // The first of its scene: what follows gets its services from here.
    public static SceneObject Services()
    {
        var services = SceneObject.Dormant("services");
        services.Add<ProjectInstaller>();
        services.Add<ClientInstaller>();
        services.Add<EngagementFeaturesInstaller>();
        return services;
    }

    /// <summary>
    /// The child has a switch of its own, apart from the gate's. While it is off its
    /// SceneAutoLoader stays still, and RuntimeGate holds the reference through which START can be
    /// let in.
    /// </summary>
    static SceneObject Gate()
    {
        var gate = SceneObject.Dormant("gate");
        var game = gate.AddChild("game");
        game.SetActive(false);
        game.Add<SceneAutoLoader>(loader => loader._sceneKey = SceneNameConstants.START);
        gate.Add<RuntimeGate>(g => g._game = game);
        return gate;
    }

    static SceneObject Start()
    {
        var start = SceneObject.Dormant("start");
        start.Add<StopwatchMarker>(marker => marker._key = StopwatchConst.TOTAL_STARTUP);
        start.Add<GameStart>();
        return start;
    }

    // Below the windows: new content that is fetched first shows there how far it is.
    static SceneObject TitleScreen()
    {
        var screen = SceneObject.Dormant("title screen");
        screen.Layer = UIRoot2d.RenderLayer;
        // Depth 5 draws before the interface camera at 10, which clears only depth, so the picture
        // stays visible wherever no window covers it. An orthographic size is half the height of
        // the view: 6.67 here, for 13.34 units or 1334 of the design.
        var camera = screen.AddChild("camera").Add<Camera>(c =>
        {
            (c._mask, c._depth) = (1 << UIRoot2d.RenderLayer, 5);
            (c._isOrthographic, c._orthographicSize) = (true, UnitsHigh / 2);
        });
        var sheet = screen.AddChild("sheet", new RectTransform());
        sheet.Add<Canvas>(c => c._camera = camera);
        // The loading view calls the same method, so house and title follow the same layout in
        // both.
        LoadingScreen.AddPicture(sheet);
        return screen;
    }

    static SceneObject GameSettings()
    {
        var game = SceneObject.Dormant("game");
        game.Add<UpdateVersionClearPrefs>();
        game.Add<GameApp>(app => app._gameKey = "screws");
        game.Add<GameABTestMgr>(GameVariants.Describe);
        game.Add<NotifyMgr>(reminders => (reminders._dayPassedTitle, reminders._dayPassedTexts) = ("Toys and Screws",
        [
            "A new toy is on the table. Can you take it apart?",
            "Your boxes are empty, and the screws are all still in. Come and play!",
            "Left, right, and out it comes: a few screws do you good today.",
            "Something is loose here. Come back before it falls apart without you!",
            "Five minutes, one toy, no screw left in it. Deal?",
        ]));
        return game;
    }

    /// <summary>Who hears how the levels go.</summary>
    public static SceneObject Receivers()
    {
        var receivers = SceneObject.Dormant("receivers");
        // Both analyses must exist before the manager, whose list takes them, and the manager and
        // adverts before the center. A further analysis has to be put into that list too, or the
        // manager gets no reference to it here.
        var publisher = receivers.Add<QuorvinAnalysisFix>();
        var studio = receivers.Add<MorvaneAnalysis>();
        var analysis = receivers.Add<AnalysisManager>(manager => manager._analysesList = [publisher, studio]);
        var adverts = receivers.Add<AdManager>();
        receivers.Add<VantorSdkCenter>(center => (center._analysisMgr, center._adMgr) = (analysis, adverts));
        return receivers;
    }

    static SceneObject SafeArea()
    {
        var area = SceneObject.Dormant("safe area");
        area.Add<SafeAreaMgr>(manager => (manager._isTopEnabled, manager._isBottomEnabled) = (true, true));
        area.Add<BannerAreaMgr>(manager => manager._isAutoUICamera = true);
        return area;
    }

    static SceneObject Eye()
    {
        var eye = SceneObject.Dormant("main camera");
        // The complement of one bit keeps every layer except that of the interface, which has
        // cameras of its own; without it this camera would draw that layer as well.
        var camera = eye.Add<Camera>(c => (c._isMain, c._mask) = (true, ~(1 << UIRoot2d.RenderLayer)));
        eye.Add<SafeAreaCamera>();
        eye.Add<BannerAreaCamera>();
        eye.Add<CameraGroup>(group => group._gameCamera = camera);
        return eye;
    }

    /// <summary>The canvas of all windows, and the camera that shows it over everything else.</summary>
    public static SceneObject Interface()
    {
        var holder = SceneObject.Dormant("interface");
        holder.Layer = UIRoot2d.RenderLayer;
        var camera = holder.AddChild("interface camera").Add<Camera>(c =>
        {
            (c._mask, c._depth, c._clear) = (1 << UIRoot2d.RenderLayer, 10, CameraClear.Depth);
            (c._isOrthographic, c._orthographicSize) = (true, UnitsHigh / 2);
        });
        camera.Object.Add<SafeAreaCamera>();
        // A mask of 0 draws no objects, and the viewport starts at the top edge with no height, so
        // as built it covers nothing. UIRoot2d gets the reference below.
        var notchMask = holder.AddChild("notch mask camera").Add<Camera>(c => (c._mask, c._depth, c._viewport) = (0, 100, new(0, 1, 1, 0)));
        var root = holder.AddChild("windows", new RectTransform());
        root.Add<Canvas>(c => c._camera = camera);
        // GetNames returns the names in the order of their values, and on a canvas later siblings
        // lie over earlier ones. The values of UILayer therefore decide which windows cover which.
        foreach (var layer in Enum.GetNames<UILayer>())
            root.AddChild(layer, RectTransform.Filling());
        root.Add<UIRoot2d>(r => (r._uiCam, r._notchMaskCam) = (camera, notchMask));
        return holder;
    }
}
