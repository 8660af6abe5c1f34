namespace Runtime;

/// <summary>What this build of the game is: the scene "init" brings it along, and it starts the runtime.</summary>
public sealed class GameApp : SingletonSceneBehaviorNoDestroy<GameApp>
{
    [Authored] internal float _designScreenWidth = 750f;
    [Authored] internal float _designScreenHeight = 1334f;
    [Authored] internal string _dbSettings = "Settings/config.db";
    [Authored] internal bool _isCdnMode;
    [Authored] internal string _gameKey = "";
    [Authored] internal string _backEnd = "";

    /// <summary>The canvas on which the interface is designed, in its own units.</summary>
    public float DesignScreenWidth => _designScreenWidth;
    public float DesignScreenHeight => _designScreenHeight;

    /// <summary>The configuration database, below one of the search folders.</summary>
    public string DbSettings => _dbSettings;

    /// <summary>Whether the game looks for a new version and new content before it starts.</summary>
    public bool IsCdnMode => _isCdnMode;

    /// <summary>The name of this game at the back end.</summary>
    public string GameKey => _gameKey;

    /// <summary>The address of the studio's back end, without a slash at the end; empty for a game without one.</summary>
    public string BackEnd => _backEnd;

    public string Version => App.Current.Options.Version;

    protected override void OnFirstFrame() => MonoIniter.Instance.StartGame();
}
