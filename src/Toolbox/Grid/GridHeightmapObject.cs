namespace Toolbox;

/// <summary>The measured relief of a piece of land, from which a grid can start.</summary>
public sealed class GridHeightmapObject : Asset
{
    [Authored] internal float width = 1f;
    [Authored] internal float height = 1f;
    [Authored] internal int row = 1;
    [Authored] internal int col = 1;

    /// <summary>Row by row; there is one row and one column more than cells.</summary>
    [Authored] internal float[] samples = new float[4];

    /// <summary>The nearest sample at these shares of the whole, 0 to 1.</summary>
    public float GetSample(float r, float c)
    {
        var i = (int)MathF.Round(Math.Clamp(r, 0f, 1f) * row);
        var j = (int)MathF.Round(Math.Clamp(c, 0f, 1f) * col);
        return samples[i * (col + 1) + j];
    }
}
