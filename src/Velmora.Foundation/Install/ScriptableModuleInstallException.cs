namespace Velmora.Install;

/// <summary>The modules do not fit together.</summary>
public sealed class ScriptableModuleInstallException(string message) : Exception(message);
