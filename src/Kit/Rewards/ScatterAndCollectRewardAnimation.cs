namespace Kit;

/// <summary>Throws pictures of rewards around a point of the interface, and lets them fly on to where they are kept.</summary>
/// <param name="runner">With it ends what is under way.</param>
/// <param name="spawnPoint">Below the parent, like the target.</param>
/// <param name="info">So many of each picture; the pictures take turns.</param>
public sealed class ScatterAndCollectRewardAnimation(
    Component runner, Vector3 spawnPoint, Vector3 targetPoint, IEnumerable<(int Amount, Sprite Sprite)> info, Transform rewardParent)
{
    readonly List<(int Amount, Sprite Sprite)> _info = [.. info];
    int _rewardSpriteIndex;
    int _amountAllParticle;

    /// <summary>For each picture that flies on.</summary>
    public event Action? OnCollectedStarted;

    /// <summary>Tells how many pictures there have been.</summary>
    public event Action<int>? OnScatterFinished;

    public void Play(
        SpawnObjectfForScatterConfig spawnObjectfForScatterConfig, MoveAnimationConfig scatterConfig, MoveAnimationConfig collectConfig, Action? onComplete) =>
        Run(spawnObjectfForScatterConfig, scatterConfig, collectConfig, onComplete).Forget();

    async Task Run(SpawnObjectfForScatterConfig config, MoveAnimationConfig scatter, MoveAnimationConfig collect, Action? onComplete)
    {
        var icons = new List<Transform>();
        for (var i = 0; i < config.RewardAmount && config.RewardIconPrefab != null && NextSprite() is { } sprite; i++)
            icons.Add(Throw(config, sprite, scatter));
        _amountAllParticle += icons.Count;
        await Frames.Seconds(scatter.Duration, runner.Life);
        OnScatterFinished?.Invoke(_amountAllParticle);
        foreach (var icon in icons)
        {
            if (icon.Exists())
                _ = new UILocalMoveAnimation(icon.LocalPosition, targetPoint).Play(icon, collect, onComplete: icon.Object.Destroy);
            OnCollectedStarted?.Invoke();
            await Frames.Next(runner.Life);
        }
        await Frames.Seconds(collect.Duration, runner.Life);
        onComplete?.Invoke();
    }

    Transform Throw(SpawnObjectfForScatterConfig config, Sprite sprite, MoveAnimationConfig scatter)
    {
        var icon = config.RewardIconPrefab!.Copy(rewardParent);
        icon.Get<Image>()?.Sprite = sprite;
        icon.Transform.LocalPosition = spawnPoint;
        var (sin, cos) = MathF.SinCos(App.Current.Random.Between(0f, MathF.Tau));
        var way = new Vector3(cos, sin, 0f) * App.Current.Random.Between(config.MinRadius, config.MaxRadius);
        _ = new UILocalMoveAnimation(spawnPoint, spawnPoint + way).Play(icon.Transform, scatter);
        return icon.Transform;
    }

    Sprite? NextSprite()
    {
        if (_info.Count == 0)
            return null;
        var (amount, sprite) = _info[_rewardSpriteIndex];
        if (amount > 1)
            _info[_rewardSpriteIndex] = (amount - 1, sprite);
        else
            _info.RemoveAt(_rewardSpriteIndex);
        if (_info.Count > 0)
            _rewardSpriteIndex = (_rewardSpriteIndex + 1) % _info.Count;
        return sprite;
    }
}
