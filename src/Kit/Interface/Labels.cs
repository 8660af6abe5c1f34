namespace Kit;

/// <summary>The texts of a view that say the same, as on the lit and on the dark part of a bar.</summary>
static class Labels
{
    public static void Write(this Text[] labels, string? text)
    {
        foreach (var label in labels)
            label.Value = text ?? "";
    }
}
