/*
 * Covers how a list of modules is installed: what others need comes first, the rest follows
 * priorities, and submodules precede the module that brought them. A list that does not fit
 * together ends the start with an exception that names the reason. The nested records, models and
 * modules are the material for such lists, and each test builds its own from them. Tests of the
 * installer alone call Install on a fresh application, while the handler test starts it and
 * executes a command.
 */
using Engine.Reactive;
using Velmora.Install;
using static Velmora.Install.ScriptableModuleFactory;

namespace Velmora.Foundation.Tests.Install;

public sealed class ModuleInstallerTests : IDisposable
{
    readonly TestApplication app = new();

    /// <summary>
    /// Each row pairs the end of an expected message with the modules that provoke it. The mark
    /// '*.' is replaced in the test by the full name of this class and a plus sign, which is how
    /// nested types are named at run time.
    /// </summary>
    public static TheoryData<string, IScriptableModule[]> WrongLists => new()
    {
        { "No provider found for '*.Magazine' in module 'Rifle'", [Service<Rifle, Rifle>()] },
        { "Type '*.Egg' not registered. Possible due to module circular dependency", [Service<Egg, Egg>(), Service<Hen, Hen>()] },
        { "Type '*.Magazine' cannot be provided by 'Magazine' because it already provided by 'Magazine'", [Service<Magazine, Magazine>(), Service(new Magazine())] },
        { "Module 'Forgetful' declared as '*.Magazine' provider but not register '*.Magazine' instance during Install phase", [new Forgetful()] },
    };

    public void Dispose() => app.Dispose();

