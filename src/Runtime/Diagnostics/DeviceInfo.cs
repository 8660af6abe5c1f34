namespace Runtime;

public static class DeviceInfo
{
    public static bool NetAvailable => Network.Current.IsReachable;
}
