/*
 * Shares names as compile-time constants, so an assembly that uses them keeps the old value until
 * it is compiled again.
 */
namespace Kit;

public static class QvoConstants
{
    public const string SDK_VERSION = "2.5.10";
    public const string VIREO_SDK_VERSION = "vireo_sdk_version";
    public const string HERO = "hero";
    public const string CARD = "card";
    public const string GRID = "grid";
    public const string SHELF = "shelf";
    public const string DEFAULT = "default";
    public const string INFO = "info";
    public const string MAIN_LEVEL = "mainLevel";
}
