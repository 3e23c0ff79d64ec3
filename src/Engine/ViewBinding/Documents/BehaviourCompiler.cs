using Engine.Assets;
using Engine.Canvas.Sequences;
using Engine.Documents;
using Engine.ViewBinding.Expressions;

namespace Engine.ViewBinding.Documents;

/// <summary>Reads what a view file says about bindings, other behaviours and the steps of sequences.</summary>
sealed class BehaviourCompiler(ViewBlueprint blueprint, TextCompiler texts, PartFinder parts, ThemeValues theme, AssetStore assets)
{
    // Values may name any part of the view, so they are read when all parts are known.
    readonly List<Action> waiting = [];

    /// <summary>Messages about the behaviour as a whole name the place of the given phrase.</summary>
    public void Add(int element, Type type, Phrase place, IReadOnlyList<Phrase> values)
    {
        var behaviour = new ClassBlueprint(element, type);
        blueprint.Behaviours.Add(behaviour);
        waiting.Add(() =>
        {
            Fill(behaviour.Settings, type, values);
            if (type.IsAssignableTo(typeof(BindingBehaviour)))
                FillRest(behaviour.Settings, type, element, place, values);
        });
    }

    public void AddStep(SequenceBlueprint sequence, Type type, Phrase place, IReadOnlyList<Phrase> values)
    {
        var settings = new List<MemberSetting>();
        sequence.Steps.Add((type, settings));
        waiting.Add(() =>
        {
            Fill(settings, type, values);
            FillRest(settings, type, sequence.Element, place, values);
        });
    }

    public void Finish()
    {
        foreach (var fill in waiting)
            fill();
    }

    void Fill(List<MemberSetting> settings, Type type, IReadOnlyList<Phrase> values)
    {
        var members = Member.Of(type);
        foreach (var phrase in values)
        {
            if (!members.TryGetValue(phrase.Name, out var member))
                throw phrase.Fault($"{type.Name} has no '{phrase.Name}'{Suggestion.For(phrase.Name, members.Keys)}");
            settings.Add(new MemberSetting(member, ValueOf(member, phrase)));
        }
    }

    // What the file leaves out: a binding works on its own element and knows its view.
    void FillRest(List<MemberSetting> settings, Type type, int element, Phrase place, IReadOnlyList<Phrase> values)
    {
        var hasTarget = false;
        foreach (var member in Member.Of(type).Values.OrderBy(member => member.Order))
        {
            var isTarget = PartFinder.IsPart(member.Type) && !hasTarget;
            hasTarget |= isTarget;
            if (member.IsOptional || values.Any(value => value.Name == member.Name))
                continue;
            var value = TextCompiler.ContextFor(member.Type) ?? (isTarget ? parts.On(element, member.Type) : null);
            if (value != null)
                settings.Add(new MemberSetting(member, value));
            else if (PartFinder.IsPart(member.Type) || member.Type.IsAssignableTo(typeof(ViewVariable)) || member.Type.IsAssignableTo(typeof(ViewEventBase)))
                throw place.Fault($"{type.Name} needs a value for '{member.Name}'");
        }
    }

    Func<LiveView, object?> ValueOf(Member member, Phrase phrase)
    {
        if (!member.Type.IsArray)
            return ValueOf(member.Type, phrase, member);
        var itemType = member.Type.GetElementType()!;
        var items = phrase.Text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(item => ValueOf(itemType, phrase with { Text = item }, member)).ToArray();
        return view => ListOf(itemType, items, view);
    }

    Func<LiveView, object?> ValueOf(Type type, Phrase phrase, Member member)
    {
        if (PartFinder.IsPart(type))
            return parts.Find(type, phrase.Text) ?? throw phrase.Fault($"there is no {type.Name} '{phrase.Text}'{Suggestion.For(phrase.Text, parts.Names)}");
        if (type.IsAssignableTo(typeof(ViewEventBase)))
            return texts.EventFor(type, phrase);
        if (type.IsAssignableTo(typeof(ViewVariable)))
        {
            var template = texts.Read(phrase, isLocalized: type == typeof(ViewVariableString));
            return phrase.Read(() => texts.VariableFor(type, template));
        }
        var value = phrase.Read(() => assets.CanLoad(type) ? assets.Load(type, phrase.Text) : TurnedAround(member, theme.Read(type, phrase.Text)));
        return _ => value;
    }

    public static Array ListOf(Type itemType, Func<LiveView, object?>[] items, LiveView view)
    {
        var list = Array.CreateInstance(itemType, items.Length);
        for (var i = 0; i < items.Length; i++)
            list.SetValue(items[i](view), i);
        return list;
    }

    // View files measure downwards, the canvas upwards.
    static object? TurnedAround(Member member, object? value) =>
        member.DeclaringType == typeof(TweenStep) && member.Name == "shiftY" && value is FromTo(var from, var to) ? new FromTo(-from, -to) : value;
}
