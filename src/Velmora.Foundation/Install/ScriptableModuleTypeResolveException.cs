namespace Velmora.Install;

/// <summary>An object could not be created because something that it needs could not. The message holds the whole chain, a line each.</summary>
public sealed class ScriptableModuleTypeResolveException(string message, Exception inner)
    : Exception(message + Environment.NewLine + inner.Message, inner);
