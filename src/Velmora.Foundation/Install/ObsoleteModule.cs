using Velmora.Modules.UserTracking;

namespace Velmora.Install;

/// <summary>Nothing in this game uses it. A module that is no longer needed. A list that still has it must drop it.</summary>
public abstract class ObsoleteModule : ScriptableModule
{
    /// <inheritdoc/>
    public override void Setup(ModuleSetup module) { }

    /// <inheritdoc/>
    public override Task Install(Resolver resolver) =>
        throw new ScriptableModuleInstallException($"{GetType().Name["Obsolete_".Length..]} is obsolete. Just delete it");
}

#pragma warning disable CS1591 // the names say it
public sealed class Obsolete_AttributionSdkModule : ObsoleteModule;

public sealed class Obsolete_AnalyticsSdkUserTrackingModule : ObsoleteModule;

public sealed class Obsolete_AlwaysAllowUserTrackingModule : ObsoleteModule
{
    public override void Setup(ModuleSetup module) => module.Provides<IUserTrackingService>();
}
