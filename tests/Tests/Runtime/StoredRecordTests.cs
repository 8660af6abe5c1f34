/*
 * Checks that a StoredRecord follows the preferences when a group of changes is rolled back by an
 * exception. The number 3 goes into the list in memory, and in one case into the store too, and
 * has to vanish from both.
 */
using Runtime;

namespace Tests;

public sealed class StoredRecordTests : IDisposable
{
    readonly App _app = TestApp.New();

    public void Dispose() => _app.Dispose();

    /// <param name="isSaved">Before the step that it belongs to fails.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_change_that_is_taken_back_is_gone_from_the_record_too(bool isSaved)
    {
        var record = new StoredRecord<List<int>>("numbers", static () => [], static numbers => [.. numbers.Order()]);
        record.Value.AddRange([2, 1]);
        record.Save();
        Assert.Throws<InvalidOperationException>(() => Preferences.Current.Together(() =>
        {
            record.Value.Add(3);
            if (isSaved)
                record.Save();
            throw new InvalidOperationException();
        }));
        // The order comes from the third argument, which sorts the 2 and 1 that were added.
        Assert.Equal([1, 2], record.Value);
        record.Value.Add(4);
        record.Save();
        // A second record under the same name reads what was really stored, not the first one's
        // list.
        Assert.Equal([1, 2, 4], new StoredRecord<List<int>>("numbers", static () => []).Value);
    }
}
