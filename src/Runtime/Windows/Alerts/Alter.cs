namespace Runtime;

/// <summary>A small dialog with one or two answers. Either of them closes it.</summary>
public sealed class Alter : Component
{
    [Authored] internal Text _title = null!;
    [Authored] internal Text _content = null!;
    [Authored] internal Button _sure = null!;
    [Authored] internal Text _sureText = null!;
    [Authored] internal Button _cancel = null!;
    [Authored] internal Text _cancelText = null!;

    /// <summary>Its place in the drawing order.</summary>
    internal int Order { get; set; }

    /// <summary>Fills it; an answer without an action isn't offered.</summary>
    public void Bind(string title, string content, Action? sure, Action? cancel, string sureText, string cancelText)
    {
        (_title.Value, _content.Value) = (title, content);
        Offer(_sure, _sureText, sureText, sure);
        Offer(_cancel, _cancelText, cancelText, cancel);
    }

    public void Close() => Motion.After(Object.PlayOut(), Object.Destroy).Unscaled().Bind(this);

    protected override void OnDestroyed() => UIRoot2d.Instance?.RemoveSortingOrder(UILayer.HighLayer, Order);

    void Offer(Button button, Text label, string text, Action? action)
    {
        label.Value = text;
        button.Object.SetActive(action != null);
        button.Clicked.RemoveAll();
        button.Clicked.Add(() =>
        {
            Close();
            action?.Invoke();
        });
    }
}
