namespace Velmora;

/// <summary>Nothing in this game uses it. Names the compiler symbol that switches a part of the program on.</summary>
[AttributeUsage(AttributeTargets.All, AllowMultiple = true)]
public sealed class ScriptingDefineSuggestionAttribute(string define) : Attribute
{
    /// <summary>The symbol.</summary>
    public string Define => define;
}
