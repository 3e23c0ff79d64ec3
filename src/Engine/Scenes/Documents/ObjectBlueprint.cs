using Engine.Documents;

namespace Engine.Scenes.Documents;

/// <summary>What is needed to make an object, its components and its children without looking into the document again.</summary>
sealed class ObjectBlueprint(string name)
{
    public string Name { get; set; } = name;
    public Layer Layer { get; set; }
    public bool Active { get; set; } = true;
    public Vector3 Position { get; set; }
    public Quaternion Rotation { get; set; } = Quaternion.Identity;
    public Vector3 Scale { get; set; } = Vector3.One;
    public List<ComponentBlueprint> Components { get; } = [];
    public List<ObjectBlueprint> Children { get; } = [];

    /// <summary>A copy to which a document may add. The children stay shared: nobody changes them any more.</summary>
    public ObjectBlueprint Extend()
    {
        var copy = new ObjectBlueprint(Name) { Layer = Layer, Active = Active, Position = Position, Rotation = Rotation, Scale = Scale };
        copy.Components.AddRange(Components.Select(component => component.Extend()));
        copy.Children.AddRange(Children);
        return copy;
    }

    public SceneObject Make()
    {
        var made = Build(null);
        Fill(made);
        return made;
    }

    SceneObject Build(SceneObject? parent)
    {
        var made = new SceneObject(Name, parent) { Layer = Layer, Active = Active };
        made.Transform.LocalPosition = Position;
        made.Transform.LocalRotation = Rotation;
        made.Transform.LocalScale = Scale;
        foreach (var component in Components)
            made.Add(component.Make());
        foreach (var child in Children)
            child.Build(made);
        return made;
    }

    // Values may refer to any object or component of the document, so all of them must be there first.
    void Fill(SceneObject made)
    {
        for (var i = 0; i < Components.Count; i++)
            foreach (var setting in Components[i].Settings)
                setting.Apply(made.Components[i], made);
        for (var i = 0; i < Children.Count; i++)
            Children[i].Fill(made.Children[i]);
    }
}

/// <summary>A component's class and the values that the document gives it.</summary>
sealed class ComponentBlueprint(Type type)
{
    public Type Type => type;
    public List<Setting> Settings { get; } = [];

    /// <summary>Whether the component comes from a prefab and the document has not named it yet.</summary>
    public bool IsInherited { get; set; }

    public ComponentBlueprint Extend()
    {
        var copy = new ComponentBlueprint(type) { IsInherited = true };
        copy.Settings.AddRange(Settings);
        return copy;
    }

    public Component Make() => (Component)Activator.CreateInstance(type, nonPublic: true)!;
}

/// <summary>One value that goes into a property or field.</summary>
readonly record struct Setting(Member Member, ValueSource Value)
{
    public void Apply(object target, SceneObject holder) => Member.Set(target, Value.Make(holder));
}
