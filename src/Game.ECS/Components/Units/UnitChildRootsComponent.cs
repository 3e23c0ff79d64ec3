namespace Game.ECS.Components.Units;

public struct UnitChildRootsComponent
{
    /// Where units that belong to this one are mounted, by name.
    public Dictionary<string, Transform> roots;

    /// Where units appear that this one calls.
    public Transform castRoot;
}

public sealed class UnitChildRootsProvider : Provider<UnitChildRootsComponent>
{
    public List<ChildRootEntry> rootsSerialized = [];

    protected override void OnInitialised() => Value.roots = rootsSerialized.ToDictionary(entry => entry.key, entry => entry.root);
}

/// A mounting place as it is authored.
public sealed class ChildRootEntry
{
    public string key;
    public Transform root;
}
