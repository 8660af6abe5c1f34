namespace Engine;

enum PreferenceKind : byte { None, Whole, Real, Text }

/// <summary>One stored value: a whole number, a real one or a text. None marks a deleted key.</summary>
readonly record struct PreferenceValue(PreferenceKind Kind, int Bits = 0, string Text = "")
{
    public static PreferenceValue Of(int value) => new(PreferenceKind.Whole, value);
    public static PreferenceValue Of(float value) => new(PreferenceKind.Real, BitConverter.SingleToInt32Bits(value));
    public static PreferenceValue Of(string value) => new(PreferenceKind.Text, 0, value);

    public float Real => BitConverter.Int32BitsToSingle(Bits);
}
