namespace Game;

/// <summary>Brings the board of the level that runs, and sets it up on the pivot on which the player turns it.</summary>
public sealed class BoardBuilder(
    GameplayContext context,
    LevelContentService content,
    LevelContentResolverFacade ahead,
    JointBodyPool joints,
    DynamicDifficultyProcessor difficulty,
    DynamicRulesProcessor rules)
{
    Task _coming = Task.CompletedTask;

    /// <summary>Takes over a new play scene.</summary>
    public void Init() => joints.Init(context.LevelConfig.JointBody!.Object);

    /// <summary>Fetches the boards of the next levels while the player is busy with something else.</summary>
    public void FetchAhead() => ahead.ResolveAsync().Forget();

    /// <summary>Fetches the board of the level that is being readied, if it's missing, and those after it.</summary>
    public void Fetch()
    {
        FetchAhead();
        _coming = ahead.BringAsync(context.AreaId, context.GameMode, isAwaited: context.IsEntered);
    }

    /// <summary>Null when the level has no board.</summary>
    public async Task<SceneObject?> FindTemplate()
    {
        await _coming;
        return await content.GetAssetAsync(context.AreaId, context.GameMode);
    }

    public LevelArea Build(SceneObject template)
    {
        var board = template.Copy(context.LevelConfig.DragRotator!.Transform);
        board.Transform.PutAt(Vector3.Zero, Vector3.Zero, Vector3.One);
        board.SetActive(true);
        var area = board.Get<LevelArea>()!;
        context.SetLevelArea(area);
        // It may stand in for the board that the level's tables are about.
        if (area._block >= 0)
            context.SetBlock(area._block);
        area.Init(context, joints, difficulty, rules);
        return area;
    }
}
