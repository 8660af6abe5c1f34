/*
 * Follows the calendar of daily challenges through ChallengeManager: which challenge a day gets,
 * its wins, the gifts, and what a change of month, a clock set back or damaged storage does to
 * them. WaitUntil moves the clock to a day counted from the 1st of January 2030 and has the date
 * refreshed. ComeBack acts as a restart and must begin the challenges again before they are asked.
 */
using Game;

namespace Tests;

/// <summary>The month of challenges, from the 7th of January on.</summary>
public sealed class ChallengeTests : IDisposable
{
    readonly TestPlayer _player = new();

    /// <summary>
    /// The field _player is set up before this body runs, so the challenges begin with the player's
    /// clock and storage.
    /// </summary>
    public ChallengeTests() => Challenges.Begin();

    public void Dispose() => _player.Dispose();

    static ChallengeManager Challenges => ChallengeManager.Instance;

    [Fact]
    public void A_day_keeps_its_challenge_and_its_win_until_the_month_is_over()
    {
        // The 1st of January 2030 is a Tuesday, which gives the offset 2 in a week that starts on
        // Sunday.
        Assert.Equal(("January", 2, 7, 31), (Challenges.GetMonthChineseString(), Challenges.GetFirstDayOffsetOfWeek(), Challenges.GetCurDayOfMonth(), Challenges.GetMaxDayOfMonth()));
        Challenges.OnChallengeBegin(5, out var fifth);
        Challenges.OnChallengeFailed();
        Assert.Equal(1, Challenges.GetFailCount());
        Challenges.OnChallengeComplete();
        Challenges.OnChallengeBegin(7, out var seventh);
        Assert.Equal((0, "7 January"), (Challenges.GetFailCount(), Challenges.NamePlayedDay()));
        Challenges.SetChallengeRewarded(1);

        ComeBack();
        Challenges.OnChallengeBegin(5, out var fifthAgain);
        // Numbers are given in the order in which days are first begun: day 5 gets 1, day 7 gets
        // 2. Day 5 keeps its 1 after the restart, and the next new day, in February, goes on with
        // 3.
        Assert.Equal((1, 2, 1), (fifth, seventh, fifthAgain));
        Assert.Equal((true, false, 1), (Challenges.IsDayChallengeCompleted(5), Challenges.IsDayChallengeCompleted(7), Challenges.GetChallengeCompleteCount()));
        Assert.Equal((false, true), (Challenges.IsChallengeRewarded(0), Challenges.IsChallengeRewarded(1)));

        Challenges.OnCalendarShown();
        // 28 days after the 7th of January is the 4th of February, so the wins and taken gifts of
        // January must be gone.
        _player.Wait(TimeSpan.FromDays(28));
        GameData.Instance.RefreshDate();
        Assert.Equal(("February", 4, 28, 0), (Challenges.GetMonthChineseString(), Challenges.GetCurDayOfMonth(), Challenges.GetMaxDayOfMonth(), Challenges.GetChallengeCompleteCount()));
        Assert.False(Challenges.IsChallengeRewarded(1));
        Challenges.OnChallengeBegin(4, out var next);
        Assert.Equal(3, next);
    }

    [Fact]
    public void A_challenge_over_midnight_counts_for_the_month_in_which_it_was_begun()
    {
        WaitUntil(31);
        Challenges.OnCalendarShown();
        Challenges.OnChallengeBegin(1, out _);
        WaitUntil(32);
        Challenges.OnChallengeComplete();

        // The first showing after midnight still presents January with the late win; the second
        // turns to February, which starts without wins.
        Challenges.OnCalendarShown();
        Assert.Equal(("January", 31, true), (Challenges.GetMonthChineseString(), Challenges.GetCurDayOfMonth(), Challenges.IsDayChallengeCompleted(1)));
        Challenges.OnCalendarShown();
        Assert.Equal(("February", 1, false), (Challenges.GetMonthChineseString(), Challenges.GetCurDayOfMonth(), Challenges.IsDayChallengeCompleted(1)));
    }

    [Theory]
    [InlineData(20, 1, true)]
    [InlineData(32, 1, true)]
    [InlineData(20, 2, false)]
    public void A_journey_back_over_midnight_takes_no_win(int day, int daysBack, bool isKept)
    {
        WaitUntil(day);
        // Taken before the journey, as day 32 is the 1st of February and not the 32nd of anything.
        var today = Challenges.GetCurDayOfMonth();
        Challenges.OnChallengeBegin(today, out _);
        Challenges.OnChallengeComplete();
        Challenges.OnCalendarShown();

        // One day back is forgiven, even from the 1st of February to the 31st of January. Two days
        // back cost the win, and returning to the day doesn't restore it.
        WaitUntil(day - daysBack);
        WaitUntil(day);

        Assert.Equal(isKept, Challenges.IsDayChallengeCompleted(today));
    }

    [Fact]
    public void What_the_wins_of_a_month_have_earned_is_given_once_though_nobody_took_it()
    {
        var (first, second) = (Challenges.GetChallengeRewards()[0], Challenges.GetChallengeRewards()[1]);
        WaitUntil(31);
        // As many wins as the second gift needs in a month of 31 days, which covers the first gift
        // too.
        for (var day = 1; day <= second.NeedCount(31); day++)
        {
            Challenges.OnChallengeBegin(day, out _);
            Challenges.OnChallengeComplete();
        }
        Challenges.OnCalendarShown();
        // The first gift counts as taken, so just the second may be handed out late.
        Challenges.SetChallengeRewarded(first.index);
        // The 1st and 2nd of February and the 1st of March: two changes of month, yet the gift
        // must be there once.
        foreach (var day in new[] { 32, 33, 60 })
            WaitUntil(day);
        // The news waits for the lobby, also when the program ends before.
        ComeBack();
        Assert.Equal([RewardData.ToModel(second.reward)], LateRewards.Pop());
    }

    [Fact]
    public void A_damaged_month_begins_anew()
    {
        // The text breaks off inside the list of days and can't be parsed. Begin must then start
        // an empty month at today's date.
        Preferences.Current.SetText("challengeCalendar", "{\"year\":2030,\"month\":1,\"days\":[5");
        ComeBack();
        Assert.Equal((7, 31, 0), (Challenges.GetCurDayOfMonth(), Challenges.GetMaxDayOfMonth(), Challenges.GetChallengeCompleteCount()));
    }

    /// <param name="day">From the 1st of January on.</param>
    void WaitUntil(int day)
    {
        // The difference is negative for a day that has passed, which sets the clock back.
        _player.Wait(new DateTimeOffset(2030, 1, 1, 9, 0, 0, TimeSpan.Zero).AddDays(day - 1) - App.Current.Clock.UtcNow);
        GameData.Instance.RefreshDate();
    }

    void ComeBack()
    {
        _player.ComeBack();
        Challenges.Begin();
    }
}
