namespace Runtime;

/// <summary>Notes in a file what was loaded, each thing once, for those who want to know what a game really needs.</summary>
public static class ResLoadRecorder
{
    static Notes Own => App.Current.State<Notes>();

    /// <summary>Off until somebody wants it.</summary>
    public static void SetRecordToggle(bool value) => Own.IsOn = value;

    public static void AppendLineToFile(string path, string line)
    {
        if (Own.IsOn && Own.Lines.Add(line))
            File.AppendAllText(path, line + "\n");
    }

    /// <summary>Empties the file. What was noted in this run isn't noted again.</summary>
    public static void ClearFileCtx(string path)
    {
        if (Own.IsOn)
            File.WriteAllText(path, "");
    }

    sealed class Notes
    {
        public bool IsOn { get; set; }
        public HashSet<string> Lines { get; } = [];
    }
}
