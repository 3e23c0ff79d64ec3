namespace Game.ECS.Components.Units;

public struct UnitChildRootsComponent
{
    /// <summary>Where units that belong to this one are mounted, by name.</summary>
    public Dictionary<string, Transform> roots;

    /// <summary>Where units appear that this one calls.</summary>
    public Transform castRoot;
}

public sealed class UnitChildRootsProvider : Provider<UnitChildRootsComponent>
{
    public List<ChildRootEntry> rootsSerialized = [];

    protected override void OnInitialised() => Value.roots = rootsSerialized.ToDictionary(entry => entry.key, entry => entry.root);
}

/// <summary>A mounting place as it is authored.</summary>
public sealed class ChildRootEntry
{
    public string key;
    public Transform root;
}
