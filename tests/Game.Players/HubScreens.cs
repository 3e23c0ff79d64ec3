using System.Reflection;
using Engine.Canvas;
using Engine.Tasks;
using Engine.Widgets.Routes;
using Game.Domain;
using Game.Domain.Boosts;
using Game.Domain.Campaigns;
using Game.Domain.Equipment;
using Game.Domain.Items;
using Game.Domain.MainTabs;
using Game.Domain.Skills;
using Game.ECS.Systems.Heroes;
using Game.UI;
using Game.UI.Flows.Battle;
using Game.UI.Flows.Heroes;
using Game.UI.Flows.Hub;
using Game.UI.Widgets.Boosts;
using Velmora;
using Velmora.Boosts;
using Velmora.DropSystem;
using Velmora.Localization;

namespace Game.Players;

/// <summary>Every screen that a button of the hub opens, found by the flows that open them. The game needs items.</summary>
public sealed class HubScreens
{
    const string Slot = "Slot_Head";

    // They need a battle, a new hero or a new day.
    static readonly Type[] OtherPlaces =
        [typeof(OpenGameOverAndWaitFlow), typeof(OpenPauseMenuFlow), typeof(OpenHeroFirstPreviewFlow), typeof(OpenFreeMultTimeRewardsFlow), typeof(OpenUnitIntroFlow)];

    readonly WholeGame game;

    public HubScreens(WholeGame game)
    {
        this.game = game;
        game.Execute(new FastEquipItemSetCommand(Slot));
    }

    public static IEnumerable<Type> All => typeof(UiConstants).Assembly.GetTypes()
        .Where(static type => type.IsAssignableTo(typeof(IFlow)) && type.Name.StartsWith("Open")).Except(OtherPlaces);

    /// <summary>Whether nothing lies over the hub, and its bar of tabs is there.</summary>
    public static bool IsHubFree => App.Current.IsRootNavigatorOnMainScreen() && App.Current.GetNavigator(AppNavigatorType.System).RouteCount == 1
        && App.Current.Container.Get(typeof(MainTabsModel)) is MainTabsModel { SelectedSecondaryTab: null };

    /// <summary>What comes up by itself, or after a purchase.</summary>
    public Dictionary<string, Action> Surprises => new()
    {
        ["new tab"] = static () => Navigator.PushHubMenuTabUnlock(CoreConstants.MainTabs.LOCKED).Forget(),
        ["new chapter"] = () => Navigator.PushCampaignIntro(game.Get<CampaignsModel>().Current!.Key).Forget(),
        ["end of the story"] = static () => Navigator.PushCampaignEnding().Forget(),
        ["rewards"] = () => game.Execute(new QueueDropCommand(Drop.BigDouble(CoreConstants.DropTypes.CURRENCY, "Gems", 7), DropSourceType.InGame, "test", "test")),
        ["new hero"] = () =>
        {
            using (game.Get<IUserDataService>().Root.BeginTransactionScope("Forget a hero"))
                game.Heroes.UnlockedValues.First(static hero => !hero.IsDefault).Data.PreviewCompleted.Value = false;
            game.World.InitiateFlow(new OpenHeroFirstPreviewFlow());
        },
        ["purchase"] = () => game.World.InitiateFlow(new PurchaseIapStoreItemFlow("Gems_1")),
        ["summon"] = () =>
        {
            game.World.InitiateFlow(new SwitchTabFlow(CoreConstants.MainTabs.RADIO));
            game.RunUntil(static () => App.ExecutingFlow == null);
            game.World.InitiateFlow(new PurchaseAndOpenSummonFlow(CoreConstants.Summons.SUMMON_SINGLE, 10));
            game.Tap(LocalizationService.Localize("SUMMON_TAP_BOX"));
        },
    };

    /// <summary>What leads to a mode on the tab of missions: the button of the panel with its title.</summary>
    public static Element FindDoorTo(WholeGame game, string mode)
    {
        var title = game.Host.FindOnScreen(LocalizationService.Localize(mode))!.Value;
        return game.Shown().Where(element => element.Name == "go" && game.MiddleOf(element).Y < title.Y).MaxBy(element => game.MiddleOf(element).Y)!;
    }

    /// <summary>Whether somebody wears something that the screens can be about.</summary>
    public bool CanOpen => Worn != null;

    ReceivedItemModel? Worn => game.Get<ReceivedItemsModel>().Values.FirstOrDefault(static item => item.EquippedSlotKey == Slot);

    static NavigatorState Navigator => App.Current.FlowContext.RootNavigator;

    public void Open(Type screen)
    {
        var constructor = screen.GetConstructors().MaxBy(static constructor => constructor.GetParameters().Length);
        var flow = constructor == null ? Activator.CreateInstance(screen) : constructor.Invoke([.. constructor.GetParameters().Select(Choose)]);
        GetType().GetMethod(nameof(Initiate), BindingFlags.Instance | BindingFlags.NonPublic)!.MakeGenericMethod(screen).Invoke(this, [flow]);
    }

    /// <summary>Closes whatever is open with the back key, and goes back to the map.</summary>
    public void LeaveAll()
    {
        for (var tries = 0; tries < 5; tries++)
        {
            if (!IsHubFree)
                game.Back();
            else if (game.Sees("Map"))
                game.Tap("Map");
            game.Run(0.7f);
        }
    }

    /// <summary>Makes the figures of all heroes, as the game does while somebody looks at one of them.</summary>
    public void MakeFigures() => Task.WaitAll([.. game.Heroes.Values.Select(hero => game.Get<HeroPreviewSystem>().PrepareAhead(hero.Guid))]);

    void Initiate<TFlow>(TFlow flow) where TFlow : struct, IFlow => game.World.InitiateFlow(flow);

    // Something that the prepared game has, by the name of the argument.
    object? Choose(ParameterInfo parameter)
    {
        var john = game.Heroes.GetByKey(CoreConstants.Heroes.John)!;
        return parameter.Name switch
        {
            "HeroGuid" or "HeroOwnerGuid" => john.Guid,
            "BurstKey" => john.Key,
            "SkillGuid" => game.Get<SkillsModel>().FindByHeroKey(john.Key)[0].Guid,
            "SkillKey" => "HeliCommon1",
            "TeamKey" => CoreConstants.Teams.CAMPAIGN_TEAM,
            "SummonKey" => CoreConstants.Summons.SUMMON_SINGLE,
            "CurrencyKey" => CoreConstants.Currencies.BUCKS,
            "MessageKey" => CoreConstants.Tutorials.EQUIPMENT,
            "Header" => "STAT_HeroDamage",
            "TotalValue" => new BoostTotalValueInfo("HeroDamage", john.Damage, nameof(BoostOutputType.Value)),
            "BoostDetails" => john.Boosts.CreateDetails(HeroParameter.HeroDamage),
            "ItemGuid" => Worn!.Guid,
            "SlotKey" => Slot,
            "OfferKey" => CoreConstants.AdOffers.TIME_REWARD,
            _ => parameter.HasDefaultValue || !parameter.ParameterType.IsValueType ? null : Activator.CreateInstance(parameter.ParameterType),
        };
    }
}
