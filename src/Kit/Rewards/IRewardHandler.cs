namespace Kit;

/// <summary>Pays out the rewards of one id on its own.</summary>
public interface IRewardHandler
{
    string AnalyticalPropertyKey { get; }

    void Handle(CallToAction reward, int multiplier);
}
