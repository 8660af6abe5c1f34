/*
 * Builds two question windows from one layout: AddQuestion fills the panel, and Pack wires the
 * returned parts into a view component. Both templates are named "alertView" but lie in different
 * bundles, "Alert" and "base", with different components. Only the first gets a close button,
 * which is why AddQuestion hands back the panel too.
 */
using Runtime;

namespace Content;

/// <summary>The messages that want an answer.</summary>
sealed class AlertWindows : IBundleAuthor
{
    public void Pack(Package package)
    {
        var alert = WindowFrame.Popup("alertView");
        var (panel, title, content, cancel, sure) = AddQuestion(alert);
        var close = panel.AddClose();
        alert.Add<AlertView>(v => (v._title, v._content, v._close, v._sure, v._sureText, v._cancel, v._cancelText) =
            (title, content, close, sure, sure.Label(), cancel, cancel.Label()));
        package.Bundle("Alert").AddTemplate("alertView", alert);

        var dialog = WindowFrame.Popup("alertView");
        dialog.AddBackdrop();
        (_, title, content, cancel, sure) = AddQuestion(dialog);
        dialog.Add<Alter>(a => (a._title, a._content, a._sure, a._sureText, a._cancel, a._cancelText) =
            (title, content, sure, sure.Label(), cancel, cancel.Label()));
        package.Bundle("base").AddTemplate("alertView", dialog);
    }

    /// <summary>
    /// The tuple is evaluated from left to right, so Cancel enters the row before OK; swapping the
    /// two calls would swap the buttons.
    /// </summary>
    static (SceneObject Panel, Text Title, Text Content, Button Cancel, Button Sure) AddQuestion(SceneObject window)
    {
        var panel = window.AddPanel();
        var title = panel.AddRibbon("Notice");
        var content = panel.AddText("Would you like to go on?", 34);
        var answers = panel.AddRow();
        return (panel, title, content, answers.AddButton("Cancel", Paint.Blue), answers.AddButton("OK"));
    }
}
