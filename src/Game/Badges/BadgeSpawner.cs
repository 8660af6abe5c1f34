using Kit;
using Runtime;

namespace Game;

/// <summary>
/// Keeps a view for each badge, in two columns beside the lobby and beside a level, where they have other places. The
/// views come one after the other, as their badges did.
/// </summary>
public sealed class BadgeSpawner : Component
{
    [Authored] internal BadgeHoldersConfig _lobbyBadgeHoldersConfig = new();
    [Authored] internal BadgeHoldersConfig _inGameBadgeHoldersConfig = new();
    [Authored] internal CanvasGroup _group = null!;
    [Authored] internal Animator _animator = null!;
    [Authored] internal RectTransform _leftHolder = null!;
    [Authored] internal RectTransform _rightHolder = null!;
    [Authored] internal RectTransform _leftAnchorTransform = null!;
    [Authored] internal RectTransform _rightAnchorTransform = null!;

    readonly BadgeFactory _badgeFactory = new(PrefabProviderFactory.GetProvider(PrefabProviderFactory.LoadMethod.Addressable));
    readonly Dictionary<string, BadgeView> _spawnedWidgets = [];
    readonly Dictionary<string, BadgeData> _spawnedBadgeData = [];

    /// <summary>Views that stay in sight for a moment, though their badges have gone.</summary>
    readonly Dictionary<string, BadgeView> _toBeDestroyed = [];

    readonly Queue<BadgeData> _toBeAdded = [];
    readonly Dictionary<string, float> _leftHolderModifier = [];
    readonly Dictionary<string, float> _rightHolderModifier = [];
    bool _isAddingBadges;

    BadgeHoldersConfig? _currentConfig;
    BadgesController? _badgesController;
    GameplayContext? _gameplayContext;

    public event Action<BadgeData, BadgeView>? BadgeViewAdded;

    /// <summary>Its view is about to go.</summary>
    public event Action<BadgeData>? BadgeViewRemoved;

    /// <summary>Its view has gone.</summary>
    public event Action<BadgeData>? BadgeDestroyed;

    public event Action? LevelEntered;
    public event Action? LobbyEntered;

    public Transform LeftHolder => _leftHolder;
    public Transform RightHolder => _rightHolder;
    public IReadOnlyDictionary<string, BadgeView> SpawnedWidgets => _spawnedWidgets;
    public IReadOnlyDictionary<string, BadgeData> SpawnedBadgeData => _spawnedBadgeData;

    /// <summary>The columns are in sight, or on their way there. What is pressed on their way out doesn't count.</summary>
    bool IsShown
    {
        get;
        set => field = _group.Interactable = value;
    }

    public void Construct(BadgesController badgesController, GameplayContext gameplayContext)
    {
        (_badgesController, _gameplayContext) = (badgesController, gameplayContext);
        badgesController.BadgeAdded += OnBadgeAdded;
        badgesController.BadgeRemoved += OnBadgeRemoved;
        gameplayContext.LevelStarted += EnterLevel;
        CrossCtxEvtManager.AddEvtListener(CrossConst.HOME_START, EnterLobby);
        badgesController.GetAllBadgesData().ForEach(OnBadgeAdded);
    }

    public Transform HolderOf(BadgePlacement placement) => placement == BadgePlacement.Left ? _leftHolder : _rightHolder;

    /// <param name="widgetType">The badge's id.</param>
    public bool TryGetWidgetView(string widgetType, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out BadgeView? view) => _spawnedWidgets.TryGetValue(widgetType, out view);

    /// <summary>Moves the left column by so much, together with what others ask for. It holds until it's set anew.</summary>
    /// <param name="id">Who asks.</param>
    public void SetLeftHolderYPosModifier(string id, float modifier) => SetModifier(_leftHolderModifier, id, modifier);

    /// <inheritdoc cref="SetLeftHolderYPosModifier"/>
    public void SetRightHolderYPosModifier(string id, float modifier) => SetModifier(_rightHolderModifier, id, modifier);

    /// <summary>The lobby goes, and the columns come back beside the level.</summary>
    public void PlayTransitionToLevel() => Leave("Transition");

    public void PlayHide() => Leave("Hide");

    public void PlayAppear()
    {
        if (!IsShown)
            _animator.SetTrigger("Appear");
        IsShown = true;
    }

    /// <summary>Puts a view below those that are as important as it is, or more.</summary>
    public static void SetPriority(Transform container, BadgeView targetBage)
    {
        var place = 0;
        foreach (var child in container.Children)
        {
            if (child == targetBage.Transform)
                continue;
            if (child.Get<BadgeView>() is { } badge && badge.Priority < targetBage.Priority)
                break;
            place++;
        }
        targetBage.Transform.SiblingIndex = place;
    }

    /// <summary>Lets a view stand in this column, at its place.</summary>
    public static void Move(BadgeView badge, Transform holder)
    {
        badge.Transform.SetParent(holder, keepWorld: false);
        SetPriority(holder, badge);
    }

    protected override void OnEnabled()
    {
        if (IsShown)
            _animator.SetTrigger("Appear");
    }

