/*
 * Ends a fight for a tower floor in three ways and checks that holding it pays the promised
 * rewards and leads exactly one floor up, while losing changes nothing. The test moves to the
 * tenth floor, forces the end through the clock or the heroes' health, waits for the result and
 * then restarts the game, so that it compares what was saved.
 */
using Engine.Canvas;
using Game.Domain.EndlessTowers;

namespace Game.Tests.Campaign;

/// <summary>The fight for a floor that has to be held until the time is up.</summary>
public sealed class TowerTests : IDisposable
{
    // It pays more than others, so a floor that is paid too late is noticed.
    const int TenthFloor = 10;

    readonly WholeGame game = new(preset: "middle");

    int Floor => game.Get<EndlessTowersModel>().Values[0].Level;

    (int Protein, int Steroids) Owned => ((int)game.Balance("Protein").ToDoubleUnsafe(), (int)game.Balance("Steroids").ToDoubleUnsafe());

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("held", true)]
    [InlineData("held to the last breath", true)]
    [InlineData("lost", false)]
    public void A_floor_that_was_held_pays_what_it_promised_and_leads_up_once(string end, bool isHeld)
    {
        // Moves by the difference: from floor 4 that is 6 floors up.
        game.Execute(new MoveNextEndlessTowerCommand(TenthFloor - Floor));
        game.EnterMission("EndlessTowerUnitTypes1");
        // Kept from before the end, since the tower may already offer the next floor's rewards
        // afterwards.
        var promised = game.Get<EndlessTowersModel>().Values[0].CurrencyRewards;
        var (protein, steroids) = Owned;
        if (isHeld)
            game.Location.LevelTimeCounter = 0.01f;
        // For "held to the last breath" the time runs out just as the squad falls, and the floor
        // must still count as held.
        if (end != "held")
            foreach (var hero in game.Heroes.CurrentSessionPlayerTeam)
                hero.CurrentHealth = 0;

        // Windows that open over the result are closed on the way.
        game.RunUntil(() => game.Sees("leave"), beforeEachFrame: () =>
        {
            if (game.Sees("close"))
                game.Tap("close");
        });
        game.Run(1);
        Assert.Contains(game.Shown().OfType<Text>(), static text => text.Content.EndsWith("Floor 10"));
        game.RestartAfterKill();

        Assert.Equal(isHeld ? TenthFloor + 1 : TenthFloor, Floor);
        Assert.Equal(isHeld ? (protein + (int)promised["Protein"].ToDoubleUnsafe(), steroids + (int)promised["Steroids"].ToDoubleUnsafe()) : (protein, steroids), Owned);
    }
}
