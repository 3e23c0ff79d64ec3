/*
 * Checks two things that hero models show outside battle: who was viewed last, and where John
 * stands on the map. Both tests run commands on a begun game and read the models afterwards. The
 * map test also edits the first mission's definition and record to lead it through its stages.
 */
using System.Numerics;
using Game.Domain.Heroes;

namespace Game.Domain.Tests.Heroes;

public sealed class HeroViewTests : IDisposable
{
    readonly PlayedGame game = new PlayedGame().Begin();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A look moves the mark and adds to that hero's own count, so John's second look brings him to
    /// 2.
    /// </summary>
    [Fact]
    public void Only_the_hero_who_was_viewed_last_keeps_the_mark()
    {
        var (john, girl) = (game.Hero(CoreConstants.Heroes.John), game.Hero(CoreConstants.Heroes.Wicked));
        game.Own((john.Key, 5));
        game.Execute(new UpdateViewedHeroCommand(john.Guid));
        game.Execute(new UpdateViewedHeroCommand(girl.Guid));
        Assert.Equal((false, true), (john.IsLastViewed, girl.IsLastViewed));

        // The player can also look at heroes whom they have yet to win.
        game.Execute(new UpdateViewedHeroCommand(john.Guid));
        Assert.Equal((true, false), (john.IsLastViewed, girl.IsLastViewed));
        Assert.Equal((2, 1), (john.Data.Views.Value, girl.Data.Views.Value));
    }

    [Fact]
    public void The_hero_of_the_map_waits_before_a_mission_until_its_enemies_have_fallen_there()
    {
        var john = game.Hero(CoreConstants.Heroes.John);
        // The mission is put at x 10 and z 40 with a spawn radius of 8, so a hero waiting at z 30
        // stands outside that radius.
        var mission = game.Get<Domain.Campaigns.CampaignsModel>().Current!.Locations[0];
        (mission.Def.posX, mission.Def.posZ, mission.Def.spawnRadius) = (10, 40, 8);
        Assert.Equal(Vector3.Zero, Update());

        game.Change(() => mission.Data.IsEncountered.Value = true);
        Assert.Equal(new Vector3(10, 0, 30), Update());

        // Completion alone does not move John. He steps onto the mission's spot once the victory
        // has been shown.
        game.Change(() => mission.Data.Completed.Value = 1);
        Assert.Equal(new Vector3(10, 0, 30), Update());

        game.Change(() => mission.Data.IsVictoryShown.Value = true);
        Assert.Equal(new Vector3(10, 0, 40), Update());

        Vector3 Update()
        {
            game.Execute(new UpdateHeroMapPositionCommand());
            return john.MapPosition;
        }
    }
}
