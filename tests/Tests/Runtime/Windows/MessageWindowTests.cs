/*
 * Drives the update view, the alert view and the dialogs of AlterManager through the packed
 * interface. The constructor copies the interface template and steps once before any window is
 * shown, and xUnit builds a new instance for each test, so every test has its own app. Events and
 * notifications go in, and the tests read the state of the views' fields.
 */
using Content;
using Runtime;

namespace Tests;

/// <summary>The runtime's own windows, as they are packed.</summary>
public sealed class MessageWindowTests : IDisposable
{
    readonly App _app = TestApp.New(out _);

    public MessageWindowTests()
    {
        new Template("interface", StartScenes.Interface()).Copy();
        _app.Step();
    }

    public void Dispose() => _app.Dispose();

    [Fact]
    public void The_update_shows_its_progress_until_the_game_is_entered()
    {
        UIManager.Instance.ShowUI(UI.s_updateInfo);
        var view = UI.s_updateInfo.UIObj!.Get<UpdateView>()!;
        Assert.False(view._bar.IsActive);

        CrossCtxEvtManager.PubEvt(CmdConstant.DOWNLOAD_SINGLE_PROGRESS, "1/2");
        // The bar does not show the plain ratio: one of two downloads gives 40% and a fill of 0.4,
        // not 50%.
        Assert.Equal((true, "40%", 0.4f), (view._bar.IsActive, view._percent.Value, view._fill.FillAmount));

        AppFacade.Instance.SendNotification(CmdConstant.ENTER_GAME);
        Assert.False(UI.s_updateInfo.IsOpen);
    }

    [Fact]
    public void After_a_lost_connection_an_alert_sounds_that_can_only_be_confirmed()
    {
        UIManager.Instance.ShowUI(UI.s_alertView);
        _app.Step();
        Assert.Contains(_app.Scenes.FindAll<AudioSource>(), source => source.IsPlaying && source.Clip!.Name == "popup");
        var view = UI.s_alertView.UIObj!.Get<AlertView>()!;
        AppFacade.Instance.SendNotification(NotificationConstant.OFFLINE_RECONNECT);
        Assert.Equal((false, false), (view._cancel.Object.IsActive, view._close.Object.IsActive));

        view._sure.Click();
        Assert.False(UI.s_alertView.IsOpen);
        // IsOpen turns false at the click, while the destruction of the object is only expected
        // after half a second more.
        _app.Run(0.5f);
        Assert.True(view.IsDestroyed);
    }

    [Fact]
    public void An_answer_to_a_dialog_is_heard_once_and_closes_it()
    {
        var answers = 0;
        // An empty text for the cancel button hides that button.
        var dialog = AlterManager.Instance.ShowAlter("Sure?", "", () => answers++, null, "Yes", "")!;
        Assert.False(dialog._cancel.Object.IsActive);
        dialog._sure.Click();
        _app.Run(0.3f);
        Assert.Equal((1, true), (answers, dialog.IsDestroyed));

        var failing = AlterManager.Instance.ShowAlter("Sure?", "", () => throw new InvalidOperationException("a failing answer"), null, "Yes", "")!;
        Assert.Equal(1050, failing.Get<Canvas>()!.SortingOrder);
        // The exception reaches whoever clicked, yet the dialog must still close, or a failing
        // answer would leave it on the screen.
        Assert.Throws<InvalidOperationException>(failing._sure.Click);
        _app.Run(0.3f);
        Assert.True(failing.IsDestroyed);
    }
}
