using System.Buffers.Binary;
using Runtime;

namespace Toolbox;

/// <summary>
/// Deciphers code that the studio's tools have enciphered with DES, block by block. That hides it from curious eyes only;
/// whether it may run is told by its signature.
/// </summary>
static class Crypt
{
    const int BlockSize = 8;
    const int Rounds = 16;
    const byte EndMark = 0x80;

    /// <summary>Plain code stays as it is.</summary>
    public static byte[] FileDecode(byte[] data, byte[] key)
    {
        if (data.AsSpan().StartsWith("MZ"u8))
            return data;
        Log.Dev("===>>>解密dll");
        return DesDecode(key, data);
    }

    /// <summary>A single 0 for what is no row of whole blocks.</summary>
    /// <param name="key">Any other length than 8 bytes counts as a key of zeros: the studio's tools do so, and their files rely on it.</param>
    internal static byte[] DesDecode(byte[] key, byte[] data)
    {
        if (data.Length == 0 || data.Length % BlockSize != 0)
            return [0];
        var keys = RoundKeys(key.Length == BlockSize ? BinaryPrimitives.ReadUInt64BigEndian(key) : 0);
        var plain = new byte[data.Length];
        for (var i = 0; i < data.Length; i += BlockSize)
            BinaryPrimitives.WriteUInt64BigEndian(plain.AsSpan(i), Decode(BinaryPrimitives.ReadUInt64BigEndian(data.AsSpan(i)), keys));
        return WithoutPadding(plain);
    }

    // The end is marked, and zeros fill the last block.
    static byte[] WithoutPadding(byte[] plain)
    {
        var last = plain.AsSpan(^BlockSize..).LastIndexOfAnyExcept((byte)0);
        return last >= 0 && plain[plain.Length - BlockSize + last] == EndMark ? plain[..(plain.Length - BlockSize + last)] : plain;
    }

    static ulong Decode(ulong block, ulong[] keys)
    {
        var mixed = Pick(block, 64, s_initial);
        var (left, right) = ((uint)(mixed >> 32), (uint)mixed);
        for (var round = Rounds - 1; round >= 0; round--)
            (left, right) = (right, left ^ Mix(right, keys[round]));
        return Pick((ulong)right << 32 | left, 64, s_final);
    }

    static uint Mix(uint half, ulong key)
    {
        var mixed = 0u;
        for (var box = 0; box < 8; box++)
        {
            var six = (BitOperations.RotateLeft(half, 4 * box + 5) ^ (uint)(key >> (42 - 6 * box))) & 63;
            mixed |= s_boxes[64 * box + (int)six];
        }
        return mixed;
    }

    static ulong[] RoundKeys(ulong key)
    {
        var chosen = Pick(key, 64, s_keyChoice);
        var (left, right) = ((uint)(chosen >> 28), (uint)chosen & 0xFFFFFFF);
        var keys = new ulong[Rounds];
        for (var round = 0; round < Rounds; round++)
        {
            var shift = round is 0 or 1 or 8 or 15 ? 1 : 2;
            (left, right) = (Turn(left, shift), Turn(right, shift));
            keys[round] = Pick((ulong)left << 28 | right, 56, s_roundChoice);
        }
        return keys;

        static uint Turn(uint half, int shift) => (half << shift | half >> (28 - shift)) & 0xFFFFFFF;
    }

    /// <summary>The bits in the order of the table, which counts them from 1 at the highest.</summary>
    static ulong Pick(ulong bits, int width, ReadOnlySpan<byte> table)
    {
        var picked = 0ul;
        foreach (var place in table)
            picked = picked << 1 | bits >> (width - place) & 1;
        return picked;
    }

