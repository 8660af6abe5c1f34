using Newtonsoft.Json;
using Runtime;

namespace Game;

public static class AnalyticsExtensions
{
    /// <summary>Writes a value as JSON; an empty object when there is none or when it can't be written.</summary>
    public static string ConvertToJson(object? value)
    {
        if (value == null)
            return "{}";
        try
        {
            return JsonConvert.SerializeObject(value);
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            Log.Error("json Serialization error：" + exception.Message);
            return "{}";
        }
    }
}
