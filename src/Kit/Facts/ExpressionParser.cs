/*
 * Turns a condition text into a tree of Expression nodes by recursive descent. Parse starts at Or,
 * which goes down through And, Not, Comparison, Sum and Product to Single, and Single returns to
 * Or inside brackets. They share _place, the next character to read, which moves past a word or
 * sign only when it is taken. What can't be read throws a FormatException. Each text needs a
 * parser of its own, since _place and _depth are not reset.
 */
using System.Globalization;

namespace Kit;

/// <summary>Reads a condition from left to right; each method knows one rank of operators, from the loosest to the tightest.</summary>
sealed class ExpressionParser(string text)
{
    /// <summary>Brackets within brackets; a damaged setting must not exhaust the stack.</summary>
    const int DeepestNesting = 50;

    /// <summary>Nor must a sum without end.</summary>
    const int LongestText = 10_000;

    /// <summary>
    /// Take uses the first match, so longer signs must precede their own beginnings: with "&lt;"
    /// ahead of "&lt;=", the "=" would be left behind.
    /// </summary>
    static readonly string[] s_signs = ["<=", ">=", "==", "!=", "<>", "&&", "||", "<", ">", "=", "!", "+", "-", "*", "/", "%", "(", ")"];

    int _place;
    int _depth;

    public Expression Parse()
    {
        // A chain like 1+1+1 doesn't raise _depth, yet each term deepens the tree that Evaluate
        // descends; the length bounds that.
        if (text.Length > LongestText)
            throw new FormatException("It is too long.");
        var expression = Or();
        SkipSpace();
        // Text left over, as in "level > 5 6", is an error and not ignored.
        return _place == text.Length ? expression : throw Unexpected();
    }

    Expression Or()
    {
        var left = And();
        while (TakeWord("or") || Take("||"))
            left = new Expression.Logic(isAnd: false, left, And());
        return left;
    }

    Expression And()
    {
        var left = Not();
        while (TakeWord("and") || Take("&&"))
            left = new Expression.Logic(isAnd: true, left, Not());
        return left;
    }

    // The word holds for a whole comparison, the sign only for what it stands at.
    Expression Not() => TakeWord("not") ? Deeper(() => new Expression.Not(Not())) : Comparison();

    /// <summary>
    /// Takes one comparison at most, so "1 &lt; level &lt; 5" stops at the second sign and Parse
    /// throws.
    /// </summary>
    Expression Comparison()
    {
        var left = Sum();
        return Take("<=", ">=", "==", "!=", "<>", "<", ">", "=") is { } sign ? new Expression.Comparison(sign, left, Sum()) : left;
    }

    /// <summary>
    /// Groups from the left: "10 - 4 - 3" is (10 - 4) - 3 = 3.
    /// </summary>
    Expression Sum()
    {
        var left = Product();
        while (Take("+", "-") is { } sign)
            left = new Expression.Arithmetic(sign[0], left, Product());
        return left;
    }

    Expression Product()
    {
        var left = Single();
        while (Take("*", "/", "%") is { } sign)
            left = new Expression.Arithmetic(sign[0], left, Single());
        return left;
    }

    Expression Single()
    {
        if (Take("!"))
            return Deeper(() => new Expression.Not(Single()));
        if (Take("-"))
            return Deeper(() => new Expression.Negative(Single()));
        if (Take("("))
            return Deeper(() =>
            {
                var inner = Or();
                return Take(")") ? inner : throw Unexpected();
            });
        SkipSpace();
        if (_place == text.Length)
            throw Unexpected();
        return text[_place] switch
        {
            '\'' or '"' => new Expression.Constant(Enclosed(text[_place])),
            '[' => new Expression.Fact(Enclosed(']')),
            '{' => new Expression.Fact(Enclosed('}')),
            >= '0' and <= '9' or '.' => new Expression.Constant(Number()),
            _ => Name(),
        };
    }

    /// <summary>
    /// Wraps each step that calls itself again, so "not", "!" and "-" count like brackets; the 51st
    /// open one throws.
    /// </summary>
    Expression Deeper(Func<Expression> read)
    {
        if (++_depth > DeepestNesting)
            throw new FormatException("It has too many brackets.");
        var inner = read();
        _depth--;
        return inner;
    }

    Expression Name() => Word() switch
    {
        "" => throw Unexpected(),
        var word when bool.TryParse(word, out var truth) => new Expression.Constant(truth),
        var word => new Expression.Fact(word),
    };

    /// <summary>
    /// Takes digits and dots together and leaves it to TryParse to refuse "1.2.3".
    /// </summary>
    double Number()
    {
        var start = _place;
        while (_place < text.Length && (char.IsAsciiDigit(text[_place]) || text[_place] == '.'))
            _place++;
        return double.TryParse(text.AsSpan(start, _place - start), NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw Unexpected();
    }

    /// <summary>
    /// Starts on the opening sign and ends at the next closing one, with no escapes; thus [player
    /// level] can name a fact with a space.
    /// </summary>
    string Enclosed(char end)
    {
        var close = text.IndexOf(end, _place + 1);
        if (close < 0)
            throw Unexpected();
        var inner = text[(_place + 1)..close];
        _place = close + 1;
        return inner;
    }

    string Word()
    {
        SkipSpace();
        var start = _place;
        while (_place < text.Length && (char.IsLetterOrDigit(text[_place]) || text[_place] is '_' or '.'))
            _place++;
        return text[start.._place];
    }

    /// <summary>
    /// Compares the whole word, so "order" is not taken for "or"; otherwise it steps back.
    /// </summary>
    bool TakeWord(string word)
    {
        var before = _place;
        if (Word().Equals(word, StringComparison.OrdinalIgnoreCase))
            return true;
        _place = before;
        return false;
    }

    bool Take(string sign) => Take([sign]) != null;

    /// <summary>The sign that stands here, if it is one of these.</summary>
    string? Take(params ReadOnlySpan<string> signs)
    {
        SkipSpace();
        // The sign is found in full before it is compared with those wanted, so "!" is not taken
        // out of "!=".
        var sign = Array.Find(s_signs, candidate => string.CompareOrdinal(text, _place, candidate, 0, candidate.Length) == 0);
        if (sign == null || !signs.Contains(sign))
            return null;
        _place += sign.Length;
        return sign;
    }

    void SkipSpace()
    {
        while (_place < text.Length && char.IsWhiteSpace(text[_place]))
            _place++;
    }

    FormatException Unexpected() => new(string.Create(CultureInfo.InvariantCulture, $"It can't be read from place {_place + 1} on."));
}
