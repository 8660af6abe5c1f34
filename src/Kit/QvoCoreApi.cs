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
        /// <summary>Asks the server for what the start will need of it, while the game still waits for others.</summary>
        public void AskServer() => _ = sdk.AskServer();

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

        /// <summary>Says which places for buttons there will be, and whose stand there when the settings name none of these. Before the start.</summary>
        public void SetPlaces(IReadOnlyDictionary<string, EFeature> places) => sdk.RunOnlyBeforeInitOrThrow(() => sdk.Places = places);

        /// <summary>Says that the windows stand in the interface, and not in the world. Before the start.</summary>
        public void SetWindowParentAsRectTransform(bool asRectTransform) =>
            sdk.RunOnlyBeforeInitOrThrow(() => sdk.IsWindowParentRectTransform = asRectTransform);

        /// <summary>Gives the windows their place on a canvas; until then they wait. After the start.</summary>
        /// <param name="applyAnchors">Fills the parent, or the part of it between the two anchors.</param>
        public void SetWindowParent(
            Transform? parent, bool worldPositionStays = false, bool applyAnchors = true, Vector2? anchorMin = null, Vector2? anchorMax = null)
        {
            if (parent.IsMissing())
                VireoLogger.LogError("SetWindowParent: parent is null.", TeamType.GameDeveloper);
            else
                sdk.RunOnlyAfterInitOrThrow(() => sdk.SetWindowParent(parent, worldPositionStays, applyAnchors, anchorMin, anchorMax));
        }

        public bool IsWindowShown() => sdk.WindowController.CurrentlyShownWindow.Exists();

        /// <summary>A window is shown or on its way, or something else of the kit lies over the game.</summary>
        public bool IsBusy() => sdk.WindowController.IsBusy;

        public void AddOnStartedShowingWindow(Action callback) => sdk.WindowController.StartedShowingWindowEvent += callback;

        public void RemoveOnStartedShowingWindow(Action callback) => sdk.WindowController.StartedShowingWindowEvent -= callback;

        public void AddOnStoppedShowingWindow(Action callback) => sdk.WindowController.StoppedShowingWindowEvent += callback;

        public void RemoveOnStoppedShowingWindow(Action callback) => sdk.WindowController.StoppedShowingWindowEvent -= callback;

        public void HideWindowContainer() => sdk.WindowController.HideWindowContainer();

        public void ShowWindowContainer() => sdk.WindowController.ShowWindowContainer();

        /// <summary>No further window comes; the open one stays.</summary>
        public void PauseWindowQueue() => sdk.WindowController.PauseWindowContainer();

        public void UnpauseWindowQueue() => sdk.WindowController.UnpauseWindowContainer();

        /// <inheritdoc cref="EventMultiWindowController.IsWelcome"/>
        public void SetWindowCondition(Func<BaseEventModel, bool> isWelcome) => sdk.WindowController.IsWelcome = isWelcome;

        /// <inheritdoc cref="EventMultiWindowController.ShowPostponed"/>
        public void ShowPostponedWindows() => sdk.WindowController.ShowPostponed();

        /// <summary>Lets a window of the game's own wait for its turn among those of the kit.</summary>
        public void Pop(SceneObject windowInstance, int priority = 0) => sdk.WindowController.PopExternal(windowInstance, priority);

        /// <summary>Says where collected rewards fly to; none for the usual corner.</summary>
        public void SetCollectRewardHolder(Transform? newCollectRewardHolder) => sdk.CollectRewardHolder = newCollectRewardHolder;

        /// <summary>Says where the player was before the next window, for the reports.</summary>
        public void SetPreviousScreen(string previousScreen) => sdk.PreviousScreen = previousScreen;

        /// <summary>By this friends find the player. None until the server has told it, and without an account.</summary>
        public string? GetPlayerTag() => PlayerIdentityService.PlayerTag;

        public string? GetDisplayName() => PlayerIdentityService.DisplayName;

        public string? GetAvatarId() => PlayerIdentityService.AvatarId;

        /// <summary>The player has won a level, and so many in all.</summary>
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
