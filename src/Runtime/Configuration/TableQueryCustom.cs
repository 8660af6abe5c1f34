using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Runtime;

/// <summary>
/// Writes a query piece by piece and runs it: <c>Where("id = {0}", 7).And.Where("block = 1").From&lt;LevelDefine&gt;()</c>.
/// Values travel beside the text, so whatever is in them stays a value. Queries that are often asked, or slow,
/// are remembered with their result.
/// </summary>
public sealed class TableQueryCustom(SqliteConnection connection)
{
    readonly StringBuilder _where = new();
    readonly List<object> _values = [];
    readonly Dictionary<string, object> _results = [];
    readonly Dictionary<string, int> _runs = [];
    string _command = "";
    int _limit = -1;
    int _runsUntilKept = 5;
    float _secondsUntilKept = 0.05f;

    public TableQueryCustom And => Add(" and");
    public TableQueryCustom Or => Add(" or");

    public TableQueryCustom Where(string condition) => Add(" " + condition);

    /// <param name="format">With {0} in the value's place.</param>
    public TableQueryCustom Where([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, object value) =>
        Add(" " + string.Format(CultureInfo.InvariantCulture, format, Bind(value)));

    public TableQueryCustom WhereIn<T>(string field, params IEnumerable<T> values) where T : notnull =>
        Add($" {field} in ({string.Join(",", values.Select(value => Bind(value)))})");

    /// <summary>The field compared with each value, one of which must hold. It takes the place of earlier conditions.</summary>
    public TableQueryCustom WhereOr<T>(string field, string operation, params IEnumerable<T> values) where T : notnull =>
        Compare(field, operation, " or", values);

    /// <summary>The field compared with each value, all of which must hold. It takes the place of earlier conditions.</summary>
    public TableQueryCustom WhereAnd<T>(string field, string operation, params IEnumerable<T> values) where T : notnull =>
        Compare(field, operation, " and", values);

    public TableQueryCustom Limit(int count)
    {
        _limit = count;
        return this;
    }

    /// <summary>Comes after the conditions.</summary>
    public TableQueryCustom OrderBy(string field) => Add($" order by {field}");

    /// <inheritdoc cref="OrderBy"/>
    public TableQueryCustom OrderByDesc(string field) => Add($" order by {field} desc");

    /// <summary>Runs this command in place of one made of conditions.</summary>
    public TableQueryCustom Exec(string command)
    {
        _command = command;
        return this;
    }

    /// <summary>Remembers a result after so many runs of its query, or at once if one takes so long. Zero for both: never.</summary>
    public void EnableSqlCahce(int runs, float seconds) => (_runsUntilKept, _secondsUntilKept) = (runs, seconds);

    /// <summary>The first row, or null.</summary>
    public T? From<T>(string selection = "*") where T : class => Limit(1).FromAll<T>(selection).FirstOrDefault();

    /// <summary>All rows, in the order in which the database gives them. The same list may be handed out again.</summary>
    public IReadOnlyList<T> FromAll<T>(string selection = "*") where T : class
    {
        try
        {
            var table = RecordTable.Of(typeof(T));
            var text = Text(selection, table.Name);
            return _runsUntilKept <= 0 && _secondsUntilKept <= 0f ? Run<T>(table, text) : RunOrRemember<T>(table, text);
        }
        finally
        {
            Reset();
        }
    }

    TableQueryCustom Add(string condition)
    {
        _where.Append(condition);
        return this;
    }

    string Bind(object value)
    {
        _values.Add(value);
        return string.Create(CultureInfo.InvariantCulture, $"${_values.Count}");
    }

    TableQueryCustom Compare<T>(string field, string operation, string link, IEnumerable<T> values) where T : notnull
    {
        _where.Clear();
        _values.Clear();
        return Add(string.Join(link, values.Select(value => $" {field} {operation} {Bind(value)}")));
    }

    string Text(string selection, string table)
    {
        if (_command.Length > 0)
            return _command;
        var where = _where.ToString();
        // An order alone is no condition.
        var link = where.Length == 0 || where.StartsWith(" order by ", StringComparison.Ordinal) ? "" : " where";
        var limit = _limit < 0 ? "" : string.Create(CultureInfo.InvariantCulture, $" limit {_limit}");
        return $"select {selection} from {table}{link}{where}{limit}";
    }

    IReadOnlyList<T> RunOrRemember<T>(RecordTable table, string text) where T : class
    {
        var question = $"{typeof(T)}: {text} {string.Join(' ', _values.Select(Quoted))}";
        if (_results.TryGetValue(question, out var known))
            return (IReadOnlyList<T>)known;

        var clock = App.Current.Options.TimeProvider;
        var start = clock.GetTimestamp();
        var rows = Run<T>(table, text);
        var runs = _runs.GetValueOrDefault(question);
        if (runs >= _runsUntilKept || clock.GetElapsedTime(start).TotalSeconds >= _secondsUntilKept)
            _results[question] = rows;
        else
            _runs[question] = runs + 1;
        return rows;
    }

    List<T> Run<T>(RecordTable table, string text) where T : class
    {
        using var command = connection.CreateCommand();
        command.CommandText = text;
        for (var i = 0; i < _values.Count; i++)
            command.Parameters.AddWithValue(string.Create(CultureInfo.InvariantCulture, $"${i + 1}"), _values[i]);
        using var reader = command.ExecuteReader();
        var columns = table.Match(Enumerable.Range(0, reader.FieldCount).Select(reader.GetName));
        var rows = new List<T>();
        while (reader.Read())
        {
            var row = table.NewRecord();
            for (var i = 0; i < columns.Length; i++)
                columns[i]?.Load(row, reader.GetValue(i));
            rows.Add((T)row);
        }
        return rows;
    }

    static string Quoted(object value) =>
        $"'{Convert.ToString(value, CultureInfo.InvariantCulture)!.Replace("'", "''", StringComparison.Ordinal)}'";

    void Reset()
    {
        _where.Clear();
        _values.Clear();
        _command = "";
        _limit = -1;
    }
}
