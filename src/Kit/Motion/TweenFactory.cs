/*
 * Hands out a new builder at each call, typed as ITween.
 */
namespace Kit;

public static class TweenFactory
{
    public static ITween Create() => new CorvalenAdapter();
}
