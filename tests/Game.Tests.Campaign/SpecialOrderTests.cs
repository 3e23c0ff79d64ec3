/*
 * Tests the special order in which a raid boss rises after each fall at a higher level, until the
 * time or the squad is gone. The constructor enters the order and waits for the boss, so each test
 * starts with him standing. Fell strikes him down, and running the game for more than a second
 * lets him rise, which raises the LevelNumber that the bar, the result and the payment depend on.
 * Tests read the outcome from the models and from the elements on the screen.
 */
using System.Numerics;
using Engine.Canvas;
using Engine.Ecs;
using Game.Domain;
using Game.Domain.Definitions;
using Game.Domain.Items;
using Game.Domain.MainMenu;
using Game.Domain.Units;
using Game.ECS.Components.Common;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Units;
using Velmora.Numerics;

namespace Game.Tests.Campaign;

/// <summary>The fight against a boss who gets up again until the time is over.</summary>
public sealed class SpecialOrderTests : IDisposable
{
    const string Order = "Special_Order_Helicopter";

    readonly WholeGame game = new(preset: "middle");

    public SpecialOrderTests()
    {
        // The squad may neither kill the boss nor die by chance, or the falls that a test counts
        // would be wrong.
        game.Switch(GameProperties.Booleans.BotsAutoAim, false);
        game.Switch(GameProperties.Booleans.PlayerImmortality, true);
        game.EnterMission(Order);
        // Marks the introduction as seen, so that it does not come in the way of the fight.
        game.Get<MainMenuStateModel>().UnitIntroShown = true;
        game.RunUntil(() => Boss != null);
    }

    /// <summary>
    /// Null until the units of the mission exist, in spite of the exclamation mark; hence the waits
    /// for it after entering. It is searched at every read, so it follows when another order is
    /// entered.
    /// </summary>
    AliveUnitModel Boss => Array.Find(game.Get<AliveUnitsModel>().Values, static unit => unit.IsRaidBoss)!;

    Entity BossEntity => game.World.Filter.With<UnitIsRaidBossMarker>().Build().First();

    // What a boss can pay with.
    (BigDouble Kits, int Items) Owned => (game.Balance("Repair_Kit"), game.Get<ReceivedItemsModel>().Values.Count);

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_boss_gets_up_a_second_after_each_fall_and_is_stronger_every_time()
    {
        var kind = game.Get<UnitsModel>().Get(Boss.Key);
        for (var level = 1; level <= 5; level++)
        {
            var health = Boss.MaxHealth;
            // The bar shows levels in groups of five. Integer division gives 1 for levels 1 to 5
            // and would give 6 for level 6, the first mark of the next group.
            Assert.True(Reads((level - 1) / 5 * 5 + 1));
            Fell();
            Assert.True(kind.DefeatedAtLeastOnce);
            // Together with the next run this closes in on the one second: still dead after 0.9,
            // up again with full health after 1.1.
            game.Run(0.9f);
            Assert.True(Boss.IsDead);
            game.Run(0.2f);
            Assert.Equal((level, Boss.MaxHealth), (game.Location.LevelNumber, Boss.CurrentHealth));
            Assert.True(Boss.MaxHealth > health);
        }
        game.Run(1);
        // Five falls have led to the second group, so the marks run from 6 to 10 and 5 is gone.
        Assert.True(Reads(6) && Reads(10) && !Reads(5));
    }

    [Fact]
    public void Other_cures_for_the_dead_raise_the_boss_no_further()
    {
        Fell();
        // Two foreign revivals arrive while he is down. Two seconds also cover his own rise, and
        // all of it together may count as one level.
        game.World.Requests<UnitReviveRequest>().Publish(new UnitReviveRequest(BossEntity, 1));
        game.World.Requests<UnitReviveRequest>().Publish(new UnitReviveRequest(BossEntity, 1));
        game.Run(2);
        Assert.Equal(1, game.Location.LevelNumber);
    }

    // A strong squad may kill the boss before the introduction can begin.
    [Fact]
    public void The_boss_is_introduced_standing()
    {
        game.EnterMission("Special_Order_Tax_Collector");
        // Holds the introduction back until the boss is down. Setting it to false after the fall
        // lets it begin at the worst moment.
        game.Get<MainMenuStateModel>().UnitIntroShown = true;
        game.RunUntil(() => Boss != null);
        game.Run(3);
        Fell();
        game.Get<MainMenuStateModel>().UnitIntroShown = false;
        game.RunUntil(() => game.Sees("New enemy"));
        Assert.False(Boss.IsDead);
        // The model and the animator are checked apart, as a living boss could still be drawn
        // lying.
        Assert.False(game.World.Store<AnimatorComponent>().Get(BossEntity).animator.Shows("IsDead"));
    }

