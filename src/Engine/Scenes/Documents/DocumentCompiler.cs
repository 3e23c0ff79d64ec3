/*
 * Reads one document's XML into a tree of blueprints in two passes. Compile first walks the
 * objects through CompileObject, which starts each from a prefab, an inherited child or nothing,
 * and sets its component elements aside in a list. Once the tree stands, CompileSettings turns
 * those elements into settings, recursing into nested parts. References become steps by child and
 * component index, so both lists may grow at their end but must keep their order. The list of
 * components is not cleared, so an instance serves one call of Compile.
 */
using System.Xml.Linq;
using Engine.Assets;
using Engine.Documents;

namespace Engine.Scenes.Documents;

/// <summary>Turns a scene or prefab document into blueprints, and checks every name and value on the way.</summary>
// <Object name="Lamp" at="0 3 0" turn="0 90 0" size="1" layer="Default" active="true" prefab="prefabs/Yard/Post.prefab">
//   <Mesh outlined="true"><Box size="1 1 1"/></Mesh>      any other element is a component, named by its class
//   <Object name="Bulb"/>                                 one of the prefab's own objects, by its name, or a new one
// </Object>
sealed class DocumentCompiler(AssetFile file, AssetStore assets)
{
    /// <summary>
    /// Used for the suggestion in the error message; the switch in SetPlace decides what is
    /// accepted, so a new attribute belongs in both.
    /// </summary>
    static readonly string[] ObjectAttributes = ["name", "at", "turn", "size", "layer", "active", "prefab"];

    // Values may refer to any object of the document, so they are read when all objects are known.
    readonly List<(XElement Element, ComponentBlueprint Component, Spot Spot)> components = [];

    /// <summary>An object and those above it, up to the root of the document.</summary>
    sealed record Spot(ObjectBlueprint Object, Spot? Above);

    public ObjectBlueprint Compile()
    {
        var document = file.ReadXml();
        if (document.Name.LocalName is not ("Scene" or "Prefab"))
            throw file.Fault(document, $"the document should be a <Scene> or a <Prefab>, not a <{document.Name.LocalName}>");
        var root = CompileObject(document, null);
        // Appended behind the settings copied from a prefab. Settings are applied in order, so the
        // document's value comes after the prefab's for the same member.
        foreach (var (element, component, spot) in components)
            component.Settings.AddRange(CompileSettings(element, component.Type, spot));
        return root;
    }

    ObjectBlueprint CompileObject(XElement element, Spot? above, ObjectBlueprint? inherited = null)
    {
        // The object's own prefab attribute wins over the inherited child. Extend makes a copy, so
        // the additions below leave the prefab's blueprint as it was.
        var made = element.Attribute("prefab") is { } prefab
            ? ((Prefab)LoadAsset(prefab, prefab.Value, typeof(Prefab))).Root.Extend()
            : inherited?.Extend() ?? new ObjectBlueprint("Object");
        // Set before the attributes are read, so a name attribute on the root still wins. The same
        // order lets attributes override the prefab, while those left out keep its values.
        if (above == null)
            made.Name = NameOfDocument();
        foreach (var attribute in element.Attributes())
            SetPlace(made, attribute);

        var spot = new Spot(made, above);
        // Counted before any child is added, so a name is matched against the prefab's children
        // alone. Two new objects with the same name therefore stay two objects.
        var inheritedChildren = made.Children.Count;
        foreach (var child in element.Elements())
            if (child.Name.LocalName == "Object")
                AddChild(child, spot, inheritedChildren);
            else
                components.Add((child, ComponentFor(child, made), spot));
        return made;
    }

    // What changes an object of the prefab takes its place, because values refer to objects by their order.
    void AddChild(XElement element, Spot parent, int inheritedChildren)
    {
        var children = parent.Object.Children;
        // The first inherited child of that name, or -1 for a new object. If the prefab has Post
        // and Bulb, an Object named Bulb replaces index 1, and a reference inside the prefab that
        // steps to child 1 still arrives there.
        var known = element.Attribute("name") is { } name ? children.FindIndex(0, inheritedChildren, child => child.Name == name.Value) : -1;
        if (known >= 0)
            children[known] = CompileObject(element, parent, children[known]);
        else
            children.Add(CompileObject(element, parent));
    }

    string NameOfDocument()
    {
        // Without a slash LastIndexOf gives -1, so the cut begins at 0 and keeps the whole
        // address. "prefabs/Yard/Post.prefab" becomes "Post".
        var name = file.Address[(file.Address.LastIndexOf('/') + 1)..];
        return name.EndsWith(".prefab", StringComparison.Ordinal) ? name[..^".prefab".Length] : name;
    }

