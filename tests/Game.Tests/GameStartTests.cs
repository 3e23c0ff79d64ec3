/*
 * Checks what a start must establish: the first heroes, a full set of skills, a calm hub, watched
 * milestones, and a complete wiring of handlers, systems and injected fields. The first group
 * plays a game and often restarts it to see what is kept or repaired. The second searches the
 * game's assemblies by reflection, because a missing handler or installer would otherwise show
 * only when somebody needs it. Each test gets its own game, which Dispose ends.
 */
using System.Reflection;
using Game.Domain.Data;
using Game.Domain.Heroes;
using Game.Domain.Skills;
using Game.ECS.Systems.Input;
using Game.ECS.Systems.Summons;
using Velmora;
using Velmora.Ecs;
using Velmora.UserStats;

namespace Game.Tests;

public sealed class GameStartTests : IDisposable
{
    /// <summary>
    /// Not readonly, because one test replaces the game. Dispose then ends the one that is current.
    /// </summary>
    WholeGame game = new();

    /// <summary>
    /// Gathered anew at each access and from the current game, so a test that replaces the game
    /// must read it afterwards.
    /// </summary>
    Type[] Types => [.. game.Boot.GameAssemblies.Append(typeof(App).Assembly).SelectMany(static assembly => assembly.GetTypes())];

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_fresh_install_owns_its_first_heroes_and_a_second_start_finds_new_ones_too()
    {
        Assert.Equal(["HeroAssaultJohn", "Hero_Girl_17", "Hero_Lolly_Quin"], game.Heroes.UnlockedValues.Select(hero => hero.Key).Order());
        game.Execute(new UnlockHeroCommand("Hero_Marta"));

        game.Restart();

        // The three heroes of a fresh install and the one unlocked before the restart.
        Assert.Equal(4, game.Heroes.UnlockedValues.Length);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_start_leaves_heroes_and_enemies_with_each_of_their_skills_once()
    {
        var keys = Keys();
        var john = game.Heroes.GetByKey("HeroAssaultJohn")!;
        var ofJohn = game.Get<SkillsModel>().FindByHeroKey(john.Key);
        var ofEnemy = game.Get<SkillsModel>().Values.First(static skill => skill.UnitKey != null);
        // Three kinds of damage are done: a hero's skill is doubled, another is destroyed, and an
        // enemy's skill is doubled. The restart has to undo them all.
        game.Execute(new CreateHeroSkillCommand(john.Guid, ofJohn.First().Key));
        game.Execute(new DestroySkillCommand(ofJohn.Last().Guid));
        game.Execute(new CreateUnitSkillCommand(ofEnemy.UnitKey!, ofEnemy.Key));
        Assert.NotEqual(keys, Keys());

        game.Restart();

        Assert.Equal(keys, Keys());
        Assert.Empty(game.Errors);

        // Sorted, so the order in the model doesn't matter, and with repetitions, so a doubled
        // skill shows as well as a missing one.
        string[] Keys() => [.. game.Get<SkillsModel>().Values.Select(static skill => skill.Key).Order()];
    }

    [Fact]
    public void An_idle_hub_changes_nothing_and_allocates_nothing()
    {
        game.EnterHub();
        var root = Velmora.App.Current.UserDataService.Root;
        // These frames let the hub settle before the version is noted; changes during them are
        // allowed.
        game.RunFrames(300);
        var version = root.TransactionVersion;

        Assert.True(game.CalmsDown(frames: 300));
        Assert.Equal(version, root.TransactionVersion);
    }

    [Fact]
    public void Milestones_are_watched_from_the_first_start_on()
    {
        var milestones = game.Get<GameData>().AdAchievements.Lookup;
        Assert.DoesNotContain(milestones, static milestone => milestone.WasSent.Value);
        // A day of playtime, 1440 minutes, has to send at least one milestone within the next
        // frame.
        game.Execute(new CheatSetPlaytimeMinutesCommand(24 * 60));
        game.RunFrames(1);
        Assert.Contains(milestones, static milestone => milestone.WasSent.Value);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Every_command_and_every_flow_has_exactly_one_handler(bool hasServices)
    {
        if (!hasServices)
        {
            // The first game is ended before another one starts without any SDK services. The
            // handlers have to be complete in both cases.
            game.Dispose();
            game = new WholeGame(sdks: static _ => null);
        }
        var types = Types;
        // Maps each command or flow to the classes that serve it. A class that implements several
        // of these interfaces stands under each message it serves.
        var handlers = (
            from type in types
            where type is { IsClass: true, IsAbstract: false }
            from served in Implemented(type, typeof(ICommandHandler<>), typeof(ICommandHandler<,>), typeof(IFlowRunner<>), typeof(IFlowRunner<,>))
            select (Served: served.GetGenericArguments()[0], Handler: type)).ToLookup(pair => pair.Served, pair => pair.Handler);
        var messages = types.Where(type => type.IsValueType && Implemented(type, typeof(ICommand), typeof(ICommand<>), typeof(IFlow), typeof(IFlow<>)).Any());

        Assert.NotEmpty(messages);
        // A message without a handler has an empty group, so Single fails for none as well as for
        // several. The one that is found must also be the exact type that the running game uses.
        Assert.All(messages, message => Assert.IsType(Assert.Single(handlers[message]), App.Current.FindHandler(message)));

        // Generic interfaces are compared by their definition, so a command with any type of
        // result matches ICommand<>.
        static IEnumerable<Type> Implemented(Type type, params Type[] kinds) =>
            type.GetInterfaces().Where(face => kinds.Contains(face.IsGenericType ? face.GetGenericTypeDefinition() : face));
    }

    // One that stands in none never runs, and nothing else would say so.
    [Fact]
    public void Every_system_stands_in_an_installer()
    {
        // No scene has what these are for.
        Type[] waiting = [typeof(MouseInputSystem), typeof(SummonOpenFromInputSystem), typeof(SummonPreviewSystem)];
        var types = game.Boot.GameAssemblies.SelectMany(static assembly => assembly.GetTypes()).Where(static type => !type.IsAbstract).ToList();
        var systems = types.FindAll(static type => type.IsSubclassOf(typeof(SystemBase))).ConvertAll(game.World.GetExistingSystem);

        // Whoever is put into a group gets its world.
        systems.ForEach(static system => system.World = null!);
        // Install is not public and is therefore called by reflection, each time with a fresh
        // group. A system whose world is still null afterwards was put into no group by any
        // installer.
        foreach (var installer in types.FindAll(static type => type.IsSubclassOf(typeof(MonoInstallerBase))))
            installer.GetMethod("Install", BindingFlags.Instance | BindingFlags.NonPublic)!.Invoke(Activator.CreateInstance(installer), [game.World.CreateGroup()]);

        var idle = systems.FindAll(static system => system.World == null).ConvertAll(static system => system.GetType());
        Faults.AssertNone(idle.Except(waiting).Select(static type => $"{type.Name} stands in no installer, so it never runs"));
        // The reverse check keeps the list of exceptions exact: a system that has found its
        // installer must be removed from it.
        Faults.AssertNone(waiting.Except(idle).Select(static type => $"{type.Name} waits no longer: an installer has it"));
    }

    // Injection fills only those fields of a base class that its heirs can see.
    [Fact]
    public void No_base_class_waits_for_services_in_private_fields()
    {
        // DeclaredOnly looks at each class for itself, so a private field is found at the base
        // class that declares it.
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        // Generic bases are reduced to their definition, so that Distinct leaves one entry however
        // many type arguments are in use.
        var bases = Types.Select(static type => type.BaseType).OfType<Type>().Select(static type => type.IsGenericType ? type.GetGenericTypeDefinition() : type);
        Assert.DoesNotContain(bases.Distinct().SelectMany(static type => type.GetFields(Own)), static field => field.IsPrivate && field.IsDefined(typeof(InjectAttribute)));
    }
}
