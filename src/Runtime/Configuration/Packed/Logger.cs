/*
 * Formats a line once and hands the same text to each target, in list order. The four level
 * methods only choose the level; WriteLine does the work for them. The target list is the one
 * shared state.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Runtime;

/// <summary>Tells what is wrong in a packed table to whoever listens: the game, or a tool that makes the tables.</summary>
public sealed class Logger(params List<LogTarget> targets)
{
    public void AddTarget(LogTarget target) => targets.Add(target);

    public void ClearTargets() => targets.Clear();

    public void DebugLine([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params ReadOnlySpan<object?> values) =>
        WriteLine(LogLevel.Debug, format, values);

    public void InfoLine([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params ReadOnlySpan<object?> values) =>
        WriteLine(LogLevel.Info, format, values);

    public void WarningLine([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params ReadOnlySpan<object?> values) =>
        WriteLine(LogLevel.Warnning, format, values);

    public void ErrorLine([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params ReadOnlySpan<object?> values) =>
        WriteLine(LogLevel.Error, format, values);

    void WriteLine(LogLevel level, string format, ReadOnlySpan<object?> values)
    {
        // Formatting comes before the loop, so a format that doesn't fit its values throws even
        // with no targets; a literal brace must be doubled.
        var text = string.Format(CultureInfo.InvariantCulture, format, values);
        // WriteLog must not add or clear targets here: a list can't change while it is enumerated.
        foreach (var target in targets)
            target.WriteLog(level, text);
    }
}
