/*
 * Gives meaning to the names and texts of one view file and records the outcome in its blueprint.
 * Read hands a text to a TemplateParser, whose expressions come back to Variable and Call for
 * their names. Call and VariableFor can add behaviours and reserve places for results by counting
 * up VariableCount, so they change the blueprint as they resolve. Most other results are functions
 * from a LiveView to a value, because the blueprint is compiled once and the views are made from
 * it later.
 */
using System.Reflection;
using Engine.Assets;
using Engine.Documents;
using Engine.ViewBinding.Expressions;

namespace Engine.ViewBinding.Documents;

/// <summary>Turns texts of a view file into templates, variables and events, and knows what the names in them mean.</summary>
sealed class TextCompiler(ViewBlueprint blueprint, ViewVocabulary vocabulary)
{
    // Functions may stand anywhere, because they don't touch their element.
    const int Root = 0;

    /// <summary>The localization keys of the file.</summary>
    public SortedSet<string> Keys { get; } = new(StringComparer.Ordinal);

    /// <summary>The events that the file raises.</summary>
    public HashSet<string> Events { get; } = [];

    public Template Read(Phrase phrase, bool isLocalized)
    {
        try
        {
            return new TemplateParser(phrase.Text, this, isLocalized ? Keys : null).Read();
        }
        catch (FormatException exception)
        {
            throw phrase.Fault(exception.Message);
        }
    }

    public ValueExpression Variable(string name)
    {
        // The index found in the example is kept with the expression as the variable's place.
        for (var i = 0; i < blueprint.Example.VariablesCount; i++)
            if (blueprint.Example.GetVariable(i) is var variable && variable.Name == name)
                return new ValueExpression(variable, i);
        throw new FormatException(NotDeclared(name));
    }

    /// <summary>Finds out whether a variable can have a value.</summary>
    public void CheckVariable(Phrase value)
    {
        if (blueprint.Example.FindVariable<ViewVariable>(value.Name) is not { } variable)
            throw value.Fault(NotDeclared(value.Name));
        // The example's variable tries the text, so its kind decides what is readable. Phrase.Read
        // adds the place in the file to a failure.
        value.Read(() => variable.ReadFallback(value.Text));
    }

    public ValueExpression Call(string function, List<Expression> arguments)
    {
        var candidates = vocabulary.Functions[function].ToList();
        if (candidates.Count == 0)
            throw new FormatException($"there is no function '{function}'{Suggestion.For(function, vocabulary.Functions.Select(known => known.Key))}");
        // Two rounds, so that an overload made for the very kinds of the arguments wins over one
        // that would merely convert them, wherever it stands in the list.
        var type = candidates.Find(candidate => Takes(candidate, arguments, isExact: true))
            ?? candidates.Find(candidate => Takes(candidate, arguments, isExact: false))
            ?? throw new FormatException($"there is no {function}({string.Join(", ", arguments)}), "
                + $"only {string.Join(" and ", candidates.Select(candidate => Describe(function, candidate)))}");

        // Results get places after the class's own variables: with three of those, at 0 to 2, the
        // first result goes to 3. Calls among the arguments were parsed before, so their
        // behaviours and places come earlier.
        var called = new ClassBlueprint(Root, type) { Result = blueprint.VariableCount++ };
        // Zip ends with the arguments, so optional parameters that were left out get no setting.
        foreach (var (parameter, argument) in ParametersOf(type).Zip(arguments))
            called.Settings.Add(new MemberSetting(parameter, ValueOf(parameter.Type, argument)));
        foreach (var member in Member.Of(type).Values)
            if (ContextFor(member.Type) is { } context)
                called.Settings.Add(new MemberSetting(member, context));
        blueprint.Behaviours.Add(called);
        // This instance only tells the kind of the result. The function's variable 0 stands for
        // its result, so that has to be its first variable.
        return new ValueExpression(((ViewContext)Activator.CreateInstance(type)!).GetVariable(0), called.Result);
    }

