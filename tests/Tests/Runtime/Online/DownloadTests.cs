/*
 * Downloads from a local server that can break off halfway, and checks what is left on the disk.
 * Each call of Download starts a new app, so a later call can only go on from what the earlier one
 * left beside the target.
 */
using Runtime;

namespace Tests;

public sealed class DownloadTests : IDisposable
{
    readonly TestServer _server = new();
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("download");

    public void Dispose()
    {
        _server.Dispose();
        _folder.Delete(recursive: true);
    }

    /// <summary>
    /// The folder "files" doesn't exist at first, so the download has to create it unless a test
    /// does.
    /// </summary>
    string Target => Path.Combine(_folder.FullName, "files/picture");

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_interrupted_download_goes_on_unless_the_file_has_changed(bool hasChanged)
    {
        var file = Noise(1, 400_000);
        _server["/picture"] = file;
        _server.BreaksOffAbove = 0;
        Assert.NotNull(Download());
        Assert.False(File.Exists(Target));

        _server.BreaksOffAbove = int.MaxValue;
        // Other bytes give another ETag, so the server ignores the wanted range and sends the file
        // from byte 0.
        if (hasChanged)
            _server["/picture"] = file = Noise(2, 400_000);
        Assert.Null(Download());

        Assert.Equal(file, File.ReadAllBytes(Target));
        // The first answer stops at 400,000 / 2 = 200,000 bytes, which is where an unchanged file
        // goes on.
        Assert.Equal([0, hasChanged ? 0 : 200_000], _server.Requests.Select(request => request.From));
        // The partial file must be gone once the target is complete.
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(Target)!));
    }

    [Fact]
    public void A_failed_download_leaves_the_old_file_alone()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Target)!);
        File.WriteAllText(Target, "old");

        Assert.Equal(404, Download()?.Code);

        Assert.Equal("old", File.ReadAllText(Target));
    }

    [Fact]
    public void A_damaged_part_is_thrown_away()
    {
        _server["/picture"] = Noise(1, 1000);
        Directory.CreateDirectory(Path.GetDirectoryName(Target)!);
        File.WriteAllBytes(Target + ".download", Noise(3, 500));

        Assert.Null(Download());

        Assert.Equal(Noise(1, 1000), File.ReadAllBytes(Target));
    }

    // Each time in a fresh run of the program.
    Error? Download()
    {
        using var app = TestApp.New();
        var progress = new List<long>();
        var task = new HttpDownloadTask(new(_server.Address + "/picture") { Timeout = 30f }, Target) { OnProgress = (received, _) => progress.Add(received) }.Start();
        Assert.True(app.RunUntil(() => task.IsCompleted));
        // Equal only if the numbers rise strictly, without repeats.
        Assert.Equal(progress.Order().Distinct(), progress);
        return task.Result;
    }

    /// <summary>
    /// The same seed gives the same bytes, so expected content can be made again instead of kept.
    /// </summary>
    static byte[] Noise(int seed, int length)
    {
        var bytes = new byte[length];
        new Random(seed).NextBytes(bytes);
        return bytes;
    }
}
