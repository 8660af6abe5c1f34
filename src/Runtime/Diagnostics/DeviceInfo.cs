namespace Runtime;

/// <summary>The device as reports name it.</summary>
public static class DeviceInfo
{
    /// <summary>The back end knows this one kind only.</summary>
    public const string DeviceType = "Android";

    public static bool IsMobile => OperatingSystem.IsAndroid() || OperatingSystem.IsIOS();
    public static bool NetAvailable => Network.Current.IsReachable;
    public static bool IsWifi => Network.Current.Reach == NetworkReach.Local;
    public static string GetSystemLanguage => Device.Current.Language;
    public static string UUID => Device.Current.Id;
    public static string DeviceModel => Device.Current.Model;
    public static string SystemVersion => Device.Current.System;
}
