/*
 * Shows or hides the target and ends at once; without a target, or with a destroyed one, it just
 * goes on.
 */
namespace Toolbox;

[Operation("GameObject/SetActive")]
public sealed class SetActive : StepOperation
{
    public GameObjectParameter Target = new();
    public bool IsActive = true;

    public override string Intro => "显示/隐藏GameObject";

    protected override void OnInit() => Target.Bind(Flowchart);

    protected override void OnBegin()
    {
        Target.Present?.SetActive(IsActive);
        End(false);
    }
}
