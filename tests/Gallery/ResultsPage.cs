using Game;

namespace Gallery;

/// <summary>How a level ends in the running game. Each tap lets it go on.</summary>
static class ResultsPage
{
    static readonly TimeSpan s_patience = TimeSpan.FromSeconds(60);

    public static Action<Stage> With(bool isWon, int level = 5, int winsInARow = 0, bool hasOffer = false) => stage =>
    {
        Preferences.Current.SetInt("winStreakCount", winsInARow);
        Preferences.Current.SetInt("winStreakStage", winsInARow < 5 ? 0 : 1);
        StartPage.Game(level)(stage);
        var (context, levels) = (Find<GameplayContext>(), Find<ILevelManager>());
        SpinWait.SpinUntil(() =>
        {
            stage.App.Step();
            if (context is { IsPreviewed: true, IsBegan: true, IsEntered: false })
                AreaMgr.Instance.EnterMainLevel(Find<ILevelPreview>());
            return context.IsStarted;
        }, s_patience);
        stage.App.Run(2f);
        if (hasOffer && Kit.GenericOffers.TryGetOffer("revive", out var offer))
        {
            offer.AddActivationDate("gallery", Kit.VireoTime.Now);
            offer.TrySwitchActiveState();
        }
        levels.Over(isWon);
        stage.App.Run(isWon ? 2f : 0f);
    };

    static T Find<T>() where T : class =>
        ScopeRegistry.Instance.TryResolveInScope<T>(GameplayInstaller.SCOPE_NAME, out var service) ? service : throw new InvalidOperationException($"There is no {typeof(T).Name}.");
}
