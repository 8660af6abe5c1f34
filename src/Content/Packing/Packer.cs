using Content.RemoteConfig;
using Runtime;
using Services;

namespace Content;

/// <summary>Makes all content of the game: first what is painted, modelled and composed, then what is built of it.</summary>
internal static class Packer
{
    /// <param name="output">Gets the folders bundles (for the program), server (to download from) and workshop (kept between builds).</param>
    /// <param name="sources">The folder of this program's code.</param>
    /// <returns>Whether everything could be packed.</returns>
    public static bool Run(string output, string sources)
    {
        var (bundles, server) = (Path.Combine(output, "bundles"), Path.Combine(output, "server"));
        using var app = new App(new()
        {
            TimeProvider = new ManualTime(DateTimeOffset.UnixEpoch),
            Seed = 1,
            ContentFolder = bundles,
            DataFolder = Path.Combine(output, "workshop"),
        });
        app.SetState(new LocalConfig(Path.Combine(sources, "Remote")));
        var isSound = true;
        app.Journal.Written += entry =>
        {
            Console.WriteLine($"content: {(entry.Level == JournalLevel.Error ? "error" : "warning")} PACK: {entry.Text}");
            isSound &= entry.Level != JournalLevel.Error;
        };
        try
        {
            var workshop = app.State<Workshop>();
            workshop.Open(sources, app.Options.DataFolder);
            var ready = Shelf.All.AsParallel().AsOrdered().Select(shelf => shelf.Prepare(sources, app.Options.DataFolder, bundles)).ToArray();
            app.Content.Catalogue = new() { _bundles = [.. ready] };
            var package = new Package();
            foreach (var author in Authors())
                author.Pack(package);
            SettingsBundle.Pack(package, Path.Combine(sources, "Remote"));
            // The build takes the catalogue for a sign that all is well.
            if (isSound)
                RemoveOld(package.Write(bundles, server, ready), bundles, server);
            workshop.Tidy();
        }
        catch (Exception exception) when (exception is ArgumentException or InvalidOperationException or AggregateException or TypeInitializationException)
        {
            foreach (var mistake in MistakesIn(exception))
                Journal.Error(mistake.Message + mistake.StackTrace?.Split('\n').FirstOrDefault(IsOfAuthor));
        }
        return isSound;
    }

    // What is made side by side, or once for all, fails with another exception around the mistake.
    static IEnumerable<Exception> MistakesIn(Exception exception) => exception switch
    {
        AggregateException several => several.InnerExceptions.SelectMany(MistakesIn),
        TypeInitializationException { InnerException: { } cause } => MistakesIn(cause),
        _ => [exception],
    };

    static bool IsOfAuthor(string line) => !line.Contains("Packing", StringComparison.Ordinal) && !line.Contains(" Content.Shape.", StringComparison.Ordinal);

    static IEnumerable<IBundleAuthor> Authors() =>
        typeof(Packer).Assembly.GetTypes()
            .Where(type => type.IsClass && type.IsAssignableTo(typeof(IBundleAuthor)))
            .OrderBy(type => type.FullName, StringComparer.Ordinal)
            .Select(type => (IBundleAuthor)Activator.CreateInstance(type)!);

    // A running game may still read yesterday's.
    static void RemoveOld(Catalogue catalogue, params ReadOnlySpan<string> folders)
    {
        var current = catalogue.Bundles.Select(bundle => bundle.File).Append(Downloads.CatalogueFile).Append(Manifest.BundleName).ToHashSet();
        foreach (var folder in folders)
            foreach (var path in Directory.GetFiles(folder))
                if (BundleFile.IsNameOfOne(path) && !current.Contains(Path.GetFileName(path)) && File.GetLastWriteTimeUtc(path) < DateTime.UtcNow.AddDays(-1))
                    File.Delete(path);
    }
}
