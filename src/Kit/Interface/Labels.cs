namespace Kit;

/// <summary>The texts of a view that say the same, as on the lit and on the dark part of a bar.</summary>
static class Labels
{
    public static void Write(this Text[] labels, string? text)
    {
        foreach (var label in labels)
            label.Value = text ?? "";
    }

    /// <summary>Those on the fill take the place of the others when it has come to them. Where there are none, all stay.</summary>
    public static void Choose(this Text[] labels, Text[] onFill, bool isFilled)
    {
        if (onFill.Length == 0)
            return;
        foreach (var label in labels)
            label.Object.SetActive(onFill.Contains(label) == isFilled);
    }
}
