using System.Runtime.Serialization;
using System.Xml;
using Runtime;

namespace Toolbox;

/// <summary>Stores plain objects, with their public members, in files of the player's data folder or of another one.</summary>
public static class Serializer
{
    public enum SerializeType { Binary, Xml }

    public static byte[] ToBytes<T>(T value, SerializeType type)
    {
        var stream = new MemoryStream();
        using (var writer = type == SerializeType.Xml ? XmlDictionaryWriter.CreateTextWriter(stream) : XmlDictionaryWriter.CreateBinaryWriter(stream))
            new DataContractSerializer(typeof(T)).WriteObject(writer, value);
        return stream.ToArray();
    }

    /// <exception cref="SerializationException">The bytes are damaged, or of something else.</exception>
    public static T FromBytes<T>(byte[] bytes, SerializeType type)
    {
        // Who stored it may read it, however long it is.
        var limits = XmlDictionaryReaderQuotas.Max;
        using var reader = type == SerializeType.Xml ? XmlDictionaryReader.CreateTextReader(bytes, limits) : XmlDictionaryReader.CreateBinaryReader(bytes, limits);
        try
        {
            return (T?)new DataContractSerializer(typeof(T)).ReadObject(reader) ?? throw new SerializationException("There is nothing in it.");
        }
        catch (Exception exception) when (exception is XmlException or FormatException)
        {
            throw new SerializationException(exception.Message, exception);
        }
    }

    public static T DeepCopy<T>(T value) => FromBytes<T>(ToBytes(value, SerializeType.Binary), SerializeType.Binary);

    /// <summary>Writes the whole file, or leaves the old one; false when that fails.</summary>
    public static bool Serialize<T>(T value, string fileName, SerializeType type, string? folder = null) =>
        FileHelper.WriteFile(ToBytes(value, type), PathOf(fileName, folder));

    /// <summary>The default of its type when there is no such file, or none that can be read.</summary>
    public static T? Deserialize<T>(string fileName, SerializeType type, string? folder = null)
    {
        try
        {
            return FileExists(fileName, folder) ? FromBytes<T>(File.ReadAllBytes(PathOf(fileName, folder)), type) : default;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or SerializationException)
        {
            Log.Error($"{fileName} can't be read: {exception.Message}");
            return default;
        }
    }

    /// <summary>The same for a file that is packed with the game.</summary>
    public static T? DeserializeFromResources<T>(string bundle, string name, SerializeType type)
    {
        var file = App.Current.Content.Load<PackedFile>(bundle, name, out var hold);
        hold?.Release();
        try
        {
            return file != null ? FromBytes<T>(file.Bytes, type) : default;
        }
        catch (SerializationException exception)
        {
            Log.Error($"{name} can't be read: {exception.Message}");
            return default;
        }
    }

    public static bool FileExists(string fileName, string? folder = null) => File.Exists(PathOf(fileName, folder));

    public static void DeleteFile(string fileName, string? folder = null) => File.Delete(PathOf(fileName, folder));

    static string PathOf(string fileName, string? folder) => Path.Combine(folder ?? App.Current.Options.DataFolder, fileName);
}
