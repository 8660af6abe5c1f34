/*
 * Fills and places a chest's tooltip. Initialize must come before Show, because it moves the
 * tooltip under its root, and KeepOnScreen looks for the canvas among the parents.
 */
namespace Game;

/// <summary>A text over a row of rewards with plus signs between them.</summary>
public sealed class ChestTooltipView : Component
{
    const float Margin = 12f;

    /// <summary>Keeps to the screen, while the tooltip's foot stays at its place.</summary>
    [Authored] internal RectTransform? _bubble;

    [Authored] internal string _rewardVariant = "";
    [Authored] internal Transform? _rewardHolder;
    [Authored] internal Text? _text;
    [Authored] internal Template? _plusPrefab;
    [Authored] internal Animator? _animator;
    [Authored] internal string _showTrigger = "";

    public void Initialize(ShowChestTooltipContext context, RewardViewFactory rewardViewFactory)
    {
        // Only the first text is used; an empty list gives an empty one.
        _text!.Value = context.AdditionalParams.FirstOrDefault("");
        Transform.SetParent(context.TooltipRoot, keepWorld: false);
        Transform.LocalPosition = Vector3.Zero;
        BuildRow(context.Rewards, rewardViewFactory).Forget();
    }

    public void Show()
    {
        Object.SetActive(true);
        KeepOnScreen();
        _animator?.SetTrigger(_showTrigger);
    }

    public void Hide() => Object.SetActive(false);

    void KeepOnScreen()
    {
        if (_bubble == null || Object.GetInParents<Canvas>()?.Root.Rect is not { } screen)
            return;
        // Layout is brought up to date first, since the widths below are read from it.
        Canvas.UpdateAll();
        // Room is how far the bubble may sit from the middle. On a screen 1000 wide, a bubble of
        // 400 has 300 - 12 = 288; a tooltip at 350 shifts its bubble by -62, one at 100 by 0. A
        // bubble wider than the screen has room 0 and is centred.
        var room = Math.Max(0f, (screen.Width - _bubble.Width) / 2 - Margin);
        var place = screen.InversePoint(Transform.Position).X;
        _bubble.AnchoredPosition = _bubble.AnchoredPosition with { X = Math.Clamp(place, -room, room) - place };
    }

    // Each reward takes its place at once; the pictures may follow.
    async Task BuildRow(IReadOnlyList<RewardModel> rewards, RewardViewFactory factory)
    {
        // Copied to an array because destroying a child changes the list being walked.
        foreach (var old in _rewardHolder!.Children.ToArray())
            old.Object.DestroyNow();
        var building = new List<Task>();
        foreach (var reward in rewards)
        {
            // A plus goes before each reward but the first, so three rewards get two.
            if (building.Count > 0)
                _plusPrefab!.Copy(_rewardHolder);
            building.Add(factory.Get(_rewardVariant, reward, RewardViewFactory.EPrefix.X, _rewardHolder));
        }
        await Task.WhenAll(building);
    }
}
