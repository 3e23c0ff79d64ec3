namespace Velmora.DropSystem;

/// <summary>Makes a reward out of what a table says. The game has the handler.</summary>
public readonly record struct BuildDropCommand(DropDef Def) : ICommand<Drop>;
