namespace Runtime;

/// <summary>Shows small dialogs over everything else, without the order and focus of real windows.</summary>
public sealed class AlterManager : Singleton<AlterManager>
{
    readonly List<Alter> _alters = [];

    AlterManager() { }

    /// <summary>Null when there is nothing to show it on.</summary>
    public Alter? ShowAlter(string title, string content, Action? sure, Action? cancel, string sureText, string cancelText)
    {
        if (UIRoot2d.Instance is not { } root
            || AssetBundleManager.Create("base", "alertView", root.GetLayer(UILayer.HighLayer)) is not { } dialog)
            return null;
        var alter = dialog.Get<Alter>()!;
        alter.Order = root.SetOrder(UILayer.HighLayer, dialog);
        alter.Bind(title, content, sure, cancel, sureText, cancelText);
        _alters.RemoveAll(static old => old.IsMissing());
        _alters.Add(alter);
        return alter;
    }

    public void CloseAll()
    {
        foreach (var alter in _alters)
            alter.OrNull()?.Close();
        _alters.Clear();
    }
}
