using System.Globalization;
using Runtime;

namespace Game;

/// <summary>What pieces of the board hold for the player. They give it once, however often the level is tried.</summary>
public sealed partial class LevelArea
{
    /// <summary>Under this key stand the plates that have given theirs, by their places on the board, until the level is won.</summary>
    string GivenKey => string.Create(CultureInfo.InvariantCulture, $"givenRewards_{_context.Mode}_{_context.Id}_{LevelAreaRecordDataKey()}");

    /// <summary>Books a plate's reward. It and its mark are stored as one, or a crash between them would cost it or double it.</summary>
    internal void GiveReward(Pian plate, Action give)
    {
        Preferences.Current.Together(() =>
        {
            give();
            Preferences.Current.SetText(GivenKey, string.Join(',', FindGiven().Append(_areaPians.IndexOf(plate))));
        });
        plate.TakeReward();
    }

    /// <summary>Gives what the player had freed when they left: the last screw was still turning then, and the plate hadn't fallen.</summary>
    internal void GiveLateRewards()
    {
        foreach (var plate in _areaPians)
            if (plate is { PianState: EPianState.kDrop, DropReward: not null })
                CrossCtxEvtManager.PubEvt(CrossConst.PIAN_DROP_REWARD, plate);
    }

    internal void ForgetGivenRewards() => Preferences.Current.Delete(GivenKey);

    void TakeGivenRewards()
    {
        foreach (var index in FindGiven())
            _areaPians.ElementAtOrDefault(index)?.TakeReward();
    }

    IEnumerable<int> FindGiven() =>
        Preferences.Current.GetText(GivenKey).Split(',', StringSplitOptions.RemoveEmptyEntries).Select(static index => int.TryParse(index, CultureInfo.InvariantCulture, out var place) ? place : -1);
}
