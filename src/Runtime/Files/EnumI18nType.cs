namespace Runtime;

/// <summary>The languages that content can exist in.</summary>
public enum EnumI18nType
{
    kDefault = -1,
    kZh_cn,
    kEn_us,
    kAr,
    kJp,
    kZh_tw,
    kBr,
}
