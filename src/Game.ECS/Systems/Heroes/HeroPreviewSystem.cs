using Engine.Cameras;
using Engine.Figures;
using Engine.Hosting;
using Engine.Tasks;
using Game.Domain.Heroes;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.Heroes;

/// <summary>Puts heroes on the small stages that menus show, and takes them down again. The skin systems dress and pose them there.</summary>
public sealed class HeroPreviewSystem : SystemBase
{
    public const float HERO_SCALE_MULTIPLIER = 0.9f;

    // Priorities of a stage's close camera. The priority of the wide one lies between them.
    const int Shown = 200;
    const int Waiting = 10;

    [Inject] readonly HeroesModel heroesModel;
    [Inject] readonly PrefabCache prefabCache;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<HeroPreviewComponent> previews;
    [Inject] readonly ComponentStore<HeroPreviewCameraComponent> stages;
    [Inject] readonly ComponentStore<HeroSkinRootsComponent> skinRoots;
    [Inject] readonly ComponentStore<SkinComponent<BodyKey>> bodies;
    [Inject] readonly ComponentStore<GameObjectComponent> objects;
    [Inject] readonly ComponentStore<TransformComponent> transforms;
    [Inject] readonly ComponentStore<InputPreviewComponent> inputs;

    // The pictures and meshes of a skin stay for as long as the game runs, so each skin is put on only once to make its figure.
    readonly Dictionary<string, Task> prepared = [];

    // Not a filter: a preview may be taken down before the world has seen it.
    readonly List<Entity> shown = [];

    Filter stageOwners;
    Filter selectedHeroes;

    public enum PreviewRootType
    {
        MissionCompletedView,
        MissionFailedView,
        HeroStatsView,
        HeroFirstPreview,
    }

    public bool IsPreviewing => shown.Count > 0;