    protected override void OnDestroyed()
    {
        if (_badgesController == null)
            return;
        _badgesController.BadgeAdded -= OnBadgeAdded;
        _badgesController.BadgeRemoved -= OnBadgeRemoved;
        _gameplayContext!.LevelStarted -= EnterLevel;
        CrossCtxEvtManager.RemoveEvtListener(CrossConst.HOME_START, EnterLobby);
    }

    void OnBadgeAdded(BadgeData data)
    {
        _toBeAdded.Enqueue(data);
        if (!_isAddingBadges)
            AddBadges().Forget();
    }

    async Task AddBadges()
    {
        _isAddingBadges = true;
        while (!IsDestroyed && _toBeAdded.TryDequeue(out var data))
        {
            try
            {
                await AddBadge(data);
            }
            catch (Exception exception)
            {
                // The others still want to be seen.
                Journal.Error(exception, $"Something went wrong while creating badge {data.Id}: {exception.Message}", this);
            }
        }
        _isAddingBadges = false;
    }

    async Task AddBadge(BadgeData data)
    {
        if (_spawnedWidgets.TryGetValue(data.Id, out var old))
        {
            old.OrNull()?.Object.Destroy();
            _toBeDestroyed.Remove(data.Id);
            Forget(data);
        }
        var parent = HolderOf(data.Placement);
        var view = await _badgeFactory.CreateBadge(data, parent);
        if (IsDestroyed)
            return;
        if (view == null)
        {
            Log.Error($"[BadgeSpawner] No badge created by the factory {data.PrefabAddress}");
            return;
        }
        // It may have gone while its view was made.
        if (!_badgesController!.HasBadgeWithId(data.Id))
        {
            view.DestroyView(forceDestroy: true);
            BadgeDestroyed?.Invoke(data);
            return;
        }
        SetPriority(parent, view);
        (_spawnedWidgets[data.Id], _spawnedBadgeData[data.Id]) = (view, data);
        BadgeViewAdded?.Invoke(data, view);
        Spread();
    }

    void OnBadgeRemoved(BadgeData data, bool instant)
    {
        if (_toBeDestroyed.Remove(data.Id, out var leaving))
        {
            leaving.OrNull()?.DestroyView(forceDestroy: true);
            Forget(data);
        }
        if (!_spawnedWidgets.TryGetValue(data.Id, out var view))
            return;
        if (!instant && view.DestroyDelay > 0f)
            ForgetOnceGone(data, view).Forget();
        else
            Forget(data);
        view.DestroyView(instant);
        BadgeViewRemoved?.Invoke(data);
    }

    async Task ForgetOnceGone(BadgeData data, BadgeView view)
    {
        _toBeDestroyed[data.Id] = view;
        await Frames.Until(view.IsMissing, Life);
        // Another badge may have taken its place by now.
        if (_toBeDestroyed.GetValueOrDefault(data.Id) != view)
            return;
        _toBeDestroyed.Remove(data.Id);
        Forget(data);
        Spread();
    }

    void Forget(BadgeData data)
    {
        _spawnedWidgets.Remove(data.Id);
        _spawnedBadgeData.Remove(data.Id);
        BadgeDestroyed?.Invoke(data);
    }

    /// <summary>What finds no room at the right edge stands at the left one: a second column would hide the room between them.</summary>
    void Spread()
    {
        if (_currentConfig is not { RightPlaces: > 0 and var places })
            return;
        // The same ones each time, however often their features make them anew.
        var badges = _spawnedBadgeData.Values.Where(static badge => badge.Placement == BadgePlacement.Right)
            .OrderByDescending(static badge => badge.SortPriority).ThenBy(static badge => badge.Id, StringComparer.Ordinal).ToArray();
        for (var i = 0; i < badges.Length; i++)
        {
            var (view, holder) = (_spawnedWidgets[badges[i].Id], i < places ? _rightHolder : _leftHolder);
            if (view.Exists() && view.Transform.Parent != holder)
                Move(view, holder);
        }
    }

    // They come with the lobby's first screen, which may be there already.
    void EnterLobby(object? _)
    {
        _animator.Play(IsShown ? "Appear" : "Away");
        Enter(_lobbyBadgeHoldersConfig);
        LobbyEntered?.Invoke();
        Spread();
    }

    void EnterLevel()
    {
        Enter(_inGameBadgeHoldersConfig);
        PlayAppear();
        LevelEntered?.Invoke();
    }

    void Enter(BadgeHoldersConfig config)
    {
        _currentConfig = config;
        ApplyConfig();
    }

    void Leave(string trigger)
    {
        if (IsShown)
            _animator.SetTrigger(trigger);
        IsShown = false;
    }

    void SetModifier(Dictionary<string, float> modifiers, string id, float modifier)
    {
        modifiers[id] = modifier;
        ApplyConfig();
    }

    void ApplyConfig()
    {
        if (_currentConfig is not { } config)
            return;
        Place(_leftAnchorTransform, config.LeftHolderYPos + _leftHolderModifier.Values.Sum(), config.LeftHolderHeight, config.Scale);
        Place(_rightAnchorTransform, config.RightHolderYPos + _rightHolderModifier.Values.Sum(), config.RightHolderHeight, config.Scale);
    }

    static void Place(RectTransform anchor, float y, float height, float scale)
    {
        anchor.AnchoredPosition = anchor.AnchoredPosition with { Y = y };
        anchor.Height = height;
        anchor.LocalScale = new(scale);
    }
}
