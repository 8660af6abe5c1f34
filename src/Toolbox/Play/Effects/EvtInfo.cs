namespace Toolbox;

public enum EnumEvtType { kTrans, kFX, kStopFrame, kShakeScreen, kAtkEvt }

public enum EnumFXPosType { kUnFollow, kFollow, kTarget, kSelectPos }

public enum EnumShakeLevel { kLevelNone, kLevel1, kLevel2, kLevel3, kLevel4, kLevel5 }

/// <summary>One moment of an effect or an attack: what happens, when, and where.</summary>
/// <param name="skillId">The skill to which it belongs.</param>
/// <param name="rotate">In degrees.</param>
/// <param name="time">Seconds from the beginning.</param>
/// <param name="transTime">How long a transition takes.</param>
public sealed record EvtInfo(
    int skillId = 0,
    EnumEvtType evtType = default,
    string fxIndex = "",
    EnumFXPosType posType = default,
    EnumShakeLevel shakeLv = default,
    Vector3 pos = default,
    Vector3 rotate = default,
    Vector3 scale = default,
    float time = 0f,
    float transTime = 0f);

/// <summary>All moments of an effect or an attack.</summary>
public readonly record struct EvtInfosStruct(List<EvtInfo> evtInfos);

/// <summary>A moment, and the node at which it happens.</summary>
public sealed record EvtCrossserArg2(EvtInfo evtInfo, Transform trans);

/// <summary>A moment, the node below which its effect goes, and the one that causes it.</summary>
public sealed record EvtCrossserArg3(EvtInfo evtInfo, Transform parent, Transform self);
