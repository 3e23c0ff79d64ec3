/*
 * Tests providers, components that put a value into the ECS world for the entity of their scene
 * object. Objects get into the tree by prefab or by code, and the tests then read the world's
 * stores through the provider's Entity. Activation fills the entity, deactivation keeps it and
 * destroying the object ends it.
 */
using Engine.Ecs;
using Engine.Scenes;
using Engine.Tests.Assets;

namespace Engine.Tests.Scenes;

public sealed class ProviderTests : IDisposable
{
    readonly SceneTree tree = new();
    /// <summary>
    /// No provider here is handed a world, so the tests look into the default one and dispose it
    /// afterwards.
    /// </summary>
    readonly World world = World.Default;

    public void Dispose() => world.Dispose();

    [Fact]
    public void All_providers_of_an_object_fill_one_entity()
    {
        using var content = new TemporaryContent();
        // The attributes range, root and text go to fields of the provided structs, while bonus is
        // a property of the provider itself. Range ends as 7 + 2 = 9.
        var spot = content.With("prefabs/Spot.prefab.xml", """
            <Prefab>
              <SpotProvider range="7" root="Foot" bonus="2"/>
              <NoteProvider text="high"/>
              <Object name="Foot"/>
            </Prefab>
            """).Open().Load<Prefab>("prefabs/Spot.prefab").Instantiate(tree.Root);

        var entity = spot.Get<EntityProvider>()!.Entity;

        Assert.Equal(new Spot { Range = 9, Root = spot.Find("Foot")!.Transform }, world.Store<Spot>().Get(entity));
        Assert.Equal("high", world.Store<Note>().Get(spot.Get<NoteProvider>()!.Entity).Text);
        Assert.Equal(entity, spot.Get<NoteProvider>()!.Entity);
    }

    [Fact]
    public void An_entity_outlives_deactivation_and_gets_its_authored_component_at_every_activation()
    {
        var spot = new SceneObject("Spot");
        var provider = spot.Add<SpotProvider>();
        // Outside a tree the provider has no entity yet.
        Assert.Equal(default, provider.Entity);
        spot.SetParent(tree.Root);
        var entity = provider.Entity;
        // Writes to the stored component itself, so that the next activation has something to
        // overwrite.
        world.Store<Spot>().Get(entity).Range = 100;

        spot.Active = false;
        Assert.True(world.IsLive(entity));
        spot.Active = true;
        Assert.Equal(entity, provider.Entity);
        // The authored range is 0, and activation has put it back over the 100.
        Assert.Equal(0, world.Store<Spot>().Get(entity).Range);

        spot.Destroy();
        Assert.False(world.IsLive(entity));
    }

    [Fact]
    public void An_object_whose_entity_was_ended_gets_a_new_one()
    {
        var spot = new SceneObject("Spot", tree.Root);
        var provider = spot.Add<SpotProvider>();
        var ended = provider.Entity;

        // Ends the entity without telling the provider, which must notice at the next activation.
        world.Dispose(ended);
        spot.Active = false;
        spot.Active = true;

        Assert.NotEqual(ended, provider.Entity);
        Assert.True(world.Store<Spot>().Has(provider.Entity));
    }

    public struct Spot
    {
        public float Range;
        public Transform? Root;
    }

    public struct Note
    {
        public string Text;
    }

    sealed class SpotProvider : Provider<Spot>
    {
        public float Bonus { get; set; }

        /// <summary>
        /// Needs Bonus, so it has to run after the document's attributes are set and before the
        /// value is read from the store.
        /// </summary>
        protected override void OnInitialised() => Value.Range += Bonus;
    }

    sealed class NoteProvider : Provider<Note>;
}
