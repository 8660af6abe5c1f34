using Runtime;

namespace Content;

/// <summary>The scene that a program opens, and the one that it leads to, which starts the runtime.</summary>
sealed class StartScenes : IBundleAuthor
{
    public const string First = "first";

    public void Pack(Package package)
    {
        var bundle = package.Bundle("start");
        bundle.AddScene(First, Loader());
        bundle.AddScene("init", GameSettings(), SafeArea(), Eye());
    }

    static SceneObject Loader()
    {
        var loader = SceneObject.Dormant("loader");
        loader.Add<InitLoader>();
        return loader;
    }

    static SceneObject GameSettings()
    {
        var game = SceneObject.Dormant("game");
        game.Add<UpdateVersionClearPrefs>();
        game.Add<GameApp>(app => app._gameKey = "screws");
        return game;
    }

    static SceneObject SafeArea()
    {
        var area = SceneObject.Dormant("safe area");
        area.Add<SafeAreaMgr>(manager => (manager._isTopEnabled, manager._isBottomEnabled) = (true, true));
        return area;
    }

    static SceneObject Eye()
    {
        var eye = SceneObject.Dormant("main camera");
        var camera = eye.Add<Camera>(c => c._isMain = true);
        eye.Add<SafeAreaCamera>();
        eye.Add<CameraGroup>(group => group._gameCamera = camera);
        return eye;
    }
}
