namespace Game;

/// <summary>A thing that the guidance shall show: a feature hands a list of them to <see cref="FtueViewController"/>.</summary>
public abstract record FtueViewComponent;
