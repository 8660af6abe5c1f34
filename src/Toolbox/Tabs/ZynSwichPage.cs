namespace Toolbox;

/// <summary>Tabs like those of folders: the clicked one lies before the others.</summary>
public sealed class ZynSwichPage : Component
{
    [Authored] internal Button[] PageButtonTab = [];

    public void SetPageBtnByIndex(int index) => SetPageBtnOrder(PageButtonTab[index]);

    public void SetPageBtnOrder(Button curBtn)
    {
        foreach (var button in PageButtonTab)
            button.Transform.SiblingIndex = button == curBtn ? int.MaxValue : 0;
    }

    protected override void OnCreated()
    {
        foreach (var button in PageButtonTab)
            button.Clicked.Add(() => SetPageBtnOrder(button));
    }
}