    [Fact]
    public void Whoever_is_needed_is_installed_first()
    {
        // The list runs from the dependent to the dependency, so installing in list order would
        // fail. The container must show the reverse.
        app.Install(Service<Soldier, Soldier>(), Service<Rifle, Rifle>(), Service<Magazine, Magazine>());
        Assert.Same(app.Get<Magazine>(), app.Get<Soldier>().Rifle.Magazine);
        Assert.Equal([typeof(Magazine), typeof(Rifle), typeof(Soldier)], App.Current.Container.OfType<object>().Select(service => service.GetType()));
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void Modules_that_nobody_needs_follow_their_priorities_and_stand_behind_what_they_bring()
    {
        var order = new List<string>();
        // Priority puts early before and late after the steps that have none. whole waits for its
        // submodules and half for its own, which gives quarter, half, other half, whole. elsewhere
        // supports just IosProd, so it is left out together with the submodule it brings.
        app.Install(
            new Step("late", order) { Priority = ScriptableModulePriority.Late },
            new Step("whole", order, new Step("half", order, new Step("quarter", order)), new Step("other half", order)),
            new Step("elsewhere", order, new Step("with it", order)) { Platform = GamePlatform.IosProd },
            new Step("early", order) { Priority = ScriptableModulePriority.Early });
        Assert.Equal(["early", "quarter", "half", "other half", "whole", "late"], order);
    }

    /// <summary>
    /// With discovery enumeration off, the rows, which hold live module objects, are built when the
    /// test runs and not listed beforehand.
    /// </summary>
    [Theory]
    [MemberData(nameof(WrongLists), DisableDiscoveryEnumeration = true)]
    public void Modules_that_do_not_fit_together_end_the_start_with_the_reason(string reason, IScriptableModule[] modules)
    {
        // ThrowsAny accepts derived exception types, and only the end of the message is compared,
        // so text in front of the reason is allowed.
        var error = Assert.ThrowsAny<Exception>(() => app.Install(modules));
        Assert.EndsWith(reason.Replace("*.", typeof(ModuleInstallerTests).FullName + "+"), error.Message);
    }

    [Fact]
    public void Services_that_need_each_other_get_their_fields_when_all_is_installed()
    {
        // Neither model could be built first if each needed the other in its constructor.
        // lazyInject leaves the [Inject] fields to be filled once both exist; the constructors
        // take the lifetime registered here.
        app.Install(Service(Lifetime.Eternal), Model<Left>(lazyInject: true), Model<Right>(lazyInject: true));
        Assert.Same(app.Get<Left>(), app.Get<Left>().Right.Left);
    }

    [Fact]
    public void A_factory_takes_some_arguments_from_its_caller_and_the_rest_from_the_services()
    {
        // WithArgs names what the caller passes, and the services supply the rest. So this factory
        // takes its Rifle from the container, while the one with three arguments takes it from the
        // caller.
        var crates = Factory<Crate>().WithArgs<string, int>();
        app.Install(crates, Factory<Crate>().WithArgs<string, int, Rifle>(), Factory<Rifle>().WithArgs<Magazine>(), Service<Rifle, Rifle>(), Service<Magazine, Magazine>());

        var crate = app.Get<Func<string, int, Crate>>()("north", 3);
        // Crate and Rifle are records, so Equal compares their contents. NotSame then shows that
        // each call builds a new crate.
        Assert.Equal(new Crate("north", 3, app.Get<Rifle>()), crate);
        Assert.NotSame(crate, app.Get<Func<string, int, Crate>>()("north", 3));
        var spare = app.Get<Func<Magazine, Rifle>>()(new Magazine());
        Assert.Same(spare, app.Get<Func<string, int, Rifle, Crate>>()("south", 1, spare).Rifle);
        Assert.Equal("Factory<Crate :: System.String, System.Int32>", crates.Name);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_handler_may_depend_on_a_service_that_not_every_game_has(bool hasShop)
    {
        app.Start(hasShop ? [Service<Shop, Shop>()] : []);
        // Only the command is recorded, so a start that fails without a Shop would fail the test
        // instead of passing as the expected error.
        var error = Record.Exception(() => app.Execute(new BuyCommand()));
        Assert.Equal(hasShop, error == null);
    }

    sealed class Magazine;

    sealed record Rifle(Magazine Magazine);

    sealed record Soldier(Rifle Rifle);

    sealed record Crate(string Place, int Count, Rifle Rifle);

    /// <summary>
    /// Hen and Egg need each other in their constructors, so no order of installing them can work.
    /// </summary>
    sealed record Hen(Egg Egg);

    sealed record Egg(Hen Hen);

    sealed class Left(Lifetime lifetime) : Model(lifetime)
    {
        [Inject] public readonly Right Right = null!;
    }

    sealed class Right(Lifetime lifetime) : Model(lifetime)
    {
        [Inject] public readonly Left Left = null!;
    }

    /// <summary>
    /// Promises a Magazine in Setup, but completes Install without registering one.
    /// </summary>
    sealed class Forgetful : ScriptableModule
    {
        public override void Setup(ModuleSetup module) => module.Provides<Magazine>();

        public override Task Install(Resolver resolver) => Task.CompletedTask;
    }

    /// <summary>
    /// Adds its name to the shared list at the moment it is installed, so the list shows the order
    /// of installation. It supports exactly one platform, the editor unless the test sets another.
    /// </summary>
    sealed class Step(string name, List<string> order, params IScriptableModule[] brought) : ISubModuleProvider, IScriptableModuleWithPriority
    {
        public string Name => name;

        public int Priority { get; init; }

        public string Platform { get; init; } = GamePlatform.Editor;

        public bool IsPlatformSupported(string platform) => platform == Platform;

        public IReadOnlyList<IScriptableModule> BuildSubModules() => brought;

        public void Setup(ModuleSetup module) { }

        public Task Install(Resolver resolver)
        {
            order.Add(name);
            return Task.CompletedTask;
        }
    }
}

sealed class Shop;

readonly record struct BuyCommand : ICommand;

/// <summary>
/// Without a Shop this handler is left out, so the start succeeds and the command is what fails.
/// </summary>
[SkipInstallWithoutDependency(typeof(Shop))]
sealed class BuyCommandHandler(Shop shop) : ICommandHandler<BuyCommand>
{
    public void Execute(CommandContext context, BuyCommand command) => Assert.NotNull(shop);
}
