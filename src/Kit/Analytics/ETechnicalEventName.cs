namespace Kit;

/// <summary>Reports on the health of the kit, by the names under which they are sent.</summary>
public enum ETechnicalEventName { PopupFailed, AddressableThemeLoaded, BadConfig, FeatureInitialized }
