/*
 * Shows a themed map through the camera rig of the stage bundle, with its nodes numbered from 1
 * and the view moved along to the third of them.
 */
using Content.Maps;
using Game;

namespace Gallery;

/// <summary>The lands of the themed events, with some levels won.</summary>
static class MapsPage
{
    public static Action<Stage> With(MapPlan land) => stage =>
    {
        stage.Camera.Object.SetActive(false);
        var brain = new Template("stage", MapBundle.Stage()).Copy().GetInChildren<CMBrain>()!;
        var map = new Template("map", land.Make(land.Grow())).Copy();
        var nodes = map.Get<ThemeMap>()!._nodeRoot!.Children;
        for (var i = 0; i < nodes.Count; i++)
        {
            var node = nodes[i].Object.Get<ThemeNode>()!;
            node._lbl_no!.Value = $"{i + 1}";
            // Nodes 0 and 1 are finished, node 2 is reached and draws attention, and those from 3
            // on lie ahead.
            node._reached!.SetActive(i <= 2);
            node._ahead!.SetActive(i > 2);
            node._obj_finish!.SetActive(i < 2);
            node._attention!.SetActive(i == 2);
        }
        var view = map.Get<ThemeMap>()!._themeVCam!;
        view.Transform.Position += new Vector3(0, 0, nodes[2].Position.Z);
        brain.SetFocus(view);
    };
}
