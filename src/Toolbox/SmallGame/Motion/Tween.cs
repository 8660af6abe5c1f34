using System.Collections;
using Runtime;

namespace Toolbox;

/// <summary>Starts tweens that belong to no object, and holds or ends all at once.</summary>
public static class Tween
{
    static readonly TweenType[] s_types = Enum.GetValues<TweenType>();

    internal static RunningTweens Running => App.Current.State<RunningTweens>();

    /// <summary>Says how many tweens of each type are expected at once. More are fine, but the log tells of them.</summary>
    public static void Init(int tweensUpdateCount, int tweensFixedUpdateCount, int tweensLateUpdateCount)
    {
        Running.Foresee(TweenType.Update, tweensUpdateCount);
        Running.Foresee(TweenType.FixedUpdate, tweensFixedUpdateCount);
        Running.Foresee(TweenType.LateUpdate, tweensLateUpdateCount);
    }

    /// <summary>Null without a delay: the call has been made already.</summary>
    public static TweenCase? DelayedCall(float delay, Action callback, bool unscaledTime = false, TweenType tweenType = TweenType.Update)
    {
        if (delay > 0f)
            return new TweenCaseDefault().OnComplete(callback).Start(new(delay, 0f, unscaledTime, tweenType));
        callback();
        return null;
    }

    public static TweenCase DoFloat(
        float startValue, float resultValue, float time, Action<float> callback, float delay = 0f, bool unscaledTime = false,
        TweenType tweenType = TweenType.Update) =>
        Free(startValue, Course.To(resultValue), callback).Start(new(time, delay, unscaledTime, tweenType));

    public static TweenCase DoColor(
        Color startValue, Color resultValue, float time, Action<Color> callback, bool unscaledTime = false, TweenType tweenType = TweenType.Update) =>
        Free(startValue, Course.To(resultValue), callback).Start(new(time, 0f, unscaledTime, tweenType));

    /// <summary>Calls with every step, until the callback completes the case.</summary>
    public static TweenCase DoWaitForCondition(Action<TweenCase> callback, bool unscaledTime = false, TweenType tweenType = TweenType.Update) =>
        new TweenCaseCondition(null, (tween, _) => callback(tween)).Start(new(float.MaxValue, 0f, unscaledTime, tweenType));

    /// <summary>Calls after so many steps of its type.</summary>
    public static TweenCase NextFrame(Action callback, int framesOffset = 1, bool unscaledTime = false, TweenType updateMethod = TweenType.Update)
    {
        return DoWaitForCondition(Count, unscaledTime, updateMethod).OnComplete(callback);

        void Count(TweenCase tween)
        {
            if (--framesOffset <= 0)
                tween.Complete();
        }
    }

    public static void Pause(TweenType type) => Running.ForEach(type, static tween => tween.Pause());
    public static void Resume(TweenType type) => Running.ForEach(type, static tween => tween.Resume());
    public static void Remove(TweenType type) => Running.ForEach(type, static tween => tween.Kill());

    public static void PauseAll() => Array.ForEach(s_types, Pause);
    public static void ResumeAll() => Array.ForEach(s_types, Resume);
    public static void RemoveAll() => Array.ForEach(s_types, Remove);

    /// <summary>Gathers everything that starts from now on, until the collection is ended.</summary>
    public static TweenCaseCollection BeginTweenCaseCollection() => Running.Collection = new();

    public static void EndTweenCaseCollection() => Running.Collection = null;

    /// <summary>Runs steps over many frames, across changes of scene.</summary>
    public static Routine InvokeCoroutine(IEnumerator enumerator) => Carrier.Instance.StartRoutine(enumerator);

    public static void StopCustomCoroutine(Routine coroutine) => coroutine.Stop();

    /// <summary>Ends all of these routines.</summary>
    public static void DestroyObject() => Carrier.ReleaseInstance();

    static TweenCaseFunction<Action<T>, T> Free<T>(T start, Func<T, float, T> course, Action<T> callback) =>
        new(null, callback, start, static (callback, value) => callback(value), course);

    sealed class Carrier : SingletonSceneBehaviorAutoCreateNoDestroy<Carrier>;
}
