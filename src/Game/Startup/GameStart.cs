using System.Globalization;
using Autofac;
using Runtime;

namespace Game;

/// <summary>
/// Takes the game from the moment at which the runtime stands to its first screen. Nothing that it waits for can keep the
/// player out: each wait ends, and what fails is logged and left behind.
/// </summary>
public sealed class GameStart : Component
{
    const float AnalyticsPatience = 9f;
    const float WrapperPatience = 10f;

    ILifetimeScope _services = null!;
    ISceneLoadingService _scenes = null!;
    StopwatchRegistry _stopwatches = null!;

    public void Construct(ILifetimeScope services, ISceneLoadingService scenes, StopwatchRegistry stopwatches) =>
        (_services, _scenes, _stopwatches) = (services, scenes, stopwatches);

    protected override void OnFirstFrame() => Run().Forget();

    async Task Run()
    {
        GameData.Instance.OnSecondTimer();
        await BeginAnalytics();
        await EnterScene();
    }

    // The configuration of all that follows comes with it.
    async Task BeginAnalytics()
    {
        var isFetched = false;
        VsqAnalyticsMgr.Instance.Begin(() => isFetched = true);
        GameIAPMgr.Instance.Begin();
        await Within(AnalyticsPatience, "The remote configuration", () => isFetched);
    }

    async Task EnterScene()
    {
        _scenes.LoadPersistentSceneAsync(SceneNameConstants.WRAPPER).Forget();
        _stopwatches.StartWatch(StopwatchConst.TOTAL_SYSTEM_BEGIN);
        foreach (var (name, begin) in FeatureOrder.All)
            Begin(name, begin);
        await Within(WrapperPatience, "The wrapper scene", () => _scenes.HasPersistentSceneLoaded(SceneNameConstants.WRAPPER));
        _stopwatches.StopWatch(StopwatchConst.TOTAL_SYSTEM_BEGIN);
        _scenes.LoadScene(SceneNameConstants.AREA, OnAreaLoaded);
    }

    void Begin(string name, Action<ILifetimeScope> begin)
    {
        try
        {
            begin(_services);
        }
        catch (Exception exception)
        {
            Journal.Error(exception, $"{name} could not begin: {exception.Message}");
        }
    }

    async Task Within(float seconds, string what, Func<bool> hasCome)
    {
        var end = App.Current.Clock.RealNow + seconds;
        await Frames.Until(() => hasCome() || App.Current.Clock.RealNow >= end, Life);
        if (!hasCome())
            Log.Warn(string.Create(CultureInfo.InvariantCulture, $"{what} has not come within {seconds} s; the game starts without it."));
    }

    static void OnAreaLoaded()
    {
        AreaMgr.Instance.OnAppStartup();
        SoundMgr.Instance.PlayBackgroundMusic(isLoop: true, "bg");
    }
}
