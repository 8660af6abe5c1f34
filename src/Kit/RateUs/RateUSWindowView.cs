/*
 * Passes what the player does on as events and leaves the consequences to the subscriber, which
 * calls back to close the window. The star group feeds it picks and hovers, and each showing
 * starts again without a pick.
 */
namespace Kit;

/// <summary>A row of stars, and the button that sends them when they are too few for the store.</summary>
public sealed class RateUSWindowView : BaseEventWindowView
{
    [Authored] internal Button _ctaButton = null!;
    [Authored] internal Text _ctaText = null!;
    [Authored] internal RateUsStarGroup _starGroup = null!;

    public event Action<int>? StarSelected;
    public event Action? CtaClicked;
    public event Action? CloseClicked;

    /// <summary>0 for none.</summary>
    public int SelectedRating { get; private set; }

    public override void Init(BaseEventModel model)
    {
        base.Init(model);
        _ctaText.Value = ((RateUSModel)model).CtaText;
    }

    public void AutoCloseNextFrame() => CloseNextFrame().Forget();

    protected override void OnCreated()
    {
        base.OnCreated();
        _ctaButton.Clicked.Add(() => CtaClicked?.Invoke());
        _starGroup.OnValueSelected += OnStarSelected;
        _starGroup.OnHoverValueChanged += OnStarHovered;
    }

    // The window may have been shown before.
    protected override void OnShow()
    {
        base.OnShow();
        SelectedRating = 0;
        _ctaButton.Interactable = false;
        // This raises a hover of 0, which OnStarHovered ignores, so the button stays disabled.
        _starGroup.ResetSelection();
    }

    /// <summary>
    /// Only reports the click: RateUSWindowController hides the window after the model has begun
    /// any pause in seconds.
    /// </summary>
    protected override void OnXButtonClickVirtual() => CloseClicked?.Invoke();

    void OnStarSelected(int rating)
    {
        // Set before the event, so subscribers already read the new rating.
        SelectedRating = rating;
        _ctaButton.Interactable = true;
        StarSelected?.Invoke(rating);
    }

    /// <summary>
    /// Hovering is enough to enable the button. A click without a pick then sends 0, which the
    /// model handles as a close.
    /// </summary>
    void OnStarHovered(int rating)
    {
        if (rating > 0)
            _ctaButton.Interactable = true;
    }

    async Task CloseNextFrame()
    {
        await Frames.Skip(1, Life);
        Hide();
    }
}
