/*
 * Listens for taps on reward icons and builds a tooltip with one entry per reward, joined by plus
 * signs. ShowTooltip clears the old entries, lets LayOut break the rewards into rows and size the
 * container, places it by the tapped point, and only then starts the animation. The full-size
 * button behind it is active while the tooltip is open, and its click hides it. Showing and hiding
 * share one motion, which each stops before starting its own.
 */
using System.Globalization;

namespace Kit;

/// <summary>Tells over a tapped <see cref="RewardIcon"/> what is in it, until the next tap.</summary>
public class TooltipController : Component
{
    // Below its foot, so that it stands over the icon.
    const float Foot = -0.2f;

    /// <summary>Lies behind the tooltip and catches the next tap, wherever.</summary>
    [Authored] internal Button? _tooltipDisabler;

    [Authored] internal float _tooltipOffsetY;
    /// <summary>
    /// Lies between rows and on both sides of each plus sign.
    /// </summary>
    [Authored] internal float _spacingBetweenItems;
    [Authored] internal float _padding;
    [Authored] internal Template? _tooltipPlusSignPrefab;
    [Authored] internal RectTransform? _tooltipContainer;

    /// <summary>On the tooltip's lower edge; it points at what was tapped.</summary>
    [Authored] internal RectTransform? _tail;

    /// <summary>The tooltip stays within its width.</summary>
    [Authored] internal RectTransform? _popupContainer;

    [Authored] internal ScaleAnimationConfig? _showConfig;
    [Authored] internal ScaleAnimationConfig? _hideConfig;
    [Authored] internal Template? _tooltipRewardPrefab;

    /// <summary>
    /// Entries and plus signs of the last layout. Hiding leaves them in place; the next ShowTooltip
    /// destroys them.
    /// </summary>
    readonly List<SceneObject> _spawnedObjects = [];
    readonly UIScaleAnimation _scaleAnimation = new();
    Motion? _change;

    public virtual void FastHideTooltip()
    {
        _change?.Stop();
        _tooltipDisabler!.Object.SetActive(false);
        _tooltipContainer!.Object.SetActive(false);
    }

    public void HideTooltip() => HideWithAnimation();

    public virtual void ShowTooltip(Vector3 targetPosition, Vector3 targetOffset, CallToActionList? rewards, int multiplier)
    {
        if (rewards?.Actions is not { Count: > 0 } actions)
        {
            VireoLogger.LogWarning("Attempted to show tooltip with invalid rewards");
            return;
        }
        // The subscription lasts from creation to destruction, so taps arrive here even while the
        // object is inactive.
        if (!Object.IsActive)
            return;
        foreach (var old in _spawnedObjects)
            old.Destroy();
        _spawnedObjects.Clear();
        LayOut([.. actions.Select(action => action.GetRewardData())], multiplier);
        // The offset is added after the conversion, so it counts in this object's local units.
        UpdateTooltipPosition(Transform.InversePoint(targetPosition) + targetOffset);
        ShowWithAnimation();
    }

    protected virtual void ShowWithAnimation()
    {
        _tooltipDisabler!.Object.SetActive(true);
        _tooltipContainer!.Object.SetActive(true);
        // A hiding still under way would otherwise switch the container off when it ends, with the
        // new tooltip already in it.
        _change?.Stop();
        _change = _scaleAnimation.Play(_tooltipContainer, _showConfig);
    }

    protected virtual void HideWithAnimation()
    {
        // Goes at once, so that the interface takes taps again while the tooltip is still
        // shrinking; the container follows when the motion is over.
        _tooltipDisabler!.Object.SetActive(false);
        _change?.Stop();
        _change = _scaleAnimation.Play(_tooltipContainer!, _hideConfig, onComplete: () => _tooltipContainer!.Object.SetActive(false));
    }

    protected override void OnCreated()
    {
        _tooltipDisabler!.Clicked.Add(HideTooltip);
        RewardIcon.OnRewardInfoClicked += ShowTooltip;
    }

    protected override void OnEnabled() => FastHideTooltip();

    /// <summary>
    /// The event is static and would go on holding and calling a destroyed controller.
    /// </summary>
    protected override void OnDestroyed() => RewardIcon.OnRewardInfoClicked -= ShowTooltip;

