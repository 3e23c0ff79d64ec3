namespace Game.ECS.Scripts;

static class SceneObjectExtensions
{
    /// <summary>The components of a kind on an object and below it, parents first.</summary>
    public static T[] AllInChildren<T>(this SceneObject above, bool includeInactive = true) where T : class
    {
        var found = new List<T>();
        above.CollectInChildren(found, includeInactive);
        return [.. found];
    }
}
