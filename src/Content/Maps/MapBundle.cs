using Game;

namespace Content.Maps;

/// <summary>Packs the lands of the themed events, and the eye and the light that all of them share.</summary>
sealed class MapBundle : IBundleAuthor
{
    public void Pack(Package package)
    {
        var bundle = package.Bundle("Themes");
        bundle.AddTemplate("stage", Stage());
        foreach (var (land, growth) in Lands.All.AsParallel().AsOrdered().Select(static land => (land, land.Grow())).ToArray())
            bundle.AddTemplate(land.Name, land.Make(growth));
    }

    public static SceneObject Stage()
    {
        var stage = SceneObject.Dormant("stage");
        var eye = stage.AddChild("eye");
        // Over the lobby and its room, under the interface.
        eye.Add<Camera>(camera => (camera._mask, camera._depth, camera._leastAspect, camera._background) = (1 << MapPlan.Layer, 5, 750f / 1334, Color.Hex("BFE6FF")));
        eye.Add<CMBrain>();
        stage.AddChild("light", new Transform { _rotation = Angles.Look(new(0.5f, -0.9f, 0.45f), Vector3.UnitY) }).Add<Light>(light => (light._color, light._strength) = (new(1, 0.98f, 0.92f), 1.1f));
        return stage;
    }
}