    /// <summary>How many rewards each line has, when a line may be so wide.</summary>
    internal static List<int> SplitIntoRows(int count, float room, float reward, float plus, float spacing)
    {
        var rows = new List<int>();
        var width = 0f;
        for (var i = 0; i < count; i++)
        {
            // Every reward but the last of all brings its plus sign along. With room 300, reward
            // 80, plus 20 and spacing 10 the slots of four rewards are 120, 120, 120 and 90; the
            // third would reach 360, so the rows are 2 and 2.
            var slot = reward + spacing + (i < count - 1 ? plus + spacing : 0f);
            // The first reward opens a row even if it is wider than the room, so no row is ever
            // empty.
            if (rows.Count == 0 || width + slot > room)
            {
                rows.Add(0);
                width = 0f;
            }
            rows[^1]++;
            width += slot;
        }
        return rows;
    }

    void LayOut(CallToAction[] rewards, int multiplier)
    {
        var reward = ((RectTransform)_tooltipRewardPrefab!.Root.Transform).SizeDelta;
        var plus = ((RectTransform)_tooltipPlusSignPrefab!.Root.Transform).SizeDelta.X;
        var most = _popupContainer!.Width;
        var rows = SplitIntoRows(rewards.Length, most - 2 * _padding, reward.X, plus, _spacingBetweenItems);
        // Two rows of height 100 with spacing 10 and padding 20 make 40 + 220 - 10 = 250. The
        // first row's centre is then at 125 - 20 - 50 = 55, the second's at -55.
        var size = new Vector2(
            Math.Min(most, 2 * _padding + rows.Max(WidthOf)),
            2 * _padding + rows.Count * (reward.Y + _spacingBetweenItems) - _spacingBetweenItems);
        _tooltipContainer!.SizeDelta = size;
        var (next, y) = (0, size.Y / 2 - _padding - reward.Y / 2);
        foreach (var count in rows)
        {
            // The left edge of the next item, starting so that the row is centred; Add moves it
            // on.
            var x = -WidthOf(count) / 2;
            for (var k = 0; k < count; k++)
            {
                if (k > 0)
                    Add(_tooltipPlusSignPrefab, plus);
                Write(Add(_tooltipRewardPrefab, reward.X).Get<TooltipReward>()!, rewards[next++], multiplier);
            }
            y -= reward.Y + _spacingBetweenItems;

            SceneObject Add(Template template, float width)
            {
                var item = template.Copy(_tooltipContainer);
                _spawnedObjects.Add(item);
                var rect = (RectTransform)item.Transform;
                // Anchored to the centre, because x and y are counted from there.
                rect.SetAnchors(new(0.5f), new(0.5f));
                rect.AnchoredPosition = new(x + width / 2, y);
                x += width + _spacingBetweenItems;
                return item;
            }
        }

        float WidthOf(int count) => count * reward.X + (count - 1) * (plus + 2 * _spacingBetweenItems);
    }

    static void Write(TooltipReward entry, CallToAction reward, int multiplier)
    {
        var (hasAmount, amount) = reward.GetParameterValue<int>(CallToAction.AMOUNT);
        // Only an amount is multiplied; a description is shown as it stands.
        var text = hasAmount ? (multiplier * amount).ToString(CultureInfo.InvariantCulture) : reward.GetParameterValue<string>(CallToAction.DESCRIPTION).Value;
        // A type without a registered action keeps its text; only an action that says it isn't
        // multipliable blanks it.
        var hasNumber = !QuorvinVireo.Api.TryGetRewardAction(reward.Type, out var action) || action.IsMultipliable();
        entry.Setup(QvoExtensions.ToSprite(reward.Sprite), hasNumber ? text ?? "" : "");
    }

    // The further the point is at a side, the more of the tooltip lies on the other one.
    void UpdateTooltipPosition(Vector3 point)
    {
        var width = _popupContainer!.Width;
        // In a width of 800 a point at 200 gives 0.75: three quarters of the tooltip lie to its
        // left. Used as the pivot, this keeps a tooltip no wider than the popup within it.
        var share = Math.Clamp((point.X + width / 2) / width, 0f, 1f);
        _tooltipContainer!.Pivot = new(share, Foot);
        _tooltipContainer.LocalPosition = new(point.X, point.Y + _tooltipOffsetY, _tooltipContainer.LocalPosition.Z);
        // Not below the round corners.
        share = Math.Clamp(share, 0.15f, 0.85f);
        _tail?.SetAnchors(new(share, 0f), new(share, 0f));
    }
}
