using System.Globalization;

namespace Runtime;

/// <summary>
/// Brings the runtime up, step by step, and then tells the application's bus of pauses, focus and the end.
/// The configuration database is closed while the application is paused.
/// </summary>
public sealed class MonoIniter : SingletonSceneBehaviorAutoCreateNoDestroy<MonoIniter>
{
    const int Steps = 11;

    string _database = "";
    int _step;

    /// <summary>
    /// The order matters: the log file and the database need the paths, windows and bundles the database,
    /// and the game everything.
    /// </summary>
    public void StartGame()
    {
        _step = 0;
        Report("screen", ConfigureScreen());
        Report("paths", ConfigurePaths());
        Report("language", InitializeLocalization());
        Report("log", InitializeLogging());
        Report("workers", ConfigureThreading());
        Report("core systems", InitializeCoreSystems());
        Report("interface", InitializeUI());
        Report("motion", InitializeTweening());
        Report("network", InitializeNetworking());
        Report("bundles", InitializeAssetBundles());
        Report("game", GameApp.Instance?.Version);
        AppFacade.Instance.StartUp();
    }

    /// <summary>Lets new content take its place and goes over to it.</summary>
    public void RenewContent(Action install)
    {
        DataSqlite.Close();
        try
        {
            install();
        }
        finally
        {
            PathHelper.PurgeCachedEntries();
            ConfigPool.ClearCache();
            DataSource.Instance.Close();
            OpenDatabase();
            InitializeAssetBundles();
            SoundMgr.Instance.Reset();
        }
    }

    protected override void OnPaused(bool paused)
    {
        if (!paused)
            OpenDatabase();
        try
        {
            CrossCtxEvtManager.PubEvt("applicationPause", paused);
        }
        finally
        {
            if (paused)
                DataSqlite.Close();
        }
    }

    protected override void OnFocusChanged(bool focus) => CrossCtxEvtManager.PubEvt("applicationFocus", focus);

    protected override void OnQuitting()
    {
        PathHelper.PurgeCachedEntries();
        try
        {
            CrossCtxEvtManager.PubNoArgEvt("applicationQuit");
        }
        finally
        {
            DataSqlite.Close();
        }
    }

    void Report(string step, string? state) => Log.InfoFormat("Start {0}/{1}, {2}: {3}", ++_step, Steps, step, state);

    static string ConfigureScreen()
    {
        var size = App.Current.State<Picture>().ScreenSize;
        return string.Create(CultureInfo.InvariantCulture, $"{size.X} x {size.Y}");
    }

    static string ConfigurePaths()
    {
        Directory.CreateDirectory(PathHelper.DataPath);
        App.Current.Journal.Guard(NewContent.Install);
        return PathHelper.DataPath;
    }

    static string InitializeLocalization()
    {
        const int asTheDevice = -2;
        var chosen = Preferences.Current.GetInt("CUR_LANGUAGE_TYPE", asTheDevice);
        PathHelper.Init(chosen == asTheDevice ? LanguageOfDevice() : (EnumI18nType)chosen);
        return PathHelper.Language.ToString();
    }

    static string InitializeLogging()
    {
        Log.Init(PathHelper.DataPath + "logs");
        return $"device level {PerformanceUtil.GetDevicePerformanceLevel()}";
    }

    static EnumI18nType LanguageOfDevice() => Device.Current.Language.Split('-')[0] switch
    {
        "zh" => EnumI18nType.kZh_cn,
        "pt" => EnumI18nType.kBr,
        _ => EnumI18nType.kDefault,
    };

    static string ConfigureThreading() => $"on {Device.Current.ProcessorCount} processors";

    string InitializeCoreSystems()
    {
        _database = GameApp.Instance?.DbSettings ?? "";
        return OpenDatabase() ?? $"{_database} is missing";
    }

    static string InitializeUI() => $"{GameApp.Instance?.DesignScreenWidth} x {GameApp.Instance?.DesignScreenHeight}";

    static string InitializeTweening() => "with the frames";

    static string InitializeNetworking() => Reachability.Instance.CurNetStatus == NetworkReach.None ? "not reachable" : "reachable";

    // Not before: after a new version was installed, the old one's downloads are still there when its first scenes load.
    static string InitializeAssetBundles()
    {
        var downloaded = PathHelper.DataPath + PathHelper.AssetBundlePath;
        App.Current.Content.Renew(downloaded);
        return downloaded;
    }

    string? OpenDatabase()
    {
        var path = PathHelper.FullPathForFileName(_database);
        if (path != null)
            DataSqlite.Init(path);
        return path;
    }
}
