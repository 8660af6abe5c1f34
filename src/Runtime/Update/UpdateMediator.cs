using System.Globalization;

namespace Runtime;

/// <summary>Shows how far new content has come.</summary>
public sealed class UpdateMediator : GameMediator<UpdateView>
{
    protected internal override void BindUIData() => View._bar.SetActive(false);

    public void ShowProgress(float share)
    {
        View._bar.SetActive(true);
        View._fill.FillAmount = share;
        View._percent.Value = string.Create(CultureInfo.InvariantCulture, $"{MathF.Floor(share * 100)}%");
    }
}
