namespace Velmora.Install;

/// <summary>Base of the modules that a game lists. It can be kept to some kinds of build, or out of some.</summary>
public abstract class ScriptableModule : IScriptableModule
{
    /// <inheritdoc/>
    public virtual string Name => GetType().Name;

    /// <summary>Whether <see cref="Platforms"/> names the builds that leave the module out (true) or the only ones that have it (false).</summary>
    public bool AnyPlatform { get; init; } = true;

    /// <summary>Names out of <see cref="GamePlatform"/>.</summary>
    public IReadOnlyList<string> Platforms { get; init; } = [];

    /// <inheritdoc/>
    public bool IsPlatformSupported(string platform) => AnyPlatform ^ Platforms.Contains(platform);

    /// <inheritdoc/>
    public abstract void Setup(ModuleSetup module);

    /// <inheritdoc/>
    public virtual void PreInstall() { }

    /// <inheritdoc/>
    public abstract Task Install(Resolver resolver);

    /// <inheritdoc/>
    public virtual void PostInstall() { }
}
