/*
 * Reads one formula with the same predicate and context before and after the game begins, so its
 * value must follow the teams and not stay at the first false answer.
 */
using Engine.Reactive;
using Velmora.ExpressionParser;

namespace Game.Domain.Tests.Teams;

public class TeamConditionTests
{
    [Fact]
    public void A_condition_that_was_read_before_there_were_teams_follows_them()
    {
        using var game = new PlayedGame();
        var condition = new FormulaPredicate("Campaign_Team_is_complete");
        var context = new FormulaContext<int>(Lifetime.Eternal, game.Get<AppSharedFormulaContext>());
        Assert.False(condition.Calc(context));
        game.Begin();
        Assert.True(condition.Calc(context));
    }
}
