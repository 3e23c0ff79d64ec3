/*
 * Plays at random with a Monkey and checks after each round or battle that no possession was lost
 * and no error was logged. Romp mixes in restarts, power cuts, clock jumps and a hidden screen,
 * and takes a Census to see that elements, entities and objects stay within bounds. The newcomer
 * test alternates mischief with an OrdinaryPlayer who still has to get on. Both take a snapshot in
 * Possessions first and return to the hub before they compare. One seed feeds the Monkey as well
 * as the test's own Random.
 */
using Game.Domain.Campaigns;
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Game.Domain.Locations;
using Velmora;
using Velmora.Localization;

namespace Game.Tests.Robustness;

/// <summary>The monkey anywhere in the game, while hours pass, the game is closed and opened again, and the power fails.</summary>
public sealed class MonkeyMarathonTests(ITestOutputHelper output)
{
    const int Rounds = 12;
    const int Battles = 20;
    const int MostElements = 600;
    const int EntitiesOfTheMap = 2;

    /// <summary>
    /// Picked by the seed modulo four: seed 1 starts from "hub", seed 2 from "middle", and seed 4
    /// has no preset.
    /// </summary>
    static readonly string?[] Beginnings = [null, "hub", "middle", "late"];

    /// <summary>
    /// Without the variable there is one seed, 1. The numbers must be parted by single spaces,
    /// because int.Parse rejects the empty piece that a second space would leave.
    /// </summary>
    public static TheoryData<int> Seeds => [.. (Environment.GetEnvironmentVariable("MONKEY_SEEDS") ?? "1").Split(' ').Select(int.Parse)];

    [Theory]
    [InlineData(2)]
    public void Whatever_was_pressed_anywhere_nothing_is_lost_and_nothing_piles_up(int seed) => Romp(seed, rounds: 3);

    /// <summary>Takes minutes, so it is played only when MONKEY_SEEDS names monkeys, as in "1 2".</summary>
    [LongTheory("MONKEY_SEEDS")]
    [MemberData(nameof(Seeds))]
    public void The_same_holds_for_many_monkeys(int seed) => Romp(seed, Rounds);

    /// <summary>The newcomer has lessons to follow, which come up while the monkey plays on.</summary>
    [LongTheory("MONKEY_SEEDS")]
    [MemberData(nameof(Seeds))]
    public void A_newcomer_finds_their_way_whatever_a_monkey_did_meanwhile(int seed)
    {
        using var game = new WholeGame(seed);
        var (monkey, random) = (new Monkey(game, seed), new Random(seed));
        // Read before the monkey can change it, for Mischief to put back.
        var language = LocalizationService.SelectedLang;
        for (var battle = 0; battle < Battles; battle++)
        {
            output.WriteLine(game.Location.Key);
            var before = new Possessions(game);
            Mischief(random.Next(60));
            monkey.FindTheWayBack();
            // The mischief or the way back from it may already have ended in the hub, and then
            // there is no battle to win.
            if (game.Scene != SceneType.Hub)
            {
                game.WinBattle();
                game.RunFrames(random.Next(200));
                Mischief(random.Next(20));
            }
            new OrdinaryPlayer(game).ReturnToHub();
            Mischief(random.Next(80));
            if (game.Scene != SceneType.Hub)
            {
                monkey.FindTheWayBack();
                game.EnterHub();
            }
            new OrdinaryPlayer(game).ReturnToHub();
            new Possessions(game).AssertNothingIsLostSince(before);
            new OrdinaryPlayer(game) { TrainsHeroes = random.Next(3) == 0 }.SetOut();
            Assert.Empty(game.Errors);
        }

        void Mischief(int acts)
        {
            for (; acts > 0; acts--)
            {
                monkey.Act();
                // A requested quit leads to a restart without drawing a number. Otherwise each act
                // has a chance of 1 in 100 of a restart and nearly the same of a kill.
                if (game.Host.Lifecycle.IsQuitRequested || random.Next(100) == 0)
                    game.Restart();
                else if (random.Next(100) == 0)
                    game.RestartAfterKill();
            }
            monkey.CalmDown();
            LocalizationService.SelectedLang = language; // the newcomer knows no other
            game.Run(1);
            // The monkey may have left a question open. It is declined, and the next second gives
            // it time to close.
            game.TapIfSeen("No", "Cancel");
            game.Run(1);
        }
    }

