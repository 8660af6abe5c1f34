namespace Toolbox;

/// <summary>How a tween spreads its way over its time: by one of the usual curves, or by one that a designer drew and named.</summary>
public static class KvrEase
{
    /// <summary>The values are stored in templates.</summary>
    public enum Type
    {
        Linear,
        QuadIn, QuadOut, QuadOutIn,
        CubicIn, CubicOut, CubicInOut,
        QuartIn, QuartOut, QuartInOut,
        QuintIn, QuintOut, QuintInOut,
        SineIn, SineOut, SineInOut,
        CircIn, CircOut, CircInOut,
        ExpoIn, ExpoOut, ExpoInOut,
        ElasticIn, ElasticOut, ElastinInOut,
        BackIn, BackOut, BackInOut,
        BounceIn, BounceOut, BounceInOut,
    }

    public interface IEasingFunction
    {
        float Interpolate(float p);
    }

    // In the order of the types. The last three families swing in another way than the engine's.
    static readonly IEasingFunction[] s_functions =
    [
        Like(Ease.Linear),
        Like(Ease.InQuad), Like(Ease.OutQuad), Like(Ease.InOutQuad),
        Like(Ease.InCubic), Like(Ease.OutCubic), Like(Ease.InOutCubic),
        Like(Ease.InQuart), Like(Ease.OutQuart), Like(Ease.InOutQuart),
        Like(Ease.InQuint), Like(Ease.OutQuint), Like(Ease.InOutQuint),
        Like(Ease.InSine), Like(Ease.OutSine), Like(Ease.InOutSine),
        Like(Ease.InCirc), Like(Ease.OutCirc), Like(Ease.InOutCirc),
        Like(Ease.InExpo), Like(Ease.OutExpo), Like(Ease.InOutExpo),
        new Formula(Elastic), new Formula(Out(Elastic)), new Formula(InOut(Elastic)),
        new Formula(Back), new Formula(Out(Back)), new Formula(InOut(Back)),
        new Formula(BounceEaseIn), new Formula(BounceEaseOut), new Formula(BounceEaseInOut),
    ];

    public static IEasingFunction GetFunction(Type ease) => s_functions[(int)ease];

    public static float Interpolate(float p, Type ease) => GetFunction(ease).Interpolate(p);

    /// <summary>Makes the curves of these settings known by their names; the first of a name counts.</summary>
    public static void Initialise(EasingSettings settings) => App.Current.State<NamedEasings>().Set(settings);

    public static CustomEasingFunction GetCustomEasingFunction(string name) => GetCustomEasingFunction(name.GetHashCode());

    /// <summary>For callers that ask often and keep the hash of the name, which holds as long as the program runs.</summary>
    public static CustomEasingFunction GetCustomEasingFunction(int hash) => App.Current.State<NamedEasings>().Get(hash);

    public static float BounceEaseIn(float p) => 1f - BounceEaseOut(1f - p);

    public static float BounceEaseOut(float p) => p switch
    {
        < 4f / 11f => 121f / 16f * p * p,
        < 8f / 11f => 363f / 40f * p * p - 99f / 10f * p + 17f / 5f,
        < 9f / 10f => 4356f / 361f * p * p - 35442f / 1805f * p + 16061f / 1805f,
        _ => 54f / 5f * p * p - 513f / 25f * p + 268f / 25f,
    };

    public static float BounceEaseInOut(float p) =>
        p < 0.5f ? BounceEaseIn(p * 2f) / 2f : BounceEaseOut(p * 2f - 1f) / 2f + 0.5f;

    static float Elastic(float p) => MathF.Sin(13f * MathF.PI / 2f * p) * MathF.Pow(2f, 10f * (p - 1f));
    static float Back(float p) => p * p * p - p * MathF.Sin(p * MathF.PI);

    static Func<float, float> Out(Func<float, float> ease) => p => 1f - ease(1f - p);
    static Func<float, float> InOut(Func<float, float> ease) => p => p < 0.5f ? ease(p * 2f) / 2f : 1f - ease(2f - p * 2f) / 2f;

    static Formula Like(Ease ease) => new(p => ease.At(p));

    sealed class Formula(Func<float, float> at) : IEasingFunction
    {
        public float Interpolate(float p) => at(p);
    }

    sealed class NamedEasings
    {
        readonly Dictionary<int, CustomEasingFunction> _functions = [];

        public CustomEasingFunction Get(int hash) => _functions[hash];

        public void Set(EasingSettings settings)
        {
            _functions.Clear();
            foreach (var function in settings.CustomEasingFunctions)
                _functions.TryAdd(function.Name.GetHashCode(), function);
        }
    }
}
