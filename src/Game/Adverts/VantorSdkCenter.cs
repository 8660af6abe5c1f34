using Runtime;

namespace Game;

/// <summary>Holds the analysis back ends and the adverts for the whole run.</summary>
public sealed class VantorSdkCenter : SingletonSceneBehaviorAutoCreateNoDestroy<VantorSdkCenter>
{
    [Authored] internal AnalysisManager? _analysisMgr;
    [Authored] internal AdManager? _adMgr;

    public AnalysisManager AnalysisMgr => _analysisMgr ??= Object.GetOrAdd<AnalysisManager>();
    public AdManager AdMgr => _adMgr ??= Object.GetOrAdd<AdManager>();
}
