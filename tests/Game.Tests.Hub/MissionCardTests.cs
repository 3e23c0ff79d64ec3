/*
 * Checks what the mission card in the hub tells the player and that a place shown in a list can be
 * clicked to go there. Each test gets a game of its own and waits for "start" or for the running
 * flow to end before it looks or taps. ShowCard jumps to the mission a test needs.
 */
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Game.Domain;
using Game.Domain.Definitions;
using Game.Domain.Locations;
using Game.Domain.Tutorials;
using Game.UI.Widgets.Locations;
using Velmora;
using Velmora.GameProperties;
using Velmora.Localization;
using Velmora.Numerics;

namespace Game.Tests.Hub;

public sealed class MissionCardTests : IDisposable
{
    readonly WholeGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_card_compares_the_squad_with_the_enemies()
    {
        game.EnterHub();
        game.RunUntil(() => game.Sees("start"));

        // The ratios lie close to both sides of two limits: 0.74 and 0.76 around the first, 1.14
        // and 1.16 around the second.
        foreach (var (ratio, word) in new[] { (0.74, "Hard"), (0.76, "Even"), (1.14, "Even"), (1.16, "Easy") })
        {
            game.FitToTeam(game.Location.Key, ratio);
            game.Run(0.5f);

            Assert.True(game.Sees(word), $"{ratio} should be called {word}");
        }
    }

    [Fact]
    public void The_card_names_the_next_mission_its_enemies_and_its_pay()
    {
        ShowCard(6);

        Assert.All(["Mission 1-6", "Trooper", "Shield Bearer", "161"], text => Assert.True(game.Sees(text), text));
        Assert.False(game.Sees("Marksman"));
    }

    [Fact]
    public void Nobody_has_to_scroll_to_the_last_of_five_rewards()
    {
        ShowCard(7);

        // Three pieces of equipment come before them.
        var rewards = game.Get<LocationsModel>().Get("Mission_1_7").CurrencyRewards;
        // Amounts are rounded down before the comparison, so a reward of 161.8 is looked for as
        // 161.
        Assert.All(rewards.Select(reward => BigString.ToString(BigDouble.Floor(reward.Value))), amount => Assert.True(game.Sees(amount), amount));
    }

    [Fact]
    public void A_click_on_a_place_in_a_list_leads_there()
    {
        game.EnterHub();
        game.RunUntil(static () => App.ExecutingFlow == null);
        var list = new Route(new RouteSettings("places", ModalType.Fullscreen), static (_, _, _) => new Container(new LocationItemWidget("Mission_1_2")));
        App.Current.FlowContext.RootNavigator.Push(list);

        game.Tap(LocalizationService.Localize("LOCATION_Mission_1_2"));

        game.RunUntil(() => game.Scene == SceneType.Location);
        Assert.Equal("Mission_1_2", game.Location.Key);
    }

    void ShowCard(int missionNumber)
    {
        // The number has to be set before the jump, because the jump command is given none.
        game.Execute(new SetIntGamePropertyCommand(GameProperties.Ints.JumpMissionNumber, missionNumber));
        game.Execute(new JumpToMissionCheatCommand());
        game.Execute(new SkipTutorialCommand());
        game.RunUntil(() => game.Sees("start"));
    }
}
