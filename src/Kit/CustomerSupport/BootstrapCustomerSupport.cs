namespace Kit;

/// <summary>What the game may ask about gifts of the support: <c>QuorvinVireo.Api.CustomerSupport().IsWindowShown</c>.</summary>
public static class BootstrapCustomerSupport
{
    public static CustomerSupportSDK CustomerSupport(this QuorvinVireo sdk) => CustomerSupportSDK.Current;
}
