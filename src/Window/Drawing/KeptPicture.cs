using Raylib_cs;

namespace Window.Drawing;

/// <summary>
/// What stands still before a camera, and before those below it, drawn once instead of in every frame. Where other things
/// move among those at rest, the depths are kept too: they pass before and behind.
/// </summary>
sealed class KeptPicture(Camera eye, ShaderSet shaders) : IDisposable
{
    readonly WholeView _sheet = new();
    Calm _still;
    Calm _all;
    int _shown;

    /// <summary>The last camera whose things are in it.</summary>
    public Camera Eye => eye;

    /// <summary>Null until something has been kept.</summary>
    public DrawTarget? Target { get; private set; }

    /// <summary>Whether nothing moves at all; otherwise it holds only what hardly ever does.</summary>
    public bool HoldsAll => _all.IsLong;

    /// <summary>Whether what it should hold has been at rest for a while.</summary>
    public bool IsCalm { get; private set; }

    /// <summary>Whether it shows what was noted in this frame.</summary>
    public bool IsFresh => Target != null && _shown == Wanted;

    int Wanted => HoldsAll ? _all.Latest : _still.Latest;

    /// <summary>Takes note of everything on which the view of this camera depends.</summary>
    public void Note(Camera camera, Surroundings around, int shadows, DrawList list)
    {
        var view = HashCode.Combine(camera.PixelArea, camera.Clear, camera.Background, around.Fingerprint, shadows);
        _still.Add(view);
        _all.Add(view);
        foreach (ref readonly var item in list.Items)
        {
            var fingerprint = item.Fingerprint;
            _all.Add(fingerprint);
            if (camera != eye || item.StandsStill)
                _still.Add(fingerprint);
        }
    }

    /// <summary>Ends the notes of this frame.</summary>
    public void EndNotes(bool hasStillThings)
    {
        _still.EndFrame();
        _all.EndFrame();
        IsCalm = HoldsAll || hasStillThings && _still.IsLong;
    }

    /// <summary>Makes room for what is to be kept now, on a screen of this size, and sends what follows there.</summary>
    public DrawTarget Renew(int width, int height)
    {
        _shown = Wanted;
        if ((Target?.Width, Target?.Height) != (width, height))
        {
            Target?.Dispose();
            Target = new(width, height, null, fineness: 1);
        }
        Target!.Clear();
        return Target;
    }

    /// <summary>Puts what it holds onto the open target, as the lens there wants it.</summary>
    public void Show(Matrix4x4 lens) => Show(Target!, lens);

    /// <summary>Puts a picture with its depths onto the open target.</summary>
    public void Show(DrawTarget picture, Matrix4x4 lens)
    {
        var shader = shaders["kept"];
        Rlgl.EnableShader(shader.Id);
        Rlgl.SetUniformMatrix(shader.Lens, lens);
        Rlgl.DisableBackfaceCulling();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(picture.Texture);
        Rlgl.ActiveTextureSlot(1);
        Rlgl.EnableTexture(picture.Depths);
        _sheet.Draw();
    }

    public void Dispose()
    {
        Target?.Dispose();
        _sheet.Dispose();
    }

    /// <summary>Counts the frames in which nothing has changed.</summary>
    struct Calm
    {
        /// <summary>Keeping a picture costs more than a frame does. What only pauses isn't worth it.</summary>
        const int Long = 30;

        HashCode _seen;
        int _frames;

        public int Latest { get; private set; }
        public readonly bool IsLong => _frames >= Long;

        public void Add(int fingerprint) => _seen.Add(fingerprint);

        public void EndFrame()
        {
            var now = _seen.ToHashCode();
            _frames = now == Latest ? _frames + 1 : 0;
            (_seen, Latest) = (default, now);
        }
    }
}
