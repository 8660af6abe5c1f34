using System.Globalization;

namespace Kit;

/// <summary>
/// A condition text of the settings, like <c>level > 5 and not vip</c>: numbers, texts, facts, comparisons, arithmetic
/// and logic. It can't call anything. What can't be decided, an unknown fact above all, throws a <see cref="FormatException"/>.
/// </summary>
abstract class Expression
{
    public static Expression Parse(string text) => new ExpressionParser(text).Parse();

    /// <summary>A bool, a double or a text.</summary>
    public abstract object Evaluate(IContext facts);

    // What the publisher knows of the player are texts, so they count as what they say.
    protected static double Number(object value) => value switch
    {
        double number => number,
        bool truth => truth ? 1 : 0,
        string text when TryRead(text, out var number) => number,
        _ => throw new FormatException($"{value} is no number."),
    };

    protected static bool Truth(object value) => value switch
    {
        bool truth => truth,
        string text when bool.TryParse(text, out var truth) => truth,
        _ => throw new FormatException($"{value} is neither true nor false."),
    };

    static bool TryRead(string text, out double number) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && !double.IsNaN(number);

    internal sealed class Constant(object value) : Expression
    {
        public override object Evaluate(IContext facts) => value;
    }

    internal sealed class Fact(string name) : Expression
    {
        public override object Evaluate(IContext facts)
        {
            facts.TryGetValue(name, out var value);
            return value switch
            {
                bool or string => value,
                int or long or float or double or decimal => Convert.ToDouble(value, CultureInfo.InvariantCulture),
                _ => throw new FormatException($"'{name}' is not known."),
            };
        }
    }

    internal sealed class Not(Expression inner) : Expression
    {
        public override object Evaluate(IContext facts) => !Truth(inner.Evaluate(facts));
    }

    internal sealed class Negative(Expression inner) : Expression
    {
        public override object Evaluate(IContext facts) => -Number(inner.Evaluate(facts));
    }

    /// <summary>Looks at the right side only when the left one doesn't decide.</summary>
    internal sealed class Logic(bool isAnd, Expression left, Expression right) : Expression
    {
        public override object Evaluate(IContext facts) =>
            Truth(left.Evaluate(facts)) == isAnd ? Truth(right.Evaluate(facts)) : !isAnd;
    }

    internal sealed class Arithmetic(char sign, Expression left, Expression right) : Expression
    {
        public override object Evaluate(IContext facts)
        {
            var (a, b) = (Number(left.Evaluate(facts)), Number(right.Evaluate(facts)));
            return sign switch { '+' => a + b, '-' => a - b, '*' => a * b, '/' => a / b, _ => a % b };
        }
    }

    internal sealed class Comparison(string sign, Expression left, Expression right) : Expression
    {
        public override object Evaluate(IContext facts)
        {
            var (a, b) = (left.Evaluate(facts), right.Evaluate(facts));
            return sign switch
            {
                "=" or "==" => AreEqual(a, b),
                "!=" or "<>" => !AreEqual(a, b),
                "<" => Order(a, b) < 0,
                "<=" => Order(a, b) <= 0,
                ">" => Order(a, b) > 0,
                _ => Order(a, b) >= 0,
            };
        }

        static bool AreEqual(object a, object b) => (a, b) switch
        {
            (string, string) => a.Equals(b),
            (bool truth, _) => IsSame(truth, b),
            (_, bool truth) => IsSame(truth, a),
            // A text that is no number is not equal to any.
            (string text, _) => TryRead(text, out var number) && number.Equals(b),
            (_, string text) => TryRead(text, out var number) && number.Equals(a),
            _ => a.Equals(b),
        };

        // "vip = true" and "vip = 1" ask the same.
        static bool IsSame(bool truth, object other) =>
            other is string text && bool.TryParse(text, out var told) ? told == truth : Number(other).Equals(Number(truth));

        static int Order(object a, object b) => a is string first && b is string second && !(TryRead(first, out _) && TryRead(second, out _))
            ? string.CompareOrdinal(first, second)
            : Number(a).CompareTo(Number(b));
    }
}
