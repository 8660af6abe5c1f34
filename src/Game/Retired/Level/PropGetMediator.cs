using Runtime;

namespace Game;

/// <summary>Shows a booster that the player has just received. Whoever opens it hands over the name of the picture.</summary>
public sealed class PropGetMediator : GameMediator<PropGetView>
{
    public static readonly UIInfo s_view = UIInfo.Of<PropGetMediator>("Prop", "propGetView", UI.s_popWin, mask: EnumMaskStatus.kOnlyShow);

    protected override void BindUIData() => UIUtility.LoadSprite(View._img_icon_001, View.Data as string);

    protected override void BindUIEvent() => View._btn_get.Clicked.Add(Close);
}
