using Runtime;

namespace Game;

/// <summary>Explains the obstacle that a level brings for the first time, a <see cref="LevelType"/>. A tap anywhere goes on.</summary>
public sealed class ObstacleMediator : PausingMediator<ObstacleView>
{
    public static readonly UIInfo s_view = UIInfo.Of<ObstacleMediator>("Level", "obstacleView", UI.s_popWin, mask: EnumMaskStatus.kOnlyShow);

    protected override void BindUIData()
    {
        foreach (var (type, tip) in View._tips)
            tip.SetActive(View.Data is LevelType shown && shown == type);
    }

    protected override void BindUIEvent() => View._btn_tap.Clicked.Add(Close);
}
