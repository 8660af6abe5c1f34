/*
 * Tells HandleDamage the kind of damage; KNormal is 0, the default.
 */
namespace Toolbox;

public enum EnumDamageType { KNormal }
