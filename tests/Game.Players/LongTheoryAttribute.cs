namespace Game.Players;

/// <summary>A test that takes minutes. It is left out unless an environment variable asks for it.</summary>
public sealed class LongTheoryAttribute : TheoryAttribute
{
    public LongTheoryAttribute(string variable) =>
        Skip = Environment.GetEnvironmentVariable(variable) == null ? $"It takes minutes. {variable} asks for it." : null;
}
