using System.Numerics;
using Engine.Hosting;
using Engine.Scenes;

namespace Velmora.Pools;

/// <summary>Uses the objects of a prefab again instead of making and ending them each time.</summary>
public static class GameObjectPool
{
    // A null takes the place of a pool that has ended, because the pool would keep its whole scene in memory.
    static readonly Dictionary<int, Pool?> Pools = [];
    static SceneTree scenes = null!;

    /// <summary>Forgets every pool. From now on objects stand in this tree.</summary>
    public static void Initialize(SceneTree tree)
    {
        Pools.Clear();
        scenes = tree;
    }

    /// <summary>The pool of a prefab. It ends with the scene in which it was first asked for; then there is a new one.</summary>
    public static Pool GetPool(Prefab prefab)
    {
        ArgumentNullException.ThrowIfNull(prefab);
        if (!Pools.TryGetValue(prefab.Id, out var pool) || pool is null or { Object.IsDestroyed: true })
            Pools[prefab.Id] = pool = new SceneObject("Pool", Ground).Add(new Pool(prefab));
        return pool;
    }

    /// <summary>An active object of a prefab at a place and turn of the world. Without a parent it stands in the active scene.</summary>
    public static SceneObject Instantiate(Prefab prefab, Vector3 position, Quaternion rotation, SceneObject? parent = null)
    {
        var made = GetPool(prefab).Get(position, rotation, parent ?? Ground);
        (made.Get<PoolID>() ?? made.Add<PoolID>()).PrefabInstanceID = prefab.Id;
        return made;
    }

    /// <summary>Gives an object back to its pool. One that is there already stays there.</summary>
    public static void Destroy(SceneObject? returned, bool deactivate = true)
    {
        if (returned == null)
        {
            Log.Warning("[GameObjectPool] object is null");
            return;
        }
        if (!returned.TryGet<PoolID>(out var id))
        {
            Log.Error("[GameObjectPool] PoolID component not attached");
            returned.Destroy();
            return;
        }
        if (id.PrefabInstanceID == 0 || returned.IsDestroyed)
            return;
        if (Pools.TryGetValue(id.PrefabInstanceID, out var pool))
        {
            id.PrefabInstanceID = 0;
            pool?.Return(returned, deactivate);
            return;
        }
        Log.Error("[GameObjectPool] pool for object not exists");
        returned.Destroy();
    }

    static SceneObject Ground => scenes.ActiveScene ?? scenes.Root;

    /// <summary>The idle objects of one prefab. They hang on the pool's own object.</summary>
    public sealed class Pool(Prefab prefab) : Component
    {
        readonly Stack<SceneObject> idle = [];

        /// <summary>What its objects are made of.</summary>
        public Prefab Prefab => prefab;

        /// <summary>Makes objects ahead of their use, until so many wait. They wake when they are first taken.</summary>
        public void Fill(int count)
        {
            while (idle.Count < count)
            {
                var made = prefab.Instantiate();
                made.Active = false;
                made.Add<PoolID>();
                made.SetParent(Object, keepWorldPlace: false);
                idle.Push(made);
            }
        }

        /// <inheritdoc/>
        protected override void OnDestroy()
        {
            if (Pools.GetValueOrDefault(prefab.Id) == this)
                Pools[prefab.Id] = null;
        }

        internal SceneObject Get(Vector3 position, Quaternion rotation, SceneObject parent)
        {
            var found = PopLiving();
            if (found == null)
                found = prefab.Instantiate(position, rotation, parent);
            else
            {
                found.SetParent(parent, keepWorldPlace: false);
                found.Transform.Place(position, rotation);
            }
            found.Active = true;
            return found;
        }

        internal void Return(SceneObject returned, bool deactivate)
        {
            if (Object.IsDestroyed)
                return;
            if (deactivate)
            {
                returned.Active = false;
                EntityProvider.EndEntities(returned);
            }
            returned.SetParent(Object, keepWorldPlace: false);
            idle.Push(returned);
        }

        // Objects may have been destroyed while they waited here.
        SceneObject? PopLiving()
        {
            while (idle.TryPop(out var found))
                if (!found.IsDestroyed)
                    return found;
            return null;
        }
    }
}
