/*
 * Redraws the view from an UpdateProgress whenever that reports a change, and closes on
 * ENTER_GAME, the one notification it asks for.
 */
namespace Runtime;

/// <summary>Shows how far new content has come, until the game is entered.</summary>
public sealed class UpdateMediator : GameMediator<UpdateView>
{
    readonly UpdateProgress _progress = new();

    public override List<string> ListNotificationInterests() => [CmdConstant.ENTER_GAME];

    public override void HandleNotification(string name, object? body, string? type) => Close();

    protected internal override void BindUIData()
    {
        _progress.Changed += Show;
        // Changed fires only with the next event, so the first state, a hidden bar, is drawn here.
        Show();
    }

    /// <summary>
    /// Takes the progress off the bus, where its constructor registered it.
    /// </summary>
    protected internal override void WinClose() => _progress.Dispose();

    void Show()
    {
        View._bar.SetActive(_progress.IsVisible);
        View._fill.FillAmount = _progress.Share;
        View._percent.Value = _progress.Text;
    }
}
