using System.Reflection;
using Game.Domain;
using Game.Domain.Boosts;
using Game.Domain.Equipment;
using Game.Domain.Items;
using Game.Domain.Skills;
using Game.UI;
using Game.UI.Flows.Battle;
using Game.UI.Flows.Heroes;
using Game.UI.Widgets.Boosts;
using Velmora;
using Velmora.Boosts;

namespace Game.Tests.Campaign;

/// Every screen that a button of the hub opens.
public sealed class ScreenTests : IDisposable
{
    const string Slot = "Slot_Head";

    // They need a battle or a new hero.
    static readonly Type[] OtherPlaces = [typeof(OpenGameOverAndWaitFlow), typeof(OpenPauseMenuFlow), typeof(OpenHeroFirstPreviewFlow)];

    readonly WholeGame game = new(preset: "late");

    static bool IsHubFree => App.Current.IsRootNavigatorOnMainScreen();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_screen_opens_and_lets_the_player_go_however_hasty_he_is()
    {
        game.Execute(new FastEquipItemSetCommand(Slot));
        var faults = new List<string>();
        foreach (var flow in typeof(UiConstants).Assembly.GetTypes().Where(static type => type.IsAssignableTo(typeof(IFlow)) && type.Name.StartsWith("Open")).Except(OtherPlaces))
            foreach (var frames in new[] { 60, 60, 12, 3 })
            {
                Open(flow);
                game.RunFrames(frames);
                if (frames > 12 && IsHubFree)
                    faults.Add($"{flow.Name} opened nothing");
                LeaveAll();
                if (!IsHubFree || !game.Sees("start"))
                    faults.Add($"{flow.Name} does not let the player go after {frames} frames");
                faults.AddRange(game.Errors.Select(error => $"{flow.Name}: {error}"));
                game.Errors.Clear();
            }
        Assert.Empty(faults);
    }

    void LeaveAll()
    {
        for (var tries = 0; tries < 3; tries++)
        {
            if (!IsHubFree)
                game.Back();
            game.Run(0.5f);
        }
    }

    void Open(Type flow)
    {
        var constructor = flow.GetConstructors().MaxBy(static constructor => constructor.GetParameters().Length);
        var value = constructor == null ? Activator.CreateInstance(flow) : constructor.Invoke([.. constructor.GetParameters().Select(Choose)]);
        GetType().GetMethod(nameof(Initiate), BindingFlags.Instance | BindingFlags.NonPublic)!.MakeGenericMethod(flow).Invoke(this, [value]);
    }

    void Initiate<TFlow>(TFlow flow) where TFlow : struct, IFlow => game.World.InitiateFlow(flow);

    // Something that the prepared game has, by the name of the argument.
    object? Choose(ParameterInfo parameter)
    {
        var john = game.Heroes.GetByKey(CoreConstants.Heroes.John)!;
        var skill = game.Get<SkillsModel>().FindByHeroKey(john.Key)[0];
        return parameter.Name switch
        {
            "HeroGuid" or "HeroOwnerGuid" => john.Guid,
            "BurstKey" => john.Key,
            "SkillGuid" => skill.Guid,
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
            _ => parameter.HasDefaultValue || !parameter.ParameterType.IsValueType ? null : Activator.CreateInstance(parameter.ParameterType),
        };
    }
}
