using Runtime;

namespace Game;

public sealed class WeeklyView : GameView
{
    [Authored] internal Button _btn_close = null!;

    /// <summary>Explains how it all works.</summary>
    [Authored] internal Button _btn_symbol = null!;

    [Authored] internal Text _lbl_time = null!;
    [Authored] internal WeeklyStarBar _stars = null!;

    /// <summary>Hidden; the row of each task is a copy of it.</summary>
    [Authored] internal WeeklyItem _weeklyItem = null!;
}
