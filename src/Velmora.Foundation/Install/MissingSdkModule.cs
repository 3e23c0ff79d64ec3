using Engine.Hosting;

namespace Velmora.Install;

/// <summary>Nothing in this game uses it. A module for an SDK that this build is made without. It only says so.</summary>
public abstract class MissingSdkModule(string missing) : ScriptableModule
{
    /// <inheritdoc/>
    public override void Setup(ModuleSetup module) { }

    /// <inheritdoc/>
    public override Task Install(Resolver resolver)
    {
        Log.Error($"This build is made without {missing}. Add it, or remove the module '{Name}'");
        return Task.CompletedTask;
    }
}
