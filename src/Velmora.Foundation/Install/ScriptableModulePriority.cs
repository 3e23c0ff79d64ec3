namespace Velmora.Install;

/// <summary>When a module installs if nobody asks for it earlier.</summary>
public static class ScriptableModulePriority
{
    /// <summary>Before most.</summary>
    public const int Early = -100;

    /// <summary>The place of modules that name none.</summary>
    public const int Normal = 0;

    /// <summary>After most.</summary>
    public const int Late = 100;

    /// <summary>The priority of a module.</summary>
    public static int GetPriority(IScriptableModule module) => module is IScriptableModuleWithPriority own ? own.Priority : Normal;
}
