/*
 * Puts the tutorial rows through a check in a game that has just begun, and fails for a step whose
 * model can already be completed.
 */
using Game.Domain.Definitions;
using Game.Domain.Tests.Definitions;
using Game.Domain.Tutorials;

namespace Game.Domain.Tests.Tutorials;

[Trait("Checks", "Content")]
public class TutorialTableTests
{
    [Fact]
    public void No_step_is_finished_before_a_new_player_could_see_it()
    {
        using var game = new PlayedGame().Begin();
        AuthoredRows.CheckAll("tutorials", game.Get<GameDef>().Tutorials.Items, step => Assert.False(game.Get<TutorialsModel>().Get(step.key).CanBeCompleted, "is finished when the game begins"));
    }
}