    /// <summary>A variable of a kind: the view's own one where it fits, otherwise one that follows the text.</summary>
    public Func<LiveView, object?> VariableFor(Type kind, Template template)
    {
        // Using the variable itself needs no adapter and no further place.
        if (template.Expression is ValueExpression value && kind.IsInstanceOfType(value.Example))
            return value.In;
        // An abstract kind can't be created, so text stands in for it.
        var example = (ViewVariable)Activator.CreateInstance(kind.IsAbstract ? typeof(ViewVariableString) : kind)!;
        if (template.FixedText is { } text)
        {
            example.ReadFallback(text);
            // The function ignores its view: all views made from the blueprint share this one
            // variable.
            return _ => example;
        }
        // The message only names what was expected, as Phrase.Read puts "should be" before it.
        if (template.Expression is { } expression && !expression.CanFill(example))
            throw new FormatException($"a value of the kind {example.TypeDisplayName}");
        var place = blueprint.VariableCount++;
        var adapter = typeof(TextAdapterBlueprint<,>).MakeGenericType(example.ValueType, example.GetType());
        // Without DoNotWrapExceptions a FormatException from the constructor would arrive inside a
        // TargetInvocationException and miss the handlers for it. Explicit flags replace the
        // defaults, so the other three are needed to find the public constructor.
        const BindingFlags flags = BindingFlags.CreateInstance | BindingFlags.Instance | BindingFlags.Public | BindingFlags.DoNotWrapExceptions;
        blueprint.Behaviours.Add((BehaviourBlueprint)Activator.CreateInstance(adapter, flags, null, [Root, place, template], null)!);
        return view => view.Variables[place];
    }

    public Func<LiveView, object?> EventFor(Type kind, Phrase phrase)
    {
        var events = Enumerable.Range(0, blueprint.Example.EventCount).Select(blueprint.Example.GetEvent).ToList();
        // Both name and kind must fit. The fault below tells an unknown name from a known event of
        // the wrong kind.
        var place = events.FindIndex(declared => declared.Name == phrase.Text && kind.IsInstanceOfType(declared));
        if (place >= 0)
        {
            Events.Add(phrase.Text);
            return view => view.Context.GetEvent(place);
        }
        throw phrase.Fault(events.Exists(declared => declared.Name == phrase.Text)
            ? $"event '{phrase.Text}' of {blueprint.Type.Name} does not carry the kind of value that is sent here"
            : $"event '{phrase.Text}' is not declared by {blueprint.Type.Name}{Suggestion.For(phrase.Text, events.Select(declared => declared.Name))}");
    }

    /// <summary>The view itself, for a member that wants to know it.</summary>
    public static Func<LiveView, object?>? ContextFor(Type type)
    {
        if (type == typeof(ViewContext))
            return view => view.Context;
        // Accepts an array of views and the interfaces it implements, such as
        // IEnumerable<ViewContext>. An object member would accept the array as well, but says
        // nothing about wanting views.
        return type.IsAssignableFrom(typeof(ViewContext[])) && type != typeof(object) ? view => view.Contexts : null;
    }

    /// <summary>
    /// Leaves out what ViewContext and its bases declare and what Call fills with the view. Order
    /// decides which argument goes where.
    /// </summary>
    static IEnumerable<Member> ParametersOf(Type function) =>
        Member.Of(function).Values.Where(member => !member.DeclaringType.IsAssignableFrom(typeof(ViewContext)) && ContextFor(member.Type) == null)
            .OrderBy(member => member.Order);

    /// <summary>
    /// Too many arguments never fit. Too few do, unless a variable that isn't optional would be
    /// left without one.
    /// </summary>
    static bool Takes(Type function, List<Expression> arguments, bool isExact)
    {
        var parameters = ParametersOf(function).ToList();
        return arguments.Count <= parameters.Count
            && !parameters.Skip(arguments.Count).Any(missing => missing.Type.IsAssignableTo(typeof(ViewVariable)) && !missing.IsOptional)
            && parameters.Zip(arguments).All(pair => Fits(pair.First.Type, pair.Second, isExact));
    }

    static bool Fits(Type parameter, Expression argument, bool isExact)
    {
        var value = argument as ValueExpression;
        // A parameter that is no variable is set to a value read once, so it can't follow a
        // changing argument and needs a fixed one.
        if (!parameter.IsAssignableTo(typeof(ViewVariable)))
            return value is { IsFixed: true };
        // A comparison such as hp > 3 has no Example, so it can fit only in the inexact round,
        // through CanFill.
        return parameter.IsInstanceOfType(value?.Example) || !isExact && argument.CanFill((ViewVariable)Activator.CreateInstance(parameter)!);
    }

    static string Describe(string name, Type function) => $"{name}({string.Join(", ", ParametersOf(function).Select(parameter => parameter.Name))})";

    string NotDeclared(string variable)
    {
        var known = Enumerable.Range(0, blueprint.Example.VariablesCount).Select(i => blueprint.Example.GetVariable(i).Name);
        return $"variable '{variable}' is not declared by {blueprint.Type.Name}{Suggestion.For(variable, known)}";
    }

    Func<LiveView, object?> ValueOf(Type parameter, Expression argument)
    {
        if (parameter.IsAssignableTo(typeof(ViewVariable)))
            return VariableFor(parameter, new Template(new ExpressionPart(argument)));
        // Read while compiling, so an unreadable value fails here and not when a view is made.
        var value = vocabulary.Values.Read(parameter, argument.ToString()!);
        return _ => value;
    }
}
