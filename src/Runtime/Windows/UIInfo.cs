namespace Runtime;

/// <summary>
/// Describes a window: its template, the mediator that drives it, and how it behaves. Every mediator keeps its own,
/// and callers open and close the window by it.
/// <code>
/// public static readonly UIInfo s_view = UIInfo.Of&lt;EggMediator&gt;("Level", "eggView", UI.s_popWin, needAni: true, mask: EnumMaskStatus.kOnlyShow);
/// </code>
/// </summary>
public sealed class UIInfo
{
    readonly Func<GameMediator> _newMediator;

    UIInfo(Func<GameMediator> newMediator) => _newMediator = newMediator;

    public required string AssetBundle { get; init; }
    public required string AssetName { get; init; }
    public required UIViewInfo Kind { get; init; }

    /// <summary>Covers the whole screen, so that the world behind it needn't be drawn.</summary>
    public bool FullScreenWindow { get; private init; }

    /// <summary>Opens with a small bounce and then calls <see cref="GameMediator.OpenAniEnd"/>.</summary>
    public bool NeedAni { get; private init; }

    public EnumMaskStatus MaskStatus { get; private init; }
    public float MaskAlpha { get; private init; }

    /// <summary>Common windows may come and go without the one below being told.</summary>
    public bool IsCommon { get; private init; }

    /// <summary>Windows that are opened before this one and closed with it.</summary>
    public IReadOnlyList<UIInfo> LinkUI { get; private init; } = [];

    /// <summary>The window while it is there, shown or hidden.</summary>
    public SceneObject? UIObj => UIManager.Instance.Find(this)?.Object;

    public SceneObject? MaskObj => UIManager.Instance.Find(this)?.Mask;

    /// <summary>Whether it is the window that the player deals with.</summary>
    public bool IsFocus => UIManager.Instance.Focus is { } focus && focus.Info == this;

    /// <summary>Shown and not yet closed.</summary>
    public bool IsOpen => UIManager.Instance.Find(this) is { IsOpen: true };

    public static UIInfo Of<TMediator>(string bundle, string asset, UIViewInfo kind, bool fullScreen = false, bool needAni = false,
        EnumMaskStatus mask = EnumMaskStatus.kNone, float maskAlpha = 0.8f, bool isCommon = false, params UIInfo[] linked)
        where TMediator : GameMediator, new() => new(static () => new TMediator())
        {
            AssetBundle = bundle,
            AssetName = asset,
            Kind = kind,
            FullScreenWindow = fullScreen,
            NeedAni = needAni,
            MaskStatus = mask,
            MaskAlpha = maskAlpha,
            IsCommon = isCommon,
            LinkUI = linked,
        };

    internal bool IsStacked => Kind.AddMode == UIAddMode.Stack && !IsCommon;

    internal GameMediator NewMediator() => _newMediator();
}
