using System.Diagnostics.CodeAnalysis;

namespace Kit;

/// <summary>
/// What the game calls: <c>QuorvinVireo.Api.SetRewardType(…)</c>. What the start-up reads must be said before it, what
/// it builds can be used after it; a call at the wrong time does nothing but write an error.
/// </summary>
public static class QvoCoreApi
{
    extension(QuorvinVireo sdk)
    {
        /// <summary>Starts the kit, once the game has registered what it has. It fails when the kit can't run.</summary>
        public Task Initialize() => sdk.Initialize();

        /// <summary>The game is on the screen and can show what the kit has for the player. After the start.</summary>
        public void SetGameAsReady() => sdk.RunOnlyAfterInitOrThrow(sdk.SetGameAsReady);

        /// <summary>Says to which group a level belongs. Before the start.</summary>
        public void SetLevelGroupMapping(Func<int, string> mappingFunc) =>
            sdk.RunOnlyBeforeInitOrThrow(() => sdk.LevelGroupMappingFunc = mappingFunc);

        /// <summary>Adds the game's own properties to every report. Before the start.</summary>
        public void SetSuperPropertiesAddMethod(Func<Dictionary<string, object?>, Dictionary<string, object?>> func) =>
            sdk.RunOnlyBeforeInitOrThrow(() => sdk.SuperPropertiesMethod = func);

        /// <summary>Before the start.</summary>
        public void RegisterRewardHandler(string rewardId, IRewardHandler handler) =>
            sdk.RunOnlyBeforeInitOrThrow(() => sdk.RegisterRewardHandler(rewardId, handler));

        /// <summary>Takes the payout of claims into the game's own hands. Before the start.</summary>
        public void SetOnCTA(Action<CallToActionList, int> onCallToAction) =>
            sdk.RunOnlyBeforeInitOrThrow(() => sdk.OnCallToAction = onCallToAction);

        /// <summary>Says what may take the place of a reward. Before the start.</summary>
        public void SetRewardFallback(string id, Func<CallToAction, CallToAction> fallback) =>
            sdk.RunOnlyBeforeInitOrThrow(() => sdk.SetRewardFallback(id, fallback));

        /// <summary>Says how a type of reward is paid out. A later action replaces the earlier one.</summary>
        public void SetRewardType(string typeId, IRewardAction rewardAction) => sdk.SetRewardType(typeId, rewardAction);

        public bool TryGetRewardAction(string? typeId, [NotNullWhen(true)] out IRewardAction? rewardAction) =>
            sdk.TryGetRewardAction(typeId, out rewardAction);

        /// <summary>Says how a type of price is paid. A later action replaces the earlier one.</summary>
        public void SetPurchaseType(string typeId, IPurchaseAction currencyAction) => sdk.SetPurchaseType(typeId, currencyAction);

        public bool TryGetPurchaseAction(string? typeId, [NotNullWhen(true)] out IPurchaseAction? purchaseAction) =>
            sdk.TryGetPurchaseAction(typeId, out purchaseAction);

        public bool TryGetVreProduct(string? id, [NotNullWhen(true)] out IAPProductOnPlatform? product) =>
            sdk.TryGetVreProduct(id, out product);

        public void SetSprite(string key, Sprite sprite, float scale = 1f, Color? color = null) => sdk.SetSprite(key, sprite, scale, color);

        public void SetColor(string key, Color color) => sdk.SetColor(key, color);

        /// <summary>Tells a fact about the player, by which conditions may ask for it. It is remembered.</summary>
        public void SetProperty(string name, object? value) => QuorvinVireo.PropertiesContext.Set(name, value);

        /// <summary>Names a place of the game in which the kit may show something.</summary>
        public void SetContainer(string key, Transform? container) => sdk.SetContainer(key, container);

        /// <summary>Says where collected rewards fly to.</summary>
        public void SetCollectRewardHolder(Transform newCollectRewardHolder) => sdk.CollectRewardHolder = newCollectRewardHolder;

        /// <summary>Says where the player was before the next window, for the reports.</summary>
        public void SetPreviousScreen(string previousScreen) => sdk.PreviousScreen = previousScreen;

        /// <summary>The player has come to a level.</summary>
        public void NotifyLevel(string levelType, int id) => sdk.NotifyLevel(id);

        /// <summary>A moment of the game has come, by its name in the settings. After the start.</summary>
        public void FireTrigger(string triggerId) => sdk.RunOnlyAfterInitOrThrow(() => sdk.FireTrigger(triggerId));

        public bool TryGetFunnel(string id, [NotNullWhen(true)] out FunnelModel? funnel) => sdk.TryGetFunnel(id, out funnel);

        public bool TryGetTrigger(string id, [NotNullWhen(true)] out TriggerModel? trigger) => sdk.TryGetTrigger(id, out trigger);

        /// <summary>Tells of each moment of the game, when its triggers have fired.</summary>
        public void SubscribeOnGameTrigger(Action<string> callback) => GameTriggerModel.FireEvent += callback;

        public void UnsubscribeOnGameTrigger(Action<string> callback) => GameTriggerModel.FireEvent -= callback;

        public void SubscribeOnFireTrigger(string id, Action callback) => sdk.SubscribeOnFireTrigger(id, callback);

        public void UnsubscribeOnFireTrigger(string id, Action callback) => sdk.UnsubscribeOnFireTrigger(id, callback);

        /// <summary>Shows the window of an event, whatever speaks against it.</summary>
        public void Pop(string id) => sdk.Pop(id);

        public void Pop(string id, string triggeredBy) => sdk.Pop(id, triggeredBy);

        /// <summary>On how many days the window was shown.</summary>
        public int GetWindowShowAmount(string id) => sdk.GetWindowShowAmount(id);

        public int GetWindowPriority(string id) => sdk.GetWindowPriority(id);

        public void AddOnRewardGivenListener(Action<Vector3, IReadOnlyList<RewardGivenModel>> callback) => sdk.RewardGivenEvent += callback;

        public void RemoveOnRewardGivenListener(Action<Vector3, IReadOnlyList<RewardGivenModel>> callback) => sdk.RewardGivenEvent -= callback;
    }
}
