using System.Linq.Expressions;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Properties of an object and the ones below it, over time. Paths lead from the animator's object down.
/// <code>
/// new AnimationClip("Appear")
///     .Scale("panel", new(0, 0), new(0.25f, 1, Ease.OutBack))
///     .Track("panel/star", (Rotor rotor) => rotor.Speed, new(0, 0), new(1, 90))
///     .Call(0.25f, nameof(ChestSounds.PlayOpen));
/// </code>
/// </summary>
public sealed class AnimationClip
{
    internal readonly List<ClipTrack> _tracks = [];
    internal readonly List<ClipEvent> _events = [];
    internal string _name = "";
    internal float _length;
    internal bool _isLooping;
    internal bool _keepsRest;

    public AnimationClip(string name) => _name = name;

    public string Name => _name;

    /// <summary>Seconds to the last key, unless a length was set.</summary>
    public float Length => _length;

    public bool IsLooping => _isLooping;

    /// <summary>Drives a property of a component: a number, a flag, a vector or a colour.</summary>
    public AnimationClip Track<TComponent, TValue>(string path, Expression<Func<TComponent, TValue>> member, params ReadOnlySpan<ClipKey<TValue>> keys)
        where TComponent : Component where TValue : struct =>
        Add(new() { Path = path, Component = KnownTypes.NameOf(typeof(TComponent)), Member = NameOf(member) }, keys);

    /// <summary>Drives a number along a curve.</summary>
    public AnimationClip Track<TComponent>(string path, Expression<Func<TComponent, float>> member, Curve curve) where TComponent : Component =>
        Add(new() { Path = path, Component = KnownTypes.NameOf(typeof(TComponent)), Member = NameOf(member), Width = 1, Curve = curve });

    /// <summary>Moves it against its parent. What a layout places stays the layout's: move something inside it.</summary>
    public AnimationClip Move(string path, params ReadOnlySpan<ClipKey<Vector3>> keys) => Track(path, (Transform item) => item.LocalPosition, keys);
    public AnimationClip Turn(string path, params ReadOnlySpan<ClipKey<Vector3>> keys) => Track(path, (Transform item) => item.LocalAngles, keys);
    public AnimationClip Stretch(string path, params ReadOnlySpan<ClipKey<Vector3>> keys) => Track(path, (Transform item) => item.LocalScale, keys);

    /// <summary>The same scale on every axis.</summary>
    public AnimationClip Scale(string path, params ReadOnlySpan<ClipKey<float>> keys)
    {
        var even = new ClipKey<Vector3>[keys.Length];
        for (var i = 0; i < keys.Length; i++)
            even[i] = new(keys[i].Time, new(keys[i].Value), keys[i].Ease);
        return Stretch(path, even);
    }

    /// <summary>Moves the anchored position of a part of the interface.</summary>
    public AnimationClip Slide(string path, params ReadOnlySpan<ClipKey<Vector2>> keys) => Track(path, (RectTransform rect) => rect.AnchoredPosition, keys);

    /// <summary>Changes the opacity of a group.</summary>
    public AnimationClip Fade(string path, params ReadOnlySpan<ClipKey<float>> keys) => Track(path, (CanvasGroup group) => group.Opacity, keys);

    /// <summary>Changes the colour of a picture or text.</summary>
    public AnimationClip Tint(string path, params ReadOnlySpan<ClipKey<Color>> keys) => Track(path, (Graphic graphic) => graphic.Color, keys);

    /// <summary>Switches an object on and off.</summary>
    public AnimationClip Show(string path, params ReadOnlySpan<ClipKey<bool>> keys) => Add(new() { Path = path, Member = "active" }, keys);

    /// <summary>Calls a method on the components beside the animator.</summary>
    public AnimationClip Call(float time, string method, object? argument = null)
    {
        _events.Add(new(time, method, argument));
        _length = Math.Max(_length, time);
        return this;
    }

    public AnimationClip Loop()
    {
        _isLooping = true;
        return this;
    }

    /// <summary>Leaves all else as the clips before it left it, instead of putting it back: right for a thing that goes away.</summary>
    public AnimationClip KeepRest()
    {
        _keepsRest = true;
        return this;
    }

    /// <summary>Holds the last values until this time.</summary>
    public AnimationClip Until(float seconds)
    {
        _length = Math.Max(_length, seconds);
        return this;
    }

    AnimationClip Add<T>(ClipTrack track, ReadOnlySpan<ClipKey<T>> keys) where T : struct
    {
        track.Width = ClipMember.WidthOf(typeof(T));
        if (track.Width == 0)
            throw new ArgumentException($"{track.Member}: a {typeof(T).Name} can't move.");
        (track.Times, track.Values, track.Eases) = (new float[keys.Length], new float[keys.Length * track.Width], new Ease[keys.Length]);
        for (var i = 0; i < keys.Length; i++)
        {
            (track.Times[i], track.Eases[i]) = (keys[i].Time, keys[i].Ease);
            Flatten(keys[i].Value, track.Values.AsSpan(i * track.Width, track.Width));
        }
        return Add(track);
    }

    AnimationClip Add(ClipTrack track)
    {
        _tracks.Add(track);
        _length = Math.Max(_length, track.Length);
        return this;
    }

    static void Flatten<T>(T value, Span<float> numbers) where T : struct
    {
        if (value is bool flag)
            numbers[0] = flag ? 1f : 0f;
        else if (value is int count)
            numbers[0] = count;
        else
            MemoryMarshal.Write(MemoryMarshal.AsBytes(numbers), value);
    }

    static string NameOf(LambdaExpression member) =>
        member.Body is MemberExpression { Expression: ParameterExpression, Member: PropertyInfo property }
            ? property.Name
            : throw new ArgumentException($"{member} names no property of the component.");
}
