namespace Toolbox;

/// <summary>
/// A brush in the scene. Whoever moves it says when a stroke begins and ends, and calls <see cref="PaintUpdate"/> in between;
/// it stamps its way at even distances, however long the frames are.
/// </summary>
public sealed class GridPainter : Component
{
    [Authored] internal GridPaintable _paintable = null!;
    [Authored] internal GridPaintPen _pen = null!;
    [Authored] internal Color _color = Color.White;
    [Authored] internal bool _cblur;
    [Authored] internal int _layer;

    Vector3 _position;

    public GridPaintable Paintable { get => _paintable; set => _paintable = value; }
    public GridPaintPen Pen { get => _pen; set => _pen = value; }
    public Color Color { get => _color; set => _color = value; }

    /// <summary>Blends the colours of painted vertices with those around them.</summary>
    public bool CBlur { get => _cblur; set => _cblur = value; }

    /// <summary>Where it paints: everywhere for 0, else only within this layer.</summary>
    public int Layer { get => _layer; set => _layer = Math.Max(value, 0); }

    public bool IsPainting { get; private set; }

    public void SetPaint(GridPaintPen pen, Color color, bool cblur, int layer) => (Pen, Color, CBlur, Layer) = (pen, color, cblur, layer);

    public void PaintBegin()
    {
        _position = Transform.Position;
        Stamp(connect: false);
        IsPainting = true;
    }

    public void PaintUpdate()
    {
        if (!IsPainting)
            return;
        var way = Transform.Position - _position;
        var step = way.Unit() * _pen.PaintSpace;
        for (var rest = way.Length(); rest >= _pen.PaintSpace; rest -= _pen.PaintSpace)
        {
            _position += step;
            Stamp(_pen.IsConnect);
        }
    }

    public void PaintEnd()
    {
        if (IsPainting && _pen.IsConnect)
        {
            _position = Transform.Position;
            Stamp(connect: true);
        }
        IsPainting = false;
    }

    void Stamp(bool connect) => _paintable.Paint(_position, _pen, _color, _cblur, connect, _layer);
}
