using Toolbox;

namespace Content;

/// <summary>Things that can be out of reach for a while: a price that is too high, a tab that is still locked.</summary>
static class Greying
{
    /// <summary>Lets a finished button or panel lose its colours, letters included, by <see cref="ZynGrey.SetGrey"/>.</summary>
    public static ZynGrey CanBeGrey(this SceneObject item, bool isGrey = false) => item.Add<ZynGrey>(grey =>
    {
        grey._isGrey = isGrey;
        grey._tmpPairs = [.. item.GetAllInChildren<Text>(includeInactive: true).Where(static text => text._outline > 0)
            .Select(text => new LabelMaterialPair { Text = text, GreyLook = Art.Once(GreyLook) })];
    });

    static TextLook GreyLook() => new() { Outline = 0.075f, OutlineColor = Paint.Grey.Edge(), Shadow = new(0, -0.05f), ShadowColor = Paint.Grey.Edge() };
}