    void SetPlace(ObjectBlueprint made, XAttribute attribute)
    {
        try
        {
            switch (attribute.Name.LocalName)
            {
                case "name": made.Name = attribute.Value; break;
                case "at": made.Position = ValueParser.Vector(attribute.Value); break;
                case "turn": made.Rotation = ValueParser.Turn(attribute.Value); break;
                case "size": made.Scale = ValueParser.Size(attribute.Value); break;
                case "layer": made.Layer = ValueParser.OneLayer(attribute.Value); break;
                case "active": made.Active = (bool)ValueParser.Parse(typeof(bool), attribute.Value); break;
                // CompileObject has dealt with it already; the case keeps it from being reported
                // as unknown.
                case "prefab": break;
                default: throw Unknown(attribute, "an object", ObjectAttributes);
            }
        }
        catch (FormatException exception)
        {
            throw Unreadable(attribute, exception);
        }
    }

    ComponentBlueprint ComponentFor(XElement element, ObjectBlueprint owner)
    {
        var name = element.Name.LocalName;
        var types = KnownTypes.Find(name, typeof(Component));
        if (types.Count == 0)
            throw file.Fault(element, $"'{name}' is no component{Suggestion.For(name, KnownTypes.Names(typeof(Component)))}");
        if (types.Count > 1)
            throw file.Fault(element, $"'{name}' may be {string.Join(" or ", types.Select(type => type.FullName))}; one of them needs another name");

        // Clearing IsInherited below claims the component. If the prefab has one Mesh and the
        // document two, the first changes the inherited one and the second adds another.
        var component = owner.Components.Find(known => known.IsInherited && known.Type == types[0]);
        if (component == null)
            owner.Components.Add(component = new ComponentBlueprint(types[0]));
        component.IsInherited = false;
        return component;
    }

    List<Setting> CompileSettings(XElement element, Type type, Spot spot)
    {
        var members = Member.Of(type);
        var settings = new List<Setting>();
        foreach (var attribute in element.Attributes())
        {
            if (!members.TryGetValue(attribute.Name.LocalName, out var member))
                throw Unknown(attribute, type.Name, members.Keys);
            settings.Add(new Setting(member, CompileText(attribute, member.Type, spot)));
        }

        // Gathers items across sibling elements, so that several children for one member end up in
        // one list instead of replacing each other.
        var lists = new Dictionary<Member, List<ValueSource>>();
        foreach (var child in element.Elements())
            CompileChild(child, type, spot, settings, lists);
        // The item type can't be null here, because CompileChild files a member under lists after
        // finding that it has one.
        foreach (var (member, items) in lists)
            settings.Add(new Setting(member, new ItemsValue(member.Type, ItemsValue.ItemTypeOf(member.Type)!, items).Settle()));
        return settings;
    }

    // A child is the value of the property of that name, or an item of the list that holds such things.
    void CompileChild(XElement child, Type owner, Spot spot, List<Setting> settings, Dictionary<Member, List<ValueSource>> lists)
    {
        var name = child.Name.LocalName;
        foreach (var member in Member.Of(owner).Values)
        {
            // The first member that takes the name gets the child, so the order of the members
            // decides when several could.
            if (FindPart(member, name) is not { } type)
                continue;
            var part = new PartValue(type, CompileSettings(child, type, spot)).Settle();
            if (ItemsValue.ItemTypeOf(member.Type) == null)
                settings.Add(new Setting(member, part));
            else if (lists.TryGetValue(member, out var items))
                items.Add(part);
            else
                lists[member] = [part];
            return;
        }
        throw file.Fault(child, $"{owner.Name} takes no <{name}>{Suggestion.For(name, Member.Of(owner).Values.SelectMany(NamesOfParts))}");
    }

    ValueSource CompileText(XAttribute attribute, Type type, Spot spot)
    {
        if (ItemsValue.ItemTypeOf(type) is not { } itemType)
            return CompileValue(attribute, attribute.Value, type, spot);
        // Empty pieces are dropped: "a, b,,c" gives three items and an empty attribute gives an
        // empty list. An item can't contain a comma itself.
        var items = attribute.Value.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        return new ItemsValue(type, itemType, [.. items.Select(item => CompileValue(attribute, item, itemType, spot))]).Settle();
    }

