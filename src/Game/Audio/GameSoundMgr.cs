using System.Globalization;
using Runtime;

namespace Game;

/// <summary>Plays the game's sounds by name. A loop may have an end; asked for again, it goes on for its full time.</summary>
public static class GameSoundMgr
{
    static Loops Running => App.Current.State<Loops>();

    /// <param name="loopDuration">The seconds after which a loop ends by itself.</param>
    public static void PlayAudio(string? type, float volume = 1f, bool isLoop = false, float loopDuration = float.MaxValue)
    {
        if (string.IsNullOrEmpty(type) || Running.TryExtend(type))
            return;
        SoundMgr.Instance.PlayAudio(type, volume, isLoop);
        if (isLoop)
            Running.Add(type, loopDuration);
    }

    /// <summary>Plays what is heard again and again, each time a little higher or lower: no two screws sound the same.</summary>
    public static void PlayVaried(string? type)
    {
        const float most = 0.03f;
        SoundMgr.Instance.PlayAudio(type, pitch: 1f + (App.Current.State<Variants>().Chance.NextSingle() * 2f - 1f) * most);
    }

    /// <summary>Plays one of the variants name01, name02, …</summary>
    public static void RandomAudio(string type, int count, float volume = 1f, bool isLoop = false, float loopDuration = float.MaxValue)
    {
        if (count > 0)
            PlayAudio(string.Create(CultureInfo.InvariantCulture, $"{type}{App.Current.State<Variants>().Chance.Next(count) + 1:D2}"), volume, isLoop, loopDuration);
    }

    /// <summary>Ends the loop of this name; other sounds play out.</summary>
    public static void StopAudio(string type) => Running.End(type);

    public static void StopAllAudios() => Running.End(null);

    sealed class Loops
    {
        readonly App _app = App.Current;
        readonly List<Loop> _loops = [];

        public Loops() => _app.Loop.Add(Phase.Motion, EndDue);

        public bool TryExtend(string name)
        {
            var loop = _loops.Find(loop => loop.Name == name);
            if (loop != null)
                loop.Since = _app.Clock.Now;
            return loop != null;
        }

        public void Add(string name, float duration) => _loops.Add(new(name, duration) { Since = _app.Clock.Now });

        public void End(string? name)
        {
            for (var i = _loops.Count - 1; i >= 0; i--)
                if (name == null || _loops[i].Name == name)
                    End(i);
        }

        void EndDue()
        {
            for (var i = _loops.Count - 1; i >= 0; i--)
                if (_app.Clock.Now - _loops[i].Since >= _loops[i].Duration)
                    End(i);
        }

        void End(int index)
        {
            SoundMgr.Instance.StopAudio(_loops[index].Name);
            _loops.RemoveAt(index);
        }
    }

    sealed record Loop(string Name, float Duration)
    {
        public double Since { get; set; }
    }

    /// <summary>Its own chance, so that a sound never changes what the rules draw.</summary>
    sealed class Variants
    {
        public Random Chance { get; } = new();
    }
}
