namespace Game;

/// <summary>The picture of a season, with the time that it's left and the way into it.</summary>
public abstract class ThemeGreetingView : OfferView
{
    [Authored] internal Button _btn_start = null!;
    [Authored] internal Text _lbl_love_time = null!;
}
