namespace Services;

/// <summary>
/// The services that the game has from outside. Each is a stand-in on this device, which behaves like the real thing
/// with its failures. Another takes its place by <see cref="App.SetState"/> under the interface's name.
/// </summary>
public static class Publisher
{
    public static IRemoteConfig Config => App.Current.State<IRemoteConfig, LocalConfig>();
    public static IAnalytics Analytics => App.Current.State<IAnalytics, LocalAnalytics>();
    public static IAdverts Adverts => App.Current.State<IAdverts, LocalAdverts>();
    public static IStore Store => App.Current.State<IStore, LocalStore>();
    public static IAccount Account => App.Current.State<IAccount, LocalAccount>();
    public static ICloudSaves CloudSaves => App.Current.State<ICloudSaves, LocalCloudSaves>();
    public static IPlayerData PlayerData => App.Current.State<IPlayerData, LocalPlayerData>();
    public static IServerFunctions Functions => App.Current.State<IServerFunctions, LocalFunctions>();
    public static IRatingPrompt Rating => App.Current.State<IRatingPrompt, LocalRatingPrompt>();
    public static IPrivacyWindow Privacy => App.Current.State<IPrivacyWindow, LocalPrivacyWindow>();
    public static IServerClock ServerClock => App.Current.State<IServerClock, LocalServerClock>();
    public static IInvites Invites => App.Current.State<IInvites, LocalInvites>();
}