    ValueSource CompileValue(XAttribute attribute, string text, Type type, Spot spot)
    {
        if (type == typeof(SceneObject) || type == typeof(Transform) || type.IsSubclassOf(typeof(Component)))
            return CompileReference(attribute, text, type, spot);
        // Loaded while compiling, so a bad address is reported here, and every object made from
        // the blueprint is given the same asset.
        if (assets.CanLoad(type))
            return new FixedValue(LoadAsset(attribute, text, type));
        try
        {
            return new FixedValue(ValueParser.Parse(type, text));
        }
        catch (FormatException exception)
        {
            throw Unreadable(attribute, exception);
        }
    }

    // A path is looked up below the object itself ("." is the object), then below and at each object above it.
    ReferenceValue CompileReference(XAttribute attribute, string path, Type type, Spot spot)
    {
        var up = 0;
        for (var above = spot; above != null; above = above.Above, up++)
        {
            var down = new List<int>();
            // Follow leaves the list empty when it fails, so a match on the object's own name
            // means no steps down. From Bulb in Lamp in Yard, "Lamp" gives up 1 and no way down;
            // "Post/Arm", with Post as Yard's child 2 and Arm as its child 0, gives up 2 and down
            // 2, 0. The first object found settles it: if it lacks the wanted component, PartOf
            // throws and the search goes no higher.
            if (path == "." || Follow(path, above.Object, down) || path == above.Object.Name)
                return new ReferenceValue(up, [.. down], PartOf(down.Aggregate(above.Object, (found, child) => found.Children[child]), type, attribute));
        }
        throw file.Fault(attribute, $"there is no object '{path}' for '{attribute.Name.LocalName}' near '{spot.Object.Name}'");
    }

    static bool Follow(string path, ObjectBlueprint from, List<int> down)
    {
        foreach (var name in path.Split('/'))
        {
            // Takes the first child of that name and doesn't come back to try a second one if the
            // rest of the path fails.
            var child = from.Children.FindIndex(child => child.Name == name);
            if (child < 0)
            {
                down.Clear();
                return false;
            }
            down.Add(child);
            from = from.Children[child];
        }
        return true;
    }

    Func<SceneObject, object> PartOf(ObjectBlueprint found, Type type, XAttribute attribute)
    {
        if (type == typeof(SceneObject))
            return made => made;
        if (type == typeof(Transform))
            return made => made.Transform;
        // The index holds for the made object because Build adds components in blueprint order. A
        // base class finds the first component derived from it.
        var index = found.Components.FindIndex(component => component.Type.IsAssignableTo(type));
        return index >= 0
            ? made => made.Components[index]
            : throw file.Fault(attribute, $"'{found.Name}' has no {type.Name} for '{attribute.Name.LocalName}'");
    }

    /// <summary>
    /// Asks for the reason first, so that the fault names the attribute that holds the address.
    /// </summary>
    object LoadAsset(XAttribute attribute, string address, Type type) =>
        assets.WhyNot(type, address) is { } reason ? throw file.Fault(attribute, reason) : assets.Load(type, address);

    static Type? FindPart(Member member, string name)
    {
        // In a list the element names the class of the item; otherwise it names the property, and
        // the declared type is made.
        if (ItemsValue.ItemTypeOf(member.Type) is { } itemType)
            return KnownTypes.Find(name, itemType).Find(IsPart);
        return NamesOfParts(member).Contains(name) ? member.Type : null;
    }

    static IEnumerable<string> NamesOfParts(Member member)
    {
        if (ItemsValue.ItemTypeOf(member.Type) is { } itemType)
            return KnownTypes.Names(itemType);
        // The property "shape" is written as the element Shape. A type without members to fill
        // offers no element.
        return IsPart(member.Type) && Member.Of(member.Type).Count > 0 ? [char.ToUpperInvariant(member.Name[0]) + member.Name[1..]] : [];
    }

    // Objects and components stand in the tree; they are referred to, not written inside a component.
    static bool IsPart(Type type) => !type.IsSubclassOf(typeof(Component)) && (type.IsValueType || type.GetConstructor([]) != null);

    ContentException Unknown(XAttribute attribute, string owner, IEnumerable<string> known) =>
        file.Fault(attribute, $"{owner} has no '{attribute.Name.LocalName}'{Suggestion.For(attribute.Name.LocalName, known)}");

    /// <summary>
    /// The message of the FormatException ends the sentence, so it has to say what was expected,
    /// not what went wrong.
    /// </summary>
    ContentException Unreadable(XAttribute attribute, FormatException expected) =>
        file.Fault(attribute, $"{attribute.Name.LocalName}=\"{attribute.Value}\" should be {expected.Message}");
}
