using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>The machine that the program runs on, and what its system does for the program.</summary>
public sealed class Device
{
    static readonly string[] s_languageSettings = ["LC_ALL", "LC_MESSAGES", "LANG"];

    readonly AppOptions _options = App.Current.Options;
    string? _id;
    NumberFormatInfo? _numbers;

    public static Device Current => App.Current.State<Device>();

    /// <summary>Stays the same for this player on this machine. It's drawn by chance, so it tells nothing about either.</summary>
    public string Id => _id ??= ReadId();

    /// <summary>The player's language and country, like "en-GB", or the language alone.</summary>
    public string Language => _options.Language ?? SystemLanguage();

    /// <summary>For numbers that the player reads.</summary>
    public NumberFormatInfo Numbers => _numbers ??= NumberStyle.Of(Language);

    public string Model { get; } = ReadModel();
    public string System => RuntimeInformation.OSDescription;
    public int ProcessorCount => Environment.ProcessorCount;
    public int MemoryMegabytes => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>Who made the graphics card; empty without a window.</summary>
    public string GraphicsVendor { get; set; } = "";

    /// <summary>The system's with a window; without one a text that only the program sees.</summary>
    public IClipboard Clipboard { get; set; } = new OwnClipboard();

    /// <summary>Shows a page in the player's browser. Anything but a web address is refused, since it could start a program.</summary>
    public bool OpenAddress(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("https" or "http"))
        {
            Journal.Warn($"\"{address}\" is no web address and isn't opened.");
            return false;
        }
        try
        {
            (_options.Browser ?? StartBrowser)(page);
            return true;
        }
        catch (Exception exception)
        {
            Journal.Warn($"No browser opens {page}: {exception.Message}");
            return false;
        }
    }

    static void StartBrowser(Uri page)
    {
        var start = OperatingSystem.IsWindows()
            ? new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true }
            : new(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [page.AbsoluteUri]);
        Process.Start(start)?.Dispose();
    }

    static string SystemLanguage()
    {
        var setting = s_languageSettings
            .Select(Environment.GetEnvironmentVariable)
            .FirstOrDefault(value => !string.IsNullOrEmpty(value)) ?? "";
        var language = setting.Split('.', '@')[0].Replace('_', '-');
        return language is "" or "C" or "POSIX" ? "en" : language;
    }

    static string ReadModel()
    {
        const string path = "/sys/devices/virtual/dmi/id/product_name";
        try
        {
            return File.Exists(path) ? File.ReadAllText(path).Trim() : "Computer";
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return "Computer";
        }
    }

    string ReadId()
    {
        var path = Path.Combine(_options.DataFolder, "device");
        var id = Guid.NewGuid().ToString("N");
        try
        {
            if (File.Exists(path) && Guid.TryParse(File.ReadAllText(path), out var known))
                return known.ToString("N");
            WholeFile.Write(path, Encoding.UTF8.GetBytes(id));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Journal.Warn($"This device gets a new id at the next start: {exception.Message}");
        }
        return id;
    }

    sealed class OwnClipboard : IClipboard
    {
        public string Text { get; set; } = "";
    }
}
