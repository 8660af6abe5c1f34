/*
 * Fixes the numbers of fights, roles, items and tasks as enums without any logic. Members without
 * a number take the one before plus one, so inserting or reordering changes the values after that
 * place.
 */
namespace Runtime;

// What the studio's games with fights call things, so that their servers and configuration tables agree.

public enum EnumBattleCmd
{
    /// <summary>
    /// Runs from 1 to 10, CAPTURE being 10. Zero, the default of an enum, has no name here.
    /// </summary>
    ATTACK = 1, DEFEND, MAGIC, ITEM, TRICK, TRUMP, PROTECT, CALL, ESCAPE, CAPTURE,
    SKILLCOST = 100, DOT_HOT = 101,
}

public enum EnumFightActionCmd { CastMove, CastInsitu, CastMirrorImage, CastMissile }

/// <summary>
/// Flags combine by bits: DIE | FLY is 2 | 4 = 6. NONE has a bit of its own, with the value 1. The
/// shifts are done on int, so a flag from bit 31 up needs 1L: 1 &lt;&lt; 32 would be 1 again.
/// </summary>
[Flags]
public enum EnumBattleFlag : long
{
    NONE = 1 << 0,
    DIE = 1 << 1,
    FLY = 1 << 2,
    DODGE = 1 << 3,
    CRIT = 1 << 4,
    AFK = 1 << 5,
    RELIVE = 1 << 6,
    REST = 1 << 7,
    SEAL_PM = 1 << 8,
    SEAL_MAGIC = 1 << 9,
    SEAL_ALL = 1 << 10,
    CHAOS = 1 << 11,
    AMNESIA = 1 << 12,
    STEALTH = 1 << 13,
    PERCEIVE = 1 << 14,
    PROTECT = 1 << 15,
    DEFENSE = 1 << 16,
}

public enum EnumBattleRoleType { NONE, ROLE, PET, PARTNER, MONSTER }

public enum EnumBattleMode { INIT = 1, PLAY, CMD, END }

public enum EnumBattleTarget { ENEMY = 101, FRIEND = 201, ME = 202, OTHER = 203, ANYONE = 301 }

/// <summary>
/// Each percent form follows its plain one: HP is 101 and HP_PERCENT 102.
/// </summary>
public enum EnumBattleSkillCost { NONE, HP = 101, HP_PERCENT, MP = 201, MP_PERCENT, SP = 301, SP_PERCENT }

public enum EnumBattleCmdRoleType { ROLE = 1, PET }

public enum EnumBattleOperationModel { NO_AUTO = 1, AUTO }

public enum EnumBattleDamage { NONE, PHYSICAL, MAGIC, HEAL, MPDAMAGE, SPDAMAGE }

public enum EnumRoleAttr { HP = 1, MP, SP }

public enum EnumAiEventType { NONE, ESCAPE, CALL_SELF, CALL_ENEMY, TRANSFIGURATION }

public enum EnumFightResult { WIN = 1, FAIL, ESCAPE }

public enum EnumJob
{
    /// <summary>
    /// Three to a group: 11 to 13, 21 to 23 and 31 to 33.
    /// </summary>
    kJOB_DTGF = 11, kJOB_FCS, kJOB_HSS,
    kJOB_STL = 21, kJOB_DF, kJOB_MWZ,
    kJOB_LG = 31, kJOB_PTS, kJOB_YG,
}

public enum EnumItemStorge
{
    kBAG, kTMP_BAG, kTASK_BAG, kITEM_DEPOT,
    /// <summary>
    /// The slots from kWEAPON to kSHOES are 41 to 46, between the two bounds 40 and 60.
    /// </summary>
    kROLE_EQUIP_BEGIN = 40, kWEAPON, kHEAD, kARMOR, kNECKLACE, kBELT, kSHOES,
    kROLE_EQUIP_END = 60,
}

public enum ActionEnum { kNone, kIdle, kWalk, kSkill, kHurt, kDead, kAction, kControl, kTired, kWin }

public enum TeamStatus { kNone, kLeader, kMember, kAfk, kPreReturn, kPreLeave, kLogOut }

public enum TaskType { kTalk = 1, kKillMonster, kPatrol, kFightNpc, kGiveTaskItem, kGiveItem, kGivePet, kUseItem }
