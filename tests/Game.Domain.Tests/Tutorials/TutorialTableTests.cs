using Game.Domain.Tutorials;

namespace Game.Domain.Tests.Tutorials;

[Trait("Checks", "Content")]
public class TutorialTableTests
{
    [Fact]
    public void No_step_is_finished_before_a_new_player_could_see_it()
    {
        using var game = new PlayedGame().Begin();
        Assert.Equal([], game.Get<TutorialsModel>().Values.Where(tutorial => tutorial.CanBeCompleted).Select(tutorial => tutorial.Key));
    }
}
