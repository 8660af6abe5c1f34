namespace Engine;

/// <summary>What a window does for code that asks for pixels in the middle of a frame.</summary>
public interface IScreen
{
    /// <summary>Hears of each picture that was loaded, on whatever thread, so that it is ready when it is first seen.</summary>
    void Expect(Texture texture);

    /// <summary>Makes the shader of a material before it is seen; false when there is none of this name.</summary>
    bool MakeShader(string name);

    /// <summary>Draws what the camera sees, at once.</summary>
    void Draw(Camera camera);

    /// <summary>
    /// Pixels of the screen, or of a texture that cameras draw into, as <see cref="Texture.Pixels"/> holds them.
    /// The area counts from the lower left corner.
    /// </summary>
    byte[] Read(Texture? target, Rect area);
}
