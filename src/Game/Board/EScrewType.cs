namespace Game;

/// <summary>The colours of screws and boxes. Saved and configured by number.</summary>
public enum EScrewType
{
    kNone, kColor1, kColor2, kColor3, kColor4, kColor5, kColor6, kColor7, kColor8, kColor9, kColor10, kColor11, kEnd,
}
