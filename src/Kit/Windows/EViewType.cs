namespace Kit;

/// <summary>The kinds of views that an event may have. The names, like "sale-badge", are the last part of their addresses.</summary>
public enum EViewType
{
    Window,
    Widget,
    SaleBadge,
    Key,
    Hero,
    Card,
    Grid,
    Shelf,
    Info,
    Point,
    Success,
    StartWindow,
    UnclaimedWindow,
}
