namespace Runtime;

/// <summary>
/// Brings the runtime up, step by step, and then tells the application's bus of pauses, focus and the end.
/// The configuration database is closed while the application is paused.
/// </summary>
public sealed class MonoIniter : SingletonSceneBehaviorAutoCreateNoDestroy<MonoIniter>
{
    string _database = "";

    /// <summary>
    /// The order matters: the log file and the database need the paths, the language the bundles, and the game everything.
    /// </summary>
    /// <remarks>
    /// A desktop needs no more. Its screen sleeps only after minutes without a hand on the mouse or the keys, and the pool
    /// of workers finds its size by itself; under a fixed limit, those that wait for others could stand still for ever.
    /// </remarks>
    public void StartGame()
    {
        ConfigurePaths();
        InitializeLogging();
        InitializeCoreSystems();
        InitializeNetworking();
        InitializeAssetBundles();
        Log.InfoFormat("Version {0} starts, in language {1}", GameApp.Instance?.Version, PathHelper.Language);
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
        // Windows may read from it until their scenes have gone: it closes with the application. That may have been paused until now.
        OpenDatabase();
        CrossCtxEvtManager.PubNoArgEvt("applicationQuit");
    }

    static void ConfigurePaths()
    {
        Directory.CreateDirectory(PathHelper.DataPath);
        App.Current.Journal.Guard(NewContent.Install);
    }

    static void InitializeLogging()
    {
        Log.Init(PathHelper.DataPath + "logs");
        Log.Dev($"current device level: {PerformanceUtil.GetDevicePerformanceLevel()}");
    }

    void InitializeCoreSystems()
    {
        _database = GameApp.Instance?.DbSettings ?? "";
        OpenDatabase();
        if (DataSqlite.DB == null)
            Log.InfoFormat("There is no configuration database {0}", _database);
    }

    // From here on its changes are noted.
    static void InitializeNetworking() => Log.InfoFormat("Network: {0}", Reachability.Instance.CurNetStatus);

    // Not before: after a new version was installed, the old one's downloads are still there when its first scenes load.
    static void InitializeAssetBundles()
    {
        AssetBundleManager.Initialize();
        InitializeLocalization();
    }

    // New content may bring a language.
    static void InitializeLocalization()
    {
        const int asTheDevice = -2;
        var chosen = Preferences.Current.GetInt("CUR_LANGUAGE_TYPE", asTheDevice);
        PathHelper.Init(chosen == asTheDevice ? LanguageOfDevice() : (EnumI18nType)chosen);
    }

    static EnumI18nType LanguageOfDevice() => Device.Current.Language.Split('-')[0] switch
    {
        "zh" => EnumI18nType.kZh_cn,
        "pt" => EnumI18nType.kBr,
        _ => EnumI18nType.kDefault,
    };

    // A damaged one that was downloaded gives way to the one that came with the program.
    void OpenDatabase() => DataSqlite.InitFirstIntact(PathHelper.FullPathsForFileName(_database));
}
