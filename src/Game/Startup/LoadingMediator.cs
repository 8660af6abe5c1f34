using Runtime;

namespace Game;

/// <summary>Covers the start of the game with a picture.</summary>
public sealed class LoadingMediator : GameMediator<LoadingView>
{
    public static readonly UIInfo s_view = UIInfo.Of<LoadingMediator>("Loading", "loadingView", UI.s_loading);

    static LoadingView? Current => s_view.IsOpen ? s_view.UIObj!.Get<LoadingView>() : null;

    public static void OpenLoading()
    {
        if (!s_view.IsOpen)
            UIManager.Instance.ShowUI(s_view);
    }

    /// <param name="onComplete">Called when the picture has gone; at once when there is none.</param>
    public static void CloseLoading(Action? onComplete = null)
    {
        if (Current is not { } view)
        {
            onComplete?.Invoke();
            return;
        }
        view.Finish(() =>
        {
            UIManager.Instance.CloseUI(s_view);
            onComplete?.Invoke();
        });
    }
}
