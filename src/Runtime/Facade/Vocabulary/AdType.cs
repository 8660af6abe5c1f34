/*
 * Tells two kinds of advert apart by strings equal to their names.
 */
namespace Runtime;

public static class AdType
{
    public const string REWARD_AD = "REWARD_AD";
    public const string INTER_AD = "INTER_AD";
}
