namespace Velmora.Install;

/// <summary>A piece of the application that declares which services it provides, then creates and registers them.</summary>
public interface IScriptableModule
{
    /// <summary>What logs, timers and errors call the module.</summary>
    string Name { get; }

    /// <summary>Whether the module belongs to this kind of build.</summary>
    bool IsPlatformSupported(string platform) => true;

    /// <summary>Declares what the module will provide.</summary>
    void Setup(ModuleSetup module);

    /// <summary>Begins work that may run while other modules install. Runs on every module before any of them installs.</summary>
    void PreInstall() { }

    /// <summary>Creates and registers everything that was declared.</summary>
    Task Install(Resolver resolver);

    /// <summary>Runs on every module after all of them are installed.</summary>
    void PostInstall() { }
}

/// <summary>A module that wants to install before or after others.</summary>
public interface IScriptableModuleWithPriority
{
    /// <summary>Lower values install earlier; see <see cref="ScriptableModulePriority"/>.</summary>
    int Priority { get; }
}

/// <summary>A module that brings further modules; they stand before it.</summary>
public interface ISubModuleProvider : IScriptableModule
{
    /// <summary>Makes the modules that this one brings.</summary>
    IReadOnlyList<IScriptableModule> BuildSubModules();
}

/// <summary>A module with work that goes on after its install; the start-up waits for it at the very end.</summary>
public interface ICompletableModule
{
    /// <summary>Ends when the module's work has ended.</summary>
    Task WaitForCompletionAsync();
}

/// <summary>Marks a module whose install time is not worth a line.</summary>
public interface INonLoggedScriptableModule;
