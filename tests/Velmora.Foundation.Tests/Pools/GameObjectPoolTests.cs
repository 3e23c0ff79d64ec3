/*
 * Checks GameObjectPool, which is static and works on the tree last given to Initialize. Make asks
 * it for a crate; Destroy puts the crate under an object named "Pool", from where the next Make
 * takes it again. A pool lives as long as its scene, and objects without a pool are reported and
 * destroyed. The constructor gives the pool a new tree, and Dispose clears the shared world and
 * the log handler, so no test sees what another left.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Assets;
using Engine.Ecs;
using Engine.Hosting;
using Engine.Scenes;
using Velmora.Pools;

namespace Velmora.Foundation.Tests.Pools;

public sealed class GameObjectPoolTests : IDisposable
{
    readonly SceneTree tree = new();
    readonly string content = Directory.CreateTempSubdirectory().FullName;
    readonly AssetStore assets;
    readonly Prefab crate;
    readonly List<string> log = [];

    public GameObjectPoolTests()
    {
        // The smallest content that will do: an empty scene to load and reload, and a crate that
        // brings an entity.
        File.WriteAllText(Path.Combine(content, "Yard.xml"), "<Scene/>");
        File.WriteAllText(Path.Combine(content, "Crate.xml"), "<Prefab><EntityProvider/></Prefab>");
        assets = new AssetStore(content);
        crate = assets.Load<Prefab>("Crate");
        GameObjectPool.Initialize(tree);
        Log.Written += Note;
    }

    public void Dispose()
    {
        // Log.Written and World.Default are shared by the process. Without this step the old
        // handler would go on collecting and old entities would live on.
        Log.Written -= Note;
        World.Default.Dispose();
        Directory.Delete(content, recursive: true);
    }

    [Fact]
    public void The_object_returned_last_is_used_first()
    {
        var cart = new SceneObject("Cart", tree.Root);
        var (first, second, third) = (Make(), Make(), Make());
        GameObjectPool.Destroy(first);
        GameObjectPool.Destroy(second);
        Assert.False(first.Active);
        Assert.Equal("Pool", first.Parent!.Name);

        var again = GameObjectPool.Instantiate(crate, new Vector3(1, 2, 3), Quaternion.Identity, cart);

        // "first" was returned before "second", so "second" is on top. The next Make below takes
        // "first", while "third" was never returned and must not be handed out.
        Assert.Same(second, again);
        Assert.True(again.ActiveInHierarchy);
        Assert.Equal((cart, new Vector3(1, 2, 3)), (again.Parent, again.Transform.Position));
        Assert.NotSame(third, Make());
    }

    [Fact]
    public void An_object_that_comes_back_has_a_new_entity()
    {
        var entity = Make().Get<EntityProvider>()!.Entity;
        // The provider stays with its object through the pool while its entity is replaced. The
        // old entity ends on return, and the last check shows that this same provider has a living
        // one after reuse.
        var provider = tree.Find("Crate")!.Get<EntityProvider>()!;

        GameObjectPool.Destroy(provider.Object);
        Assert.False(World.Default.IsLive(entity));

        Assert.NotEqual(entity, Make().Get<EntityProvider>()!.Entity);
        Assert.True(World.Default.IsLive(provider.Entity));
    }

    [Fact]
    public void An_object_returned_twice_waits_once()
    {
        var returned = Make();
        GameObjectPool.Destroy(returned);
        // If the second return counted, two callers would get the same object.
        GameObjectPool.Destroy(returned);

        Assert.Same(returned, Make());
        Assert.NotSame(returned, Make());
        Assert.Empty(log);
    }

    [Fact]
    public void An_object_may_stay_active_while_it_waits()
    {
        var returned = Make();

        GameObjectPool.Destroy(returned, deactivate: false);

        // It is moved below "Pool" all the same, so that parent has to be active too.
        Assert.True(returned.ActiveInHierarchy);
        Assert.Equal("Pool", returned.Parent!.Name);
    }

    [Fact]
    public void An_object_destroyed_while_it_waited_is_passed_over()
    {
        var returned = Make();
        GameObjectPool.Destroy(returned);
        // Destroyed past the pool, which still has it waiting and must notice when it looks for an
        // object to hand out.
        returned.Destroy();

        Assert.False(Make().IsDestroyed);
    }

    [Fact]
    public void A_pool_ends_with_its_scene_and_a_new_one_takes_over()
    {
        tree.Load(assets, "Yard");
        var (used, returned) = (Make(), Make());
        GameObjectPool.Destroy(returned);
        // Without a parent given, an object lands in the scene that is loaded, and so ends with
        // it.
        Assert.Equal("Yard", used.Parent!.Name);

        tree.Load(assets, "Yard");
        // The crate and its pool have already gone with the old scene. Returning it late is
        // allowed and must not be logged.
        GameObjectPool.Destroy(used);

        Assert.True(used.IsDestroyed && returned.IsDestroyed);
        Assert.True(Make().ActiveInHierarchy);
        Assert.Empty(log);
    }

    [Fact]
    public void A_scene_that_has_ended_is_not_kept_in_memory()
    {
        var idle = UseOnceInTheYard();
        tree.Load(assets, "Yard");
        tree.Update(0);
        GC.Collect();
        // The pool is static, so a reference it kept to the old scene's objects would hold them in
        // memory.
        Assert.False(idle.IsAlive);
    }

    /// <summary>
    /// Kept out of line so that no local of the test holds the object during the collection. Just
    /// the weak reference leaves this method.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference UseOnceInTheYard()
    {
        tree.Load(assets, "Yard");
        var used = Make();
        GameObjectPool.Destroy(used);
        return new(used);
    }

    [Fact]
    public void Objects_that_no_pool_knows_are_reported_and_end()
    {
        var (stranger, orphan) = (new SceneObject("Stranger", tree.Root), Make());
        // Starting over makes the pool forget "orphan", which still carries the mark of its old
        // pool. "Stranger" never had one, so the two fail with different messages.
        GameObjectPool.Initialize(tree);

        GameObjectPool.Destroy(null);
        GameObjectPool.Destroy(stranger);
        GameObjectPool.Destroy(orphan);

        Assert.Equal(["[GameObjectPool] object is null", "[GameObjectPool] PoolID component not attached", "[GameObjectPool] pool for object not exists"], log);
        Assert.True(stranger.IsDestroyed && orphan.IsDestroyed);
        // Asking for the pool of no prefab throws, while returning null above is merely logged.
        Assert.Equal("prefab", Assert.Throws<ArgumentNullException>(() => GameObjectPool.GetPool(null!)).ParamName);
    }

    SceneObject Make() => GameObjectPool.Instantiate(crate, Vector3.Zero, Quaternion.Identity);

    void Note(LogEntry entry) => log.Add(entry.Message);
}
