namespace Game;

/// <summary>Brings the board of the level that runs, and sets it up on the pivot on which the player turns it.</summary>
public sealed class BoardBuilder(
    GameplayContext context, LevelContentService content, JointBodyPool joints, DynamicDifficultyProcessor difficulty, DynamicRulesProcessor rules)
{
    /// <summary>Takes over a new play scene.</summary>
    public void Init() => joints.Init(context.LevelConfig.JointBody!.Object);

    /// <summary>Null when the level has no board.</summary>
    public Task<SceneObject?> FindTemplate() => content.GetAssetAsync(context.Id, context.GameMode);

    public LevelArea Build(SceneObject template)
    {
        var board = template.Copy(context.LevelConfig.DragRotator!.Transform);
        board.Transform.PutAt(Vector3.Zero, Vector3.Zero, Vector3.One);
        board.SetActive(true);
        var area = board.Get<LevelArea>()!;
        context.SetLevelArea(area);
        area.Init(context, joints, difficulty, rules);
        return area;
    }
}
