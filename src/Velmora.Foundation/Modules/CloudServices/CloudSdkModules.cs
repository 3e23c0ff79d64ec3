using Velmora.Install;

namespace Velmora.Modules.CloudServices;

/// <summary>Nothing in this game uses it. Would start the cloud SDK.</summary>
public sealed class CloudSdkModule() : MissingSdkModule("the cloud SDK"), IScriptableModuleWithPriority
{
    /// <inheritdoc/>
    public int Priority => ScriptableModulePriority.Early;
}

/// <summary>Nothing in this game uses it. Would let the cloud SDK hear of milestones.</summary>
public sealed class CloudSdkLevelProgressionAnalyticsAdapterModule() : MissingSdkModule("the cloud SDK");

/// <summary>Nothing in this game uses it. Would let the cloud SDK hear what advertisements earn.</summary>
public sealed class CloudSdkAdAchievementsAnalyticsModule() : MissingSdkModule("the cloud SDK");