    [Fact]
    public void After_each_fall_the_boss_casts_skills_and_the_player_is_warned()
    {
        for (var fall = 0; fall < 3; fall++)
        {
            Fell();
            game.Run(1.5f);
            // Refills the time, so that the order cannot end during the wait of up to 40 seconds.
            game.Location.LevelTimeCounter = 90;
            game.RunUntil(() => Shown("cast").Any(), seconds: 40);
        }
    }

    [Theory]
    [InlineData("the time is over")]
    [InlineData("the time is over while he lies there")]
    [InlineData("the squad has fallen")]
    [InlineData("the squad has fallen while he lies there")]
    public void The_boss_pays_what_the_result_shows_even_if_the_window_is_closed_on_it(string end)
    {
        const int levels = 3; // each level is won when the boss gets up again
        var tickets = game.Balance(CoreConstants.Currencies.BOSS_TICKET);
        var before = Owned;
        for (var i = 0; i < levels; i++)
        {
            Fell();
            game.Run(1.5f);
        }
        // This last fall has no rise after it, so it must add nothing: three rises and a fourth
        // fall still pay for three levels.
        if (end.EndsWith("while he lies there"))
            Fell();
        if (end.StartsWith("the squad"))
        {
            // Takes back the immortality given in the constructor before the squad is made to
            // fall.
            game.Switch(GameProperties.Booleans.PlayerImmortality, false);
            game.DefeatSquad();
        }
        else
            game.Location.LevelTimeCounter = 0.3f;

        // The order begins anew as soon as it is recorded, but the player still reads which level was reached.
        game.RunUntil(() => game.Location.LevelNumber == 0);
        game.RunFrames(2);
        // With three levels the bar must stand at 0.6 or higher, although the model's LevelNumber
        // is already back at 0.
        Assert.InRange(Shown("levels").Single().Parent!.Children.OfType<Bar>().Single().Value, levels / 5f, 1);
        game.RunUntil(() => game.Sees("leave"), seconds: 5);
        game.Run(4);
        Assert.Contains(game.Shown().OfType<Text>(), text => text.Content.EndsWith($"Knockdowns: {levels}"));
        var cards = Shown("card", Shown("dropsPanel").Single()).ToArray();
        // Only cards with an amount add to the sum, so cards of items count as nothing here.
        var kits = cards.SelectMany(card => Shown("amount", card)).Cast<Text>().Sum(static text => int.Parse(text.Content)); // on one card
        var items = cards.Length - (kits > 0 ? 1 : 0);
        // Each level pays either one item or one portion of kits. If a portion were 20, a card
        // reading 40 and one item would make 1 + 2 = 3 levels.
        Assert.Equal(levels, items + kits / game.Get<GameDef>().SpecialOrdersRewards.Get("Repair_Kits").amount);

        // The game is ended with the result still open, so what the cards showed must have been
        // saved by then.
        game.RestartAfterKill();

        Assert.Equal((before.Kits + kits, before.Items + items), Owned);
        Assert.Equal(tickets - 1, game.Balance(CoreConstants.Currencies.BOSS_TICKET));
    }

    [Fact]
    public void The_clock_rests_in_a_pause_and_who_leaves_keeps_the_ticket()
    {
        var tickets = game.Balance(CoreConstants.Currencies.BOSS_TICKET);
        Fell();
        game.Tap("pause");
        game.Run(0.5f);
        // Read half a second after the tap, when the pause has set in. Five more seconds must
        // change neither the time left nor the boss on the ground.
        var left = game.Location.LevelTimeCounter;
        game.Run(5);
        Assert.Equal((left, true), (game.Location.LevelTimeCounter, Boss.IsDead));

        game.Tap("Continue");
        game.Run(1.5f);
        Assert.False(Boss.IsDead);

        game.LeaveBattle();
        game.RunUntil(() => game.Scene == SceneType.Hub);
        // A finished order costs one ticket, but one that is left early costs none.
        Assert.Equal(tickets, game.Balance(CoreConstants.Currencies.BOSS_TICKET));
    }

    // Whether the bar has a mark for a level.
    bool Reads(int level) => game.Shown(Shown("levels").Single()).OfType<Text>().Any(text => text.Content.ToString() == level.ToString());

    /// <summary>
    /// The filter runs when the result is walked through, so the elements should be used before the
    /// screen changes. Without a second argument the search is not limited to one element.
    /// </summary>
    IEnumerable<Element> Shown(string name, Element? within = null) => game.Shown(within).Where(element => element.Name == name);

    /// <summary>
    /// Deals 1e30 damage, which outweighs the health he gains with the levels, and runs two frames
    /// so that the fall is done when it returns.
    /// </summary>
    void Fell()
    {
        game.World.Requests<UnitDamageRequest>().Publish(new(BossEntity, Entity.Invalid, Entity.Invalid, Entity.Invalid, 1e30, Vector3.Zero));
        game.RunFrames(2);
    }
}
