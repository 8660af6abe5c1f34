/*
 * Builds the scene in which levels are played and packs it into the bundle "play". Pack makes the
 * scenery first, since Board stores it in the level's settings, and Board before Services, since
 * the area initializer there receives those settings. LevelScreen.Make returns, along with the
 * interface, the action with which Services adds the interface's installer. Two cameras show the
 * board, one above the table's edge and one for the view below it, over the picture that the
 * scenery's own camera draws.
 */
using Content.Rooms;
using Game;
using LevelConfig = Game.LevelConfig;

namespace Content;

/// <summary>
/// The scene in which levels are played: the board on its pivot before a calm background, and the play table on the
/// interface above. The view of the board ends behind the table.
/// </summary>
sealed class PlayScene : IBundleAuthor
{
    // The part of the screen's height that the table and the buttons below it take.
    const float TableShare = 0.256f;

    /// <summary>
    /// This is a layer's number and not a mask: the scenery's root takes it as it is, and its
    /// camera's mask is 1 &lt;&lt; 11, which is 2048.
    /// </summary>
    const int SceneryLayer = 11;

    public void Pack(Package package)
    {
        var scenery = Scenery();
        var (board, settings) = Board(scenery);
        var (screen, bindScreen) = LevelScreen.Make();
        package.Bundle("play").AddScene(SceneNameConstants.AREA, Services(settings.Level, settings.Camera, bindScreen), scenery, board, HomeStage.Make(), screen);
    }

    static SceneObject Services(LevelConfig level, CameraConfig camera, Action<GameplayUiInstaller> bindScreen)
    {
        var services = SceneObject.Dormant("services");
        // The type to add, GameplayUiInstaller, is inferred from the action's parameter.
        services.Add(bindScreen);
        services.Add<GameplayAreaInitializer>(area => (area._levelConfig, area._cameraConfig) = (level, camera));
        services.Add<LevelRunner>();
        services.Add<HomeView>();
        return services;
    }

    static (SceneObject Root, (LevelConfig Level, CameraConfig Camera) Settings) Board(SceneObject scenery)
    {
        var root = SceneObject.Dormant("play");
        var eye = root.AddChild("camera");
        // On a screen of 750 by 1334 the viewport is 1334 * 0.744, about 992 units high, so its
        // aspect of about 0.756 is just the least one set here. Only the depth is cleared, which
        // leaves the scenery's picture visible behind the board.
        var board = eye.Add<Camera>(camera =>
        {
            (camera._isMain, camera._depth, camera._clear, camera._mask) = (true, -1, CameraClear.Depth, BoardLayers.Mask);
            (camera._viewport, camera._leastAspect) = (new(0, TableShare, 1, 1 - TableShare), 750 / (1334 * (1 - TableShare)));
        });
        eye.Add<BannerAreaCamera>();
        var below = root.AddChild("camera below");
        below.Add<Camera>(camera => (camera._depth, camera._clear, camera._mask) = (-2, CameraClear.Depth, BoardLayers.Mask));
        below.Add<LowerView>(view => view._board = board);
        // The light points down and towards +z, as the view does, so it falls on the board's
        // front, which looks along -z.
        root.AddChild("light", new Transform { _rotation = Angles.Look(new(0.4f, -0.75f, 0.85f), Vector3.UnitY) }).Add<Light>(light => light._turnsWithCamera = true);
        // The pinch zoom and the settings' VCam must get this same camera, or pinching would act
        // on another view than the level's.
        var view = BoardView.AddTo(root, "view");
        var pivot = root.AddChild("pivot");
        var fixedEnd = root.AddChild("templates").AddChild("fixed end");
        fixedEnd.SetActive(false);
        return (root, (new()
        {
            DragRotator = pivot.Add<DragRotator>(rotator =>
            {
                (rotator._minDistance, rotator._hRotAngle, rotator._vRotAngle) = (0.16f, 280, 240);
                (rotator._dragRotDamping, rotator._maxRotSpeed, rotator._autoWait) = (8, 900, 8);
            }),
            PinchScaler = root.AddChild("zoom").Add<PinchScaler>(zoom => (zoom._scaleVCam, zoom._scaleParam) = (view, 5)),
            ScrewPrefab = Art.Once(ScrewTemplates.Screw).Root,
            SceneObj = scenery,
            TransparentMaterial = new("xray", new(0.45f, 0.8f, 1, 0.28f)) { IsSeeThrough = true },
            JointBody = fixedEnd.Add<Rigidbody>(body => body._isKinematic = true),
            PhysicsMat = new() { _friction = 0.4f, _bounce = 0.1f },
            DisappearY = -14,
            FlyDuration = 0.5f,
        }, new()
        {
            CMBrain = eye.Add<CMBrain>(),
            VCam = view,
            VPreview = BoardView.AddTo(root, "preview"),
            PreviewZoomScale = HomeStage.ViewScale,
            PreviewLean = HomeStage.ViewLean,
            PreviewHeightOffset = HomeStage.ViewRise,
            CamScaleArray = [1, 0.88f, 0.76f, 0.64f],
            DefCamScaleIndex = 0,
            CamPosiShow = new(0, 4, -31),
            CamRotShow = new(7, 0, 0),
        }));
    }

    /// <summary>A picture that covers every screen, and the board's soft shadow on it.</summary>
    static SceneObject Scenery()
    {
        var scenery = SceneObject.Dormant("scenery");
        scenery.Layer = SceneryLayer;
        var camera = scenery.AddChild("camera").Add<Camera>(c => (c._isOrthographic, c._depth, c._mask) = (true, -4, 1 << SceneryLayer));
        camera.Object.Add<BannerAreaCamera>();
        var sheet = scenery.AddChild("sheet", new RectTransform());
        sheet.Add<Canvas>(canvas => (canvas._camera, canvas._receivesTouches) = (camera, false));
        var picture = sheet.AddChild("background", RectTransform.Filling());
        picture.Add<Image>(image => image._sprite = Art.Sprite("background-level"));
        // The picture keeps its own shape and overlaps where the screen's differs: on a sheet of
        // 750 by 1000 it is 750 by 1624.
        picture.Add<AspectFitter>(fitter => (fitter._fit, fitter._aspect) = (AspectFit.CoversParent, 750f / 1624));
        var place = RectTransform.At(0, -318, 520, 90);
        // The middle of the part above the table, which reaches from 0.256 to 1: (1 + 0.256) / 2 =
        // 0.628 of the height.
        place._anchorMin = place._anchorMax = new(0.5f, (1 + TableShare) / 2);
        var shadow = sheet.AddChild("shadow", place);
        shadow.Add<Image>(image => (image._sprite, image._color) = (Art.Sprite("shadow-round"), new(0.05f, 0.12f, 0.35f, 0.55f)));
        // The shadow needs the field of view of the board's camera to match the board's size on
        // the screen.
        shadow.Add<BoardShadow>(s => s._fieldOfView = BoardView.FieldOfView);
        return scenery;
    }
}
