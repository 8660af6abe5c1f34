using System.Net.NetworkInformation;

namespace Runtime;

public static class DeviceInfo
{
    public static bool NetAvailable => NetworkInterface.GetIsNetworkAvailable();
}
