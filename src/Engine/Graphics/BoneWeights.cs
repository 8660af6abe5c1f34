using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The bones that a vertex follows, by number, and each one's share; the shares sum up to 1.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct BoneWeights(Vector4 Shares, int First, int Second = 0, int Third = 0, int Fourth = 0)
{
    public static BoneWeights Only(int bone) => new(Vector4.UnitX, bone);

    /// <summary>Between two bones, by a share from 0 for the first to 1 for the second.</summary>
    public static BoneWeights Between(int first, int second, float share) => new(new(1f - share, share, 0f, 0f), first, second);
}