    // What each box makes of six bits, already spread over the half.
    static uint[] SpreadBoxes()
    {
        var spread = new uint[8 * 64];
        for (var i = 0; i < spread.Length; i++)
        {
            var (box, six) = (i / 64, i % 64);
            var (row, column) = (six >> 4 & 2 | six & 1, six >> 1 & 15);
            var four = Convert.ToUInt32(BoxRows[4 * box + row].Substring(column, 1), 16);
            spread[i] = (uint)Pick(four << (28 - 4 * box), 32, s_spread);
        }
        return spread;
    }

    static readonly byte[] s_initial =
    [
        58, 50, 42, 34, 26, 18, 10, 2, 60, 52, 44, 36, 28, 20, 12, 4, 62, 54, 46, 38, 30, 22, 14, 6, 64, 56, 48, 40, 32, 24, 16, 8,
        57, 49, 41, 33, 25, 17, 9, 1, 59, 51, 43, 35, 27, 19, 11, 3, 61, 53, 45, 37, 29, 21, 13, 5, 63, 55, 47, 39, 31, 23, 15, 7,
    ];

    static readonly byte[] s_final =
    [
        40, 8, 48, 16, 56, 24, 64, 32, 39, 7, 47, 15, 55, 23, 63, 31, 38, 6, 46, 14, 54, 22, 62, 30, 37, 5, 45, 13, 53, 21, 61, 29,
        36, 4, 44, 12, 52, 20, 60, 28, 35, 3, 43, 11, 51, 19, 59, 27, 34, 2, 42, 10, 50, 18, 58, 26, 33, 1, 41, 9, 49, 17, 57, 25,
    ];

    static readonly byte[] s_keyChoice =
    [
        57, 49, 41, 33, 25, 17, 9, 1, 58, 50, 42, 34, 26, 18, 10, 2, 59, 51, 43, 35, 27, 19, 11, 3, 60, 52, 44, 36,
        63, 55, 47, 39, 31, 23, 15, 7, 62, 54, 46, 38, 30, 22, 14, 6, 61, 53, 45, 37, 29, 21, 13, 5, 28, 20, 12, 4,
    ];

    static readonly byte[] s_roundChoice =
    [
        14, 17, 11, 24, 1, 5, 3, 28, 15, 6, 21, 10, 23, 19, 12, 4, 26, 8, 16, 7, 27, 20, 13, 2,
        41, 52, 31, 37, 47, 55, 30, 40, 51, 45, 33, 48, 44, 49, 39, 56, 34, 53, 46, 42, 50, 36, 29, 32,
    ];

    static readonly byte[] s_spread =
    [
        16, 7, 20, 21, 29, 12, 28, 17, 1, 15, 23, 26, 5, 18, 31, 10, 2, 8, 24, 14, 32, 27, 3, 9, 19, 13, 30, 6, 22, 11, 4, 25,
    ];

    // Four rows for each box.
    static string[] BoxRows =>
    [
        "E4D12FB83A6C5907", "0F74E2D1A6CB9538", "41E8D62BFC973A50", "FC8249175B3EA06D",
        "F18E6B34972DC05A", "3D47F28EC01A69B5", "0E7BA4D158C6932F", "D8A13F42B67C05E9",
        "A09E63F51DC7B428", "D709346A285ECBF1", "D6498F30B12C5AE7", "1AD069874FE3B52C",
        "7DE3069A1285BC4F", "D8B56F03472C1AE9", "A690CB7DF13E5284", "3F06A1D8945BC72E",
        "2C417AB6853FD0E9", "EB2C47D150FA3986", "421BAD78F9C5630E", "B8C71E2D6F09A453",
        "C1AF92680D34E75B", "AF427C9561DE0B38", "9EF528C3704A1DB6", "432C95FABE17608D",
        "4B2EF08D3C975A61", "D0B7491AE35C2F86", "14BDC37EAF680592", "6BD814A7950FE23C",
        "D2846FB1A93E50C7", "1FD8A374C56B0E92", "7B419CE206ADF358", "21E74A8DFC90356B",
    ];

    static readonly uint[] s_boxes = SpreadBoxes();
}
