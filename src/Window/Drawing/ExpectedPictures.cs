using System.Collections.Concurrent;

namespace Window.Drawing;

/// <summary>
/// The pictures that were loaded and wait to be seen, unpacked beside the frames. While the window is still opening it is all
/// that there is of the screen.
/// </summary>
sealed class ExpectedPictures : IScreen
{
    readonly ConcurrentQueue<Texture> _unpacked = new();

    public void Expect(Texture texture) => DrawnTexture.Unpack(texture, _unpacked.Enqueue);

    /// <summary>The next one that is ready for the graphics card; null when there is none.</summary>
    public Texture? Take() => _unpacked.TryDequeue(out var next) ? next.OrNull() : null;

    bool IScreen.MakeShader(string name) => ShaderSet.Has(ShaderSet.Surfaces, name);

    void IScreen.Draw(Camera camera) { }

    byte[] IScreen.Read(Texture? target, Rect area) => new byte[(int)area.Width * (int)area.Height * 4];
}
