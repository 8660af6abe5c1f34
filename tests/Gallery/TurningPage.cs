/*
 * Builds a popup with a hammer mesh in a card and lets a drag on that card turn it. The window is
 * put together first and then copied to the high layer, while the light becomes an object of its
 * own beside it.
 */
using Content;
using Content.Boards;
using Runtime;
using Toolbox;

namespace Gallery;

/// <summary>A model in a window that the finger turns.</summary>
static class TurningPage
{
    public static void Build(Stage stage) => WindowsPage.Open(stage, () =>
    {
        var window = WindowFrame.Popup("turning");
        window.AddBackdrop(0.5f);
        var panel = window.AddPanel();
        panel.AddRibbon("Turn it!", Paint.Gold);
        var view = panel.AddCard(520, 460);
        view.AddSpot(0, 0).AddChild("shadow", RectTransform.At(0, -170, 300, 60)).Add<Image>(image => (image._sprite, image._isTouchable) = (Art.Sprite("shadow-round"), false));
        // The scale of 190 brings the mesh to the measure of the card, which is 520 by 460.
        var hammer = view.AddSpot(0, 0).AddChild("hammer", new Transform { _scale = new(190), _rotation = Angles.FromEuler(0, 200, 30) });
        hammer.Add<MeshRenderer>(r => (r._mesh, r._materials) = (Art.Mesh("hammer"), [Art.Once(BoardParts.Plastic)]));
        view.Add<UIDragRotator>(rotator => (rotator._rotPoint, rotator._isWorldSpace, rotator._rotParams) = (hammer.Transform, true, new(4500)));
        window.Copy(UIRoot2d.Instance!.GetLayer(UILayer.HighLayer));
        new SceneObject("light", new Transform { _rotation = Angles.Look(new(0.4f, -0.75f, 0.85f), Vector3.UnitY) }).Add<Light>();
    });
}
