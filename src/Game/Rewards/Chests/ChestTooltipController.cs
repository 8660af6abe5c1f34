/*
 * Shows one chest tooltip at a time and reuses its view as long as the style stays the same. Each
 * request hides the current tooltip, loads a new template if needed, then fills and shows the
 * view.
 */
using Kit;
using Runtime;

namespace Game;

public sealed class ChestTooltipController(RewardViewFactory rewardViewFactory) : IChestTooltipController
{
    readonly IPrefabProvider _prefabProvider = PrefabProviderFactory.GetProvider(PrefabProviderFactory.LoadMethod.Addressable);

    /// <summary>Kept for the next one of its style.</summary>
    ChestTooltipView? _currentView;
    string _currentStyle = "";

    /// <summary>
    /// The newest request; after a load, an older one compares itself with this and gives up.
    /// </summary>
    ShowChestTooltipContext? _latest;
    Motion? _autoHide;

    public void Show(ShowChestTooltipContext context) => ShowAsync(context).Forget();

    async Task ShowAsync(ShowChestTooltipContext context)
    {
        Hide();
        _latest = context;
        if (_currentView.IsMissing() || _currentStyle != context.Style)
        {
            _currentView.OrNull()?.Object.Destroy();
            var template = await _prefabProvider.LoadPrefabAsync<Template>(context.Style);
            // Another one was asked for meanwhile, or the place is gone.
            if (_latest != (object)context || context.TooltipRoot.IsMissing())
                return;
            _currentView = template?.Copy(context.TooltipRoot).Get<ChestTooltipView>();
            _currentStyle = context.Style;
        }
        if (_currentView == null)
        {
            Log.Error($"There is no tooltip at '{context.Style}'.");
            return;
        }
        _currentView.Initialize(context, rewardViewFactory);
        _currentView.Show();
        // A negative time starts no timer, so the tooltip stays until the next request hides it.
        if (context.AutoHideTime >= 0f)
            _autoHide = Motion.After(context.AutoHideTime, Hide);
    }

    void Hide()
    {
        // Without this, the timer of the previous tooltip could hide the new one early.
        _autoHide?.Stop();
        _currentView.OrNull()?.Hide();
    }
}