    void Romp(int seed, int rounds)
    {
        using var game = new WholeGame(seed, Beginnings[seed % Beginnings.Length]);
        var (monkey, random) = (new Monkey(game, seed), new Random(seed));
        string[] places = [.. game.Get<LocationsModel>().Values.Select(static place => place.Key)];
        var objects = new Dictionary<string, int>();
        var trail = new List<string>();
        try
        {
            for (var round = 0; round < rounds; round++)
            {
                foreach (var currency in game.Get<CurrenciesModel>().Values)
                    game.Execute(new AddCheatCurrencyCommand(currency.Key, 5000));
                game.Run(3); // what has changed in the hub is saved by then
                var before = new Possessions(game);
                if (random.Next(2) == 0)
                    Do("fight", () => game.EnterMission(random.GetItems(places, 1)[0]));

                // With 1 chance in 30 after an act, something happens about four times in a round.
                for (var i = 0; i < 120; i++)
                {
                    monkey.Act();
                    if (game.Host.Lifecycle.IsQuitRequested)
                        Do("quit", game.Restart);
                    else if (random.Next(30) == 0)
                        SomethingHappens();
                }
                ComeHome();
                new Possessions(game).AssertNothingIsLostSince(before);
                Assert.Empty(game.Errors);
                AssertNothingPilesUp();
            }
            // Reached only when all rounds have passed. The trail is printed in any case, so that
            // of a failed run ends with the last thing begun.
            trail.Add("ok");
        }
        finally
        {
            output.WriteLine($"{seed}: {string.Join(", ", trail)}");
        }

        void SomethingHappens()
        {
            // A 5 does nothing, and neither does a 4 while the hub is busy or no screen can be
            // opened.
            switch (random.Next(6))
            {
                case 0:
                    Do("restart", game.Restart);
                    break;
                case 1:
                    Do("power cut", game.KillAndRelaunch);
                    for (var i = random.Next(60); i > 0; i--)
                        monkey.Act(); // also while it starts
                    // The steps that follow need a running game, so this waits for the first
                    // update after the relaunch.
                    game.RunUntil(() => game.Boot.UpdateCount > 0);
                    break;
                case 2:
                    Do("hours", () => game.Sleep(random.Next(-20, 60))); // some set the clock back
                    break;
                case 3:
                    game.Screen.IsHidden = true;
                    game.RunFrames(1);
                    game.Screen.IsHidden = false;
                    break;
                // The conditions are checked from left to right, so HubScreens is made only in a
                // free hub.
                case 4 when game.Scene == SceneType.Hub && App.ExecutingFlow == null && HubScreens.IsHubFree && new HubScreens(game) is { CanOpen: true } screens:
                    var screen = random.GetItems([.. HubScreens.All], 1)[0];
                    Do(screen.Name, () => screens.Open(screen));
                    break;
            }
        }

        void ComeHome()
        {
            // The way back is sought twice, because entering the hub may bring up something new.
            monkey.CalmDown();
            monkey.FindTheWayBack();
            game.EnterHub();
            monkey.FindTheWayBack();
        }

        void AssertNothingPilesUp()
        {
            var census = new Census(game);
            Assert.InRange(census.Elements, 1, MostElements);
            Assert.Empty(census.Requests);
            census.ClearMap();
            Assert.InRange(census.Entities, 0, EntitiesOfTheMap);
            // Each chapter has a map of its own. One object comes with the first particles that outlive their cause.
            var chapter = game.Get<CampaignsModel>().Current!.Key;
            // The first count in a chapter becomes its measure and is not raised later: after 40
            // at first, 41 passes and 42 fails. TryAdd returns true only that first time, when the
            // count is its own limit.
            Assert.InRange(census.Objects, 1, objects.TryAdd(chapter, census.Objects) ? census.Objects : objects[chapter] + 1);
            // The census has interfered with the map, so the hub is entered once more before the
            // next round.
            game.EnterHub();
        }

        void Do(string name, Action act)
        {
            // Noted before the act, so that the trail names it even when it throws.
            trail.Add(name);
            act();
        }
    }
}
