namespace Engine.Reactive;

// Names a piece of code in messages by the method that it was written in.
static class CodePlace
{
    internal static string Of(Delegate code)
    {
        var type = code.Method.DeclaringType;
        while (type is { DeclaringType: not null } && type.Name.StartsWith('<'))
            type = type.DeclaringType;
        // The compiler calls a lambda "<Method>b__1_2".
        var method = code.Method.Name;
        if (method.StartsWith('<'))
            method = method[1..method.IndexOf('>')];
        return $"{type?.Name}.{method}";
    }
}
