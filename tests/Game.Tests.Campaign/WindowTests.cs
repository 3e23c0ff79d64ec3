using System.Numerics;
using Engine.Tasks;
using Game.Domain.Tutorials;

namespace Game.Tests.Campaign;

/// <summary>Plays the beginning in a real window. ALBUM names the folder for its pictures; ALBUM_MISSIONS says how far it goes, and ALBUM_LANGUAGE adds a language.</summary>
public sealed class WindowTests
{
    [WindowFact]
    public void A_newcomer_learns_the_first_missions_in_a_window()
    {
        var missions = int.Parse(Environment.GetEnvironmentVariable("ALBUM_MISSIONS") ?? "3");
        using var game = WholeGame.InWindow(new Vector2(540, 960));
        new Album(game, WindowFactAttribute.Folder!, Environment.GetEnvironmentVariable("ALBUM_LANGUAGE")).Fill().Forget();

        var player = new OrdinaryPlayer(game);
        for (var mission = 1; mission <= missions; mission++)
        {
            while (!player.Fight().IsWon)
            {
                player.ReturnToHub();
                player.SetOut();
            }
            player.ReturnToHub();
            if (mission < missions)
                player.SetOut();
        }

        var tutorials = game.Get<TutorialsModel>();
        Assert.All([tutorials.ShootingTip, tutorials.TakeCoverTip, tutorials.UseAbility, tutorials.ThrowGrenade], static lesson => Assert.True(lesson.IsCompleted, lesson.Key));
        Assert.Empty(game.Errors);
    }
}
