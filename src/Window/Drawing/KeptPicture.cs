using Raylib_cs;

namespace Window.Drawing;

/// <summary>
/// What stands still before a camera, and before those below it, drawn once instead of in every frame. The depths are kept too:
/// what moves among those at rest passes before and behind.
/// </summary>
sealed class KeptPicture(Camera eye, ShaderSet shaders) : IDisposable
{
    /// <summary>In frames. Keeping a picture costs more than one does; what only pauses isn't worth it.</summary>
    const int LongCalm = 30;

    readonly WholeView _sheet = new();
    HashCode _notes;
    int _latest;
    int _calmFrames;
    int _shown;

    /// <summary>The last camera whose things are in it.</summary>
    public Camera Eye => eye;

    /// <summary>Null until something has been kept.</summary>
    public DrawTarget? Target { get; private set; }

    /// <summary>Whether what it should hold has been at rest for a while.</summary>
    public bool IsCalm { get; private set; }

    /// <summary>Whether it shows what was noted in this frame.</summary>
    public bool IsFresh => Target != null && _shown == _latest;

    /// <summary>Takes note of what would be in it.</summary>
    /// <param name="look">Another number as soon as that changes.</param>
    public void Note(int look) => _notes.Add(look);

    /// <summary>Ends the notes of this frame.</summary>
    public void EndNotes(bool hasStillThings)
    {
        var now = _notes.ToHashCode();
        _calmFrames = now == _latest ? _calmFrames + 1 : 0;
        (_notes, _latest) = (default, now);
        IsCalm = hasStillThings && _calmFrames >= LongCalm;
    }

    /// <summary>Makes room for what is to be kept now, on a screen of this size, and sends what follows there.</summary>
    public DrawTarget Renew(int width, int height)
    {
        _shown = _latest;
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
}
