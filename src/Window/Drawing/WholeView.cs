using System.Runtime.InteropServices;
using Raylib_cs;

namespace Window.Drawing;

/// <summary>One triangle that covers all that is drawn on, for shaders that work on whole pictures.</summary>
sealed class WholeView : IDisposable
{
    readonly TriangleBuffer _corners = new([(3, Rlgl.FLOAT)]);

    public WholeView()
    {
        ReadOnlySpan<Vector3> corners = [new(-1, -1, 0), new(3, -1, 0), new(-1, 3, 0)];
        _corners.Fill(MemoryMarshal.AsBytes(corners), 3, [0, 1, 2]);
    }

    public void Draw() => _corners.Draw(0, 3);

    public void Dispose() => _corners.Dispose();
}
