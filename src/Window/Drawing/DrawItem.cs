namespace Window.Drawing;

/// <summary>One thing in front of a camera: a part of a mesh with a material, or a batch.</summary>
readonly record struct DrawItem
{
    public Mesh? Mesh { get; init; }

    /// <summary>-1 for the whole mesh.</summary>
    public int Part { get; init; }

    public DrawnMaterial? Look { get; init; }
    public bool IsTwoSided { get; init; }
    public bool ThrowsShadow { get; init; }

    /// <summary>From the mesh's space to the eye's.</summary>
    public Matrix4x4 Place { get; init; }

    public VertexBatch? Batch { get; init; }

    /// <summary>The canvas before a camera with which it shares its depths; null for the open world.</summary>
    public Canvas? Sheet { get; init; }

    /// <summary>Hides what lies behind it.</summary>
    public bool IsSolid { get; init; }

    public float Opacity { get; init; }

    /// <summary>The pixels within which it is seen; empty for all.</summary>
    public Rect Clip { get; init; }

    /// <summary>The mask whose picture cuts it.</summary>
    public Mask? Shape { get; init; }

    public bool IgnoresDepth { get; init; }

    /// <summary>Another number as soon as anything would change its picture.</summary>
    public int Fingerprint
    {
        get
        {
            var hash = new HashCode();
            hash.Add(Place);
            hash.Add((Mesh?.Id, Mesh?.Revision, Part));
            hash.Add((Opacity, Clip, Shape?.ToShape));
            hash.Add(Look?.Fingerprint ?? 0);
            if (Batch == null)
                return hash.ToHashCode();
            hash.Add(Batch);
            hash.Add(Batch.Revision);
            foreach (ref readonly var part in Batch.Parts)
                hash.Add((part.Shape?.ToShape, DrawnTexture.Fingerprint(part.Texture)));
            return hash.ToHashCode();
        }
    }
}
