/*
 * Compares, in each update, the skin keys in the model of a hero or preview with the keys worn,
 * and swaps only the part that differs. A new skin gets an entity of its own, which points back to
 * its wearer, and is listed in a shared list so that it can be destroyed when the wearer ends.
 * That list is swept before the dressing and emptied on disposal. After a change the body is set
 * up first and the weapon second, because the weapon is carried by the body's figure.
 */
using Engine.Figures;
using Engine.Hosting;
using Game.Domain.Heroes;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Weapons;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.Heroes;

/// <summary>Dresses heroes, in battle and on the stages of menus, in the body and the weapon that their models name.</summary>
public sealed class HeroSkinActivationSystem : SystemBase
{
    [Inject] readonly PrefabCache prefabCache;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroPreviewComponent> previews;
    [Inject] readonly ComponentStore<HeroSkinRootsComponent> roots;
    [Inject] readonly ComponentStore<HeroSocketsComponent> sockets;
    [Inject] readonly ComponentStore<SkinComponent<BodyKey>> bodies;
    [Inject] readonly ComponentStore<SkinComponent<WeaponKey>> weaponSkins;
    [Inject] readonly ComponentStore<OwnerHeroComponent> owners;
    [Inject] readonly ComponentStore<TransformComponent> transforms;
    [Inject] readonly ComponentStore<VisualRootComponent> visualRoots;
    [Inject] readonly ComponentStore<TimelinesPlayerComponent> timelines;
    [Inject] readonly ComponentStore<WeaponComponent> weapons;
    [Inject] readonly ComponentStore<SoundWeaponComponent> shotSounds;

    // A preview's object may go back to a pool. Its entity ends then, but its skins would stay on it.
    readonly List<(Entity Hero, SceneObject Skin)> mounted = [];
    Filter wearers;

    public override void OnAwake() => wearers = World.Filter.With<HeroSkinRootsComponent>().Build();

    public override void OnUpdate(float deltaTime)
    {
        DropForsakenSkins();
        foreach (var hero in wearers)
            if ((heroes.Get(hero).model ?? previews.Get(hero).model) is { } model)
                Dress(hero, model);
    }

    public override void Dispose()
    {
        foreach (var (_, skin) in mounted)
            skin.Destroy();
        mounted.Clear();
    }

    void DropForsakenSkins()
    {
        // Runs backwards, so that a removal shifts only entries already checked. A skin that was
        // swapped for another is destroyed at once, but its entry stays until this sweep.
        for (var i = mounted.Count - 1; i >= 0; i--)
            if (mounted[i] is var (hero, skin) && (skin.IsDestroyed || !World.IsLive(hero)))
            {
                skin.Destroy();
                mounted.RemoveAt(i);
            }
    }

    void Dress(Entity hero, HeroModel model)
    {
        var isNewBody = UpdateSkin(bodies, hero, roots.Get(hero).bodyRoot, model.BodySkin);
        var isNewWeapon = UpdateSkin(weaponSkins, hero, roots.Get(hero).weaponRoot, model.WeaponSkin);
        // Both parts are updated before this test, so one change never holds back the other. If
        // either has changed, both are set up again: a new body must take up the old weapon too.
        if (!isNewBody && !isNewWeapon)
            return;

        // Read only now, after the swap. Either may be null, when the model names no such skin.
        var (body, weapon) = (bodies.Get(hero).skinObject, weaponSkins.Get(hero).skinObject);
        if (body != null)
            InitBodyState(hero, body);
        if (weapon != null)
            InitWeaponState(hero, weapon, body?.Get<Figure>());
    }

    /// <summary>Returns whether the skin has changed.</summary>
    bool UpdateSkin<TKey>(ComponentStore<SkinComponent<TKey>> skins, Entity hero, Transform root, string? key) where TKey : struct
    {
        var worn = skins.Get(hero);
        // Null and an empty key both mean no skin, so going from one to the other changes nothing.
        if ((worn.skinKey ?? "") == (key ?? ""))
            return false;

        worn.skinObject?.Destroy();
        // The entry has to go even if no skin follows, or the destroyed object would still pass
        // for the worn one.
        skins.Remove(hero);
        if (string.IsNullOrEmpty(key))
            return true;

        var skin = prefabCache.Get(key).Instantiate(root.Object);
        // A prefab without an entity provider gets one here, because the components below need an
        // entity to sit on.
        var skinEntity = (skin.Get<EntityProvider>() ?? skin.Add<EntityProvider>()).Entity;
        mounted.Add((hero, skin));
        // The next update compares with this key. Without it the skin would be made anew in every
        // frame.
        skins.Set(hero, new SkinComponent<TKey> { skinKey = key, skinEntity = skinEntity, skinObject = skin });
        transforms.Set(skinEntity, new TransformComponent { transform = skin.Transform });
        owners.Set(skinEntity, new OwnerHeroComponent { entity = hero });
        if (previews.Has(hero))
            skin.SetLayerOfAll(GameLayers.Preview);
        return true;
    }

    void InitBodyState(Entity hero, SceneObject body)
    {
        // A body without a config, or a wearer without sockets, keeps its skin but gets no
        // bindings.
        if (!body.TryGet<HeroBodySkinConfig>(out var config) || !sockets.TryGet(hero, out var own))
            return;

        KeepAt(config.rightSocket, own.rightHandSocket);
        KeepAt(config.leftSocket, own.leftHandSocket);
        timelines.Get(hero).SetGenericBinding("Hero", body);

        // The hero and the body skin share one visual root, the hero's own origin socket and not a
        // point in the skin.
        var feet = new VisualRootComponent { root = own.originSocket };
        visualRoots.Set(hero, feet);
        visualRoots.Set(bodies.Get(hero).skinEntity, feet);
    }

    /// <summary>
    /// Makes the hero's own socket the companion of the skin's hand. A hand without a figure socket
    /// is only logged, so the other hand and the rest of the setup still get their turn.
    /// </summary>
    static void KeepAt(Transform hand, Transform companion)
    {
        if (hand.Object.TryGet<FigureSocket>(out var socket))
            socket.Companion = companion;
        else
            Log.Error($"'{hand.Object}' is a hand of a body skin, so it needs a {nameof(FigureSocket)}");
    }

    void InitWeaponState(Entity hero, SceneObject weapon, Figure? body)
    {
        if (!weapon.TryGet<WeaponSkinConfig>(out var config) || !weapon.TryGet<Figure>(out var figure))
            return;

        // Without a body nobody carries the weapon, but its muzzle and sounds are still set.
        body?.Carry(figure);
        timelines.Get(hero).SetGenericBinding("Muzzle", config.timelineMuzzle);
        shotSounds.Set(hero, new SoundWeaponComponent { shotEvent = config.shotEvent, shotRoot = config.projectileSpawnPoint });

        // The point hangs on the same hand as the weapon, so from now on it stays at the muzzle.
        if (weapons.TryGet(hero, out var held) && figure.TryGetSocket(config.projectileSpawnPoint.Object.Name, out var muzzle, out var turn))
            held.projectileSpawnPoint.Place(muzzle, turn);
    }
}