    public override void OnAwake()
    {
        stageOwners = World.Filter.With<HeroPreviewCameraComponent>().Build();
        selectedHeroes = World.Filter.With<HeroComponent>().With<HeroSelectedMarker>().Build();
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var preview in shown)
            if (previews.Get(preview).previewRoot is { headroom: > 0 } stage && bodies.Get(preview).skinObject?.Get<Figure>() is { } body)
                KeepBelow(stage.headroom, transforms.Get(preview).transform, body);
    }

    public override void Dispose()
    {
        while (shown.Count > 0)
            TakeDown(shown[^1]);
    }

    /// <summary>The stage for a purpose, or nothing while the scene with the stages is not loaded.</summary>
    public HeroPreviewRoot? GetPreviewRoot(PreviewRootType previewRootType)
    {
        ref var roots = ref stages.Get(stageOwners.IsEmpty ? Entity.Invalid : stageOwners.First());
        return previewRootType switch
        {
            PreviewRootType.MissionCompletedView => roots.missionCompletedRoot,
            PreviewRootType.MissionFailedView => roots.missionFailedRoot,
            PreviewRootType.HeroStatsView => roots.heroStatsRoot,
            PreviewRootType.HeroFirstPreview => roots.heroFirstPreviewRoot,
            _ => null,
        };
    }

    /// <summary>The hero whom the player controls in the running battle, fallen or not.</summary>
    public string? GetSelectedHeroGuid() => selectedHeroes.IsEmpty ? null : heroes.Get(selectedHeroes.First()).Guid;

    /// <summary>Makes the figure of a hero who may be shown soon, so that they appear at once.</summary>
    public Task PrepareAhead(string heroGuid) =>
        heroesModel.TryGetByGuid(heroGuid, out var model) ? Task.WhenAll(Prepare(model.BodySkin), Prepare(model.WeaponSkin)) : Task.CompletedTask;

    /// <summary>Whether the player has won a hero and not yet welcomed them.</summary>
    public static bool IsNew(HeroModel hero) => hero is { IsUnlocked: true, IsDefault: false, PreviewCompleted: false };

    /// <summary>Makes the figures of all new heroes, so that the stage isn't empty when the player welcomes them.</summary>
    public void PrepareNew()
    {
        foreach (var hero in heroesModel.Values)
            if (IsNew(hero))
                PrepareAhead(hero.Guid).Forget();
    }

    public void InitializePreview(string heroGuid, PreviewRootType previewRootType, float heroScaleMultiplier = HERO_SCALE_MULTIPLIER)
    {
        if (GetPreviewRoot(previewRootType) is not { } stage)
        {
            Log.Error(stageOwners.IsEmpty ? "Hero preview camera not found!" : $"Hero preview root {previewRootType} doesn't exist");
            return;
        }

        SetPreviewBackground(previewRootType == PreviewRootType.MissionCompletedView ? BackgroundTypes.Purple : BackgroundTypes.Blue, stage);
        stage.Object.Active = true;
        stage.camera.Enabled = true;

        var model = heroesModel.GetByGuid(heroGuid);
        var hero = prefabCache.Get(model.Prefab).Instantiate(stage.root.Position, stage.root.Rotation, stage.root.Object);
        hero.Transform.LocalScale = new Vector3(heroScaleMultiplier);
        // Its cameras are those of a fighting hero, and would pull the battle's view to the stage.
        foreach (var camera in hero.AllInChildren<VirtualCamera>())
            camera.Enabled = false;

        var config = hero.Get<HeroConfig>()!;
        var preview = hero.Get<EntityProvider>()!.Entity;
        previews.Set(preview, new()
        {
            model = model,
            previewRoot = stage,
            isBeaten = previewRootType == PreviewRootType.MissionFailedView,
            reaction = previewRootType == PreviewRootType.MissionCompletedView ? HeroReaction.Triumph : HeroReaction.None,
        });
        skinRoots.Set(preview, new() { bodyRoot = config.bodySkinRoot, weaponRoot = config.weaponSkinRoot });
        objects.Set(preview, new() { gameObject = hero });
        transforms.Set(preview, new() { transform = hero.Transform });
        shown.Add(preview);
    }

    public void CleanupPreview(string heroGuid)
    {
        foreach (var preview in PreviewsOf(heroGuid))
            TakeDown(preview);
    }

    public void ChangeBackground(string heroGuid, BackgroundTypes typeToChange)
    {
        foreach (var preview in PreviewsOf(heroGuid))
            SetPreviewBackground(typeToChange, previews.Get(preview).previewRoot);
    }

    /// <summary>Lets a hero on a stage react, as soon as their skins are on.</summary>
    public void React(string heroGuid, HeroReaction reaction)
    {
        foreach (var preview in PreviewsOf(heroGuid))
            previews.Get(preview).reaction = reaction;
    }

    /// <summary>While the player may turn the hero, the camera comes closer. Afterwards the hero faces it again.</summary>
    public void ToggleInputRotation(string heroGuid, bool flag)
    {
        foreach (var preview in PreviewsOf(heroGuid))
        {
            previews.Get(preview).previewRoot.detailedVirtualCamera.Priority = flag ? Shown : Waiting;
            inputs.Toggle(preview, flag);
            if (!flag)
                transforms.Get(preview).transform.LocalRotation = Quaternion.Identity;
        }
    }

    List<Entity> PreviewsOf(string heroGuid) => shown.FindAll(preview => previews.Get(preview).model.Guid == heroGuid);

    Task Prepare(string? skin)
    {
        if (string.IsNullOrEmpty(skin))
            return Task.CompletedTask;
        if (prepared.TryGetValue(skin, out var making))
            return making;
        var worn = prefabCache.Get(skin).Instantiate();
        var figure = worn.Get<Figure>()?.Model;
        worn.Destroy();
        return prepared[skin] = figure?.PrepareForClose() ?? Task.CompletedTask;
    }

    // Whoever is too tall, with hat and all, is shown smaller.
    static void KeepBelow(float headroom, Transform hero, Figure body)
    {
        if (body.TryGetMeshes(out var mesh, out _) && mesh.Max.Y * body.Place.M22 is var height && height > headroom)
            hero.LocalScale *= headroom / height;
    }

    static void SetPreviewBackground(BackgroundTypes type, HeroPreviewRoot stage) =>
        (stage.bg.Recipe, stage.pedestal.Tint) = (stage.BackgroundDict[type], stage.Colors[type]);

    void TakeDown(Entity preview)
    {
        shown.Remove(preview);
        if (!World.IsLive(preview))
            return; // it went with its scene
        var stage = previews.Get(preview).previewRoot;
        objects.Get(preview).gameObject.Destroy();
        if (shown.Exists(other => World.IsLive(other) && previews.Get(other).previewRoot == stage))
            return; // another hero has taken the stage by now
        stage.detailedVirtualCamera.Priority = Waiting;
        stage.camera.Enabled = false;
        stage.Object.Active = false;
    }
}
