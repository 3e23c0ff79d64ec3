/*
 * Opens, by reflection, the UI flows whose type names start with "Open", so that tests can go
 * through them without a list of their own. The constructor equips items first, because Choose
 * later looks for one in the head slot. Callers take types from All and hand them to Open, which
 * builds the flow with arguments chosen by name and starts it in the world; LeaveAll then tries to
 * get back to the bare hub.
 */
using System.Reflection;
using Game.Domain;
using Game.Domain.Boosts;
using Game.Domain.Equipment;
using Game.Domain.Items;
using Game.Domain.Skills;
using Game.UI;
using Game.UI.Flows.Battle;
using Game.UI.Flows.Heroes;
using Game.UI.Flows.Hub;
using Game.UI.Widgets.Boosts;
using Velmora;
using Velmora.Boosts;

namespace Game.Tests;

/// Every screen that a button of the hub opens, found by the flows that open them. The game needs items.
public sealed class HubScreens
{
    const string Slot = "Slot_Head";

    // They need a battle, a new hero or a new day.
    static readonly Type[] OtherPlaces =
        [typeof(OpenGameOverAndWaitFlow), typeof(OpenPauseMenuFlow), typeof(OpenHeroFirstPreviewFlow), typeof(OpenFreeMultTimeRewardsFlow)];

    readonly WholeGame game;

    public HubScreens(WholeGame game)
    {
        this.game = game;
        game.Execute(new FastEquipItemSetCommand(Slot));
    }

    /// <summary>
    /// A flow added to that assembly turns up here by its name alone. One that the hub can't open
    /// has to be put in OtherPlaces.
    /// </summary>
    public static IEnumerable<Type> All => typeof(UiConstants).Assembly.GetTypes()
        .Where(static type => type.IsAssignableTo(typeof(IFlow)) && type.Name.StartsWith("Open")).Except(OtherPlaces);

    /// <summary>
    /// The system navigator keeps one route of its own, so a second one counts as something still
    /// open.
    /// </summary>
    public static bool IsHubFree => App.Current.IsRootNavigatorOnMainScreen() && App.Current.GetNavigator(AppNavigatorType.System).RouteCount == 1;

    public void Open(Type screen)
    {
        // A struct that declares no constructor has none to list: MaxBy then gives null, and
        // Activator makes the default value.
        var constructor = screen.GetConstructors().MaxBy(static constructor => constructor.GetParameters().Length);
        var flow = constructor == null ? Activator.CreateInstance(screen) : constructor.Invoke([.. constructor.GetParameters().Select(Choose)]);
        // The type is known only at run time, so the generic Initiate is closed over it first.
        // What the flow throws arrives wrapped in a TargetInvocationException.
        GetType().GetMethod(nameof(Initiate), BindingFlags.Instance | BindingFlags.NonPublic)!.MakeGenericMethod(screen).Invoke(this, [flow]);
    }

    /// Closes whatever is open with the back key.
    public void LeaveAll()
    {
        // Gives up silently after three tries, 1.5 seconds of game time in all. IsHubFree tells
        // whether it worked.
        for (var tries = 0; tries < 3; tries++)
        {
            if (!IsHubFree)
                game.Back();
            game.Run(0.5f);
        }
    }

    void Initiate<TFlow>(TFlow flow) where TFlow : struct, IFlow => game.World.InitiateFlow(flow);

    // Something that the prepared game has, by the name of the argument.
    object? Choose(ParameterInfo parameter)
    {
        // Names match exactly, case included. A renamed parameter falls to the last arm and gets
        // null or a zeroed value, not an error here.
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
            "ItemGuid" => game.Get<ReceivedItemsModel>().Values.First(static item => item.EquippedSlotKey == Slot).Guid,
            "SlotKey" => Slot,
            "OfferKey" => CoreConstants.AdOffers.TIME_REWARD,
            _ => parameter.HasDefaultValue || !parameter.ParameterType.IsValueType ? null : Activator.CreateInstance(parameter.ParameterType),
        };
    }
}
