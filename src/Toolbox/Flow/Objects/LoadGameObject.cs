using Runtime;

namespace Toolbox;

/// <summary>Makes a copy of a template, and writes it into the target: none when it can't be loaded.</summary>
[Operation("GameObject/LoadGameObject")]
public sealed class LoadGameObject : StepOperation
{
    public StringParameter ResDir = new();
    public StringParameter ResName = new();
    public GameObjectParameter Target = new();

    public override string Intro => "动态加载GameObject";

    protected override void OnInit()
    {
        ResDir.Bind(Flowchart);
        ResName.Bind(Flowchart);
        Target.Bind(Flowchart);
    }

    protected override void OnBegin()
    {
        var (folder, name) = (ResDir.GetValue(), ResName.GetValue());
        Target.SetValue(string.IsNullOrEmpty(folder) || string.IsNullOrEmpty(name) ? null : AssetBundleManager.Create(folder, name));
        End(false);
    }
}
