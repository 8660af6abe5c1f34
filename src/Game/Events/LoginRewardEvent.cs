namespace Game;

/// <summary>Rewards that fly into the lobby.</summary>
public sealed class LoginRewardEvent
{
    public List<RewardData> datas = [];
}
