namespace Velmora.ExpressionParser;

/// <summary>The whole numbers that every formula may use.</summary>
public sealed class AppSharedFormulaContext : AppSharedContext<int>;
