namespace Toolbox;

/// <summary>Measures the relief of the colliders below it with rays, for a grid to start from.</summary>
public sealed class GridHeightmapCreator : Component
{
    [Authored] internal GridHeightmapObject? _heightmapObj;

    /// <summary>One bit for each layer that counts as land.</summary>
    [Authored] internal int _sampleMask;

    /// <summary>How far above it the rays begin, and how far they reach.</summary>
    [Authored] internal float _sampleDistance = 5f;
    [Authored] internal float _sampleWidth = 1f;
    [Authored] internal float _sampleHeight = 1f;
    [Authored] internal int _sampleRow = 1;
    [Authored] internal int _sampleCol = 1;
    [Authored] internal int _smoothCount = 1;

    public void SampleHeightmap()
    {
        if (_heightmapObj.IsMissing())
        {
            Journal.Error("数据对象不能为空！！！", this);
            return;
        }
        var map = _heightmapObj;
        (map.width, map.height, map.row, map.col) = (_sampleWidth, _sampleHeight, _sampleRow, _sampleCol);
        map.samples = new float[(map.row + 1) * (map.col + 1)];
        for (var i = 0; i <= map.row; i++)
            for (var j = 0; j <= map.col; j++)
                map.samples[i * (map.col + 1) + j] = Measure(map.width * ((float)j / map.col - 0.5f), map.height * ((float)i / map.row - 0.5f));
        SampleSmooth(_smoothCount);
        Journal.Info($"Sample Vertices: {map.samples.Length}", this);
    }

    /// <summary>Evens out the relief this many times. Its border stays as it was measured.</summary>
    public void SampleSmooth(int count)
    {
        if (_heightmapObj.OrNull() is not { } map)
            return;
        for (var pass = 0; pass < count; pass++)
            Smooth(map.samples, map.row, map.col);
    }

    // Where there is no land, it's as high as the creator.
    float Measure(float x, float z)
    {
        var ray = new Ray(Transform.Point(new(x, _sampleDistance, z)), Transform.Direction(-Vector3.UnitY));
        return Physics.Raycast(ray, out var hit, _sampleDistance, _sampleMask) ? Transform.InversePoint(hit.Point).Y : 0f;
    }

    static void Smooth(float[] samples, int rows, int columns)
    {
        var old = samples.ToArray();
        var row = columns + 1;
        for (var i = 1; i < rows; i++)
            for (var j = 1; j < columns; j++)
            {
                var at = i * row + j;
                // Even rows look to the left in the rows beside them, but not beyond the border.
                var (left, right) = i % 2 == 1 ? (at - 1, at + 1) : (at - Math.Min(j, 2), at);
                samples[at] = (old[at] + old[at - 1] + old[at + 1] + old[left - row] + old[right - row] + old[left + row] + old[right + row]) / 7f;
            }
    }
}
