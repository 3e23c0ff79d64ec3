namespace Engine.ViewBinding;

/// <summary>Reads a value out of a text. A text that doesn't fit is a FormatException that says what was expected.</summary>
delegate T SpanReader<out T>(ReadOnlySpan<char> text);
