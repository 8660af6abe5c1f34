using Game;

namespace Tests;

/// <summary>The month of challenges, from the 7th of January on.</summary>
public sealed class ChallengeTests : IDisposable
{
    readonly TestPlayer _player = new();

    public ChallengeTests() => Challenges.Begin();

    public void Dispose() => _player.Dispose();

    static ChallengeManager Challenges => ChallengeManager.Instance;

    [Fact]
    public void A_day_keeps_its_challenge_and_its_win_until_the_month_is_over()
    {
        Assert.Equal(("January", 2, 7, 31), (Challenges.GetMonthChineseString(), Challenges.GetFirstDayOffsetOfWeek(), Challenges.GetCurDayOfMonth(), Challenges.GetMaxDayOfMonth()));
        Challenges.OnChallengeBegin(5, out var fifth);
        Challenges.OnChallengeComplete();
        Challenges.OnChallengeBegin(7, out var seventh);
        Challenges.SetChallengeRewarded(1);

        ComeBack();
        Challenges.OnChallengeBegin(5, out var fifthAgain);
        Assert.Equal((1, 2, 1), (fifth, seventh, fifthAgain));
        Assert.Equal((true, false, 1), (Challenges.IsDayChallengeCompleted(5), Challenges.IsDayChallengeCompleted(7), Challenges.GetChallengeCompleteCount()));
        Assert.Equal((false, true), (Challenges.IsChallengeRewarded(0), Challenges.IsChallengeRewarded(1)));

        _player.Wait(TimeSpan.FromDays(28));
        GameData.Instance.RefreshDate();
        Assert.Equal(("February", 4, 28, 0), (Challenges.GetMonthChineseString(), Challenges.GetCurDayOfMonth(), Challenges.GetMaxDayOfMonth(), Challenges.GetChallengeCompleteCount()));
        Assert.False(Challenges.IsChallengeRewarded(1));
        Challenges.OnChallengeBegin(4, out var next);
        Assert.Equal(3, next);
    }

    [Fact]
    public void A_damaged_month_begins_anew()
    {
        Preferences.Current.SetText("challengeCalendar", "{\"year\":2030,\"month\":1,\"days\":[5");
        ComeBack();
        Assert.Equal((7, 31, 0), (Challenges.GetCurDayOfMonth(), Challenges.GetMaxDayOfMonth(), Challenges.GetChallengeCompleteCount()));
    }

    void ComeBack()
    {
        _player.ComeBack();
        Challenges.Begin();
    }
}
