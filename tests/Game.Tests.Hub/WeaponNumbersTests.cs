/*
 * Checks that a weapon's numbers read the same on its own page and on the hero's main page. For
 * each hero the test opens the first page by a flow, goes back and opens the second. The visible
 * figures are compared with fixed texts, so a change of content or of number format shows up here.
 */
using Game.UI.Flows.Heroes;
using Velmora;

namespace Game.Tests.Hub;

public sealed class WeaponNumbersTests : IDisposable
{
    readonly WholeGame game = new(preset: "hub");

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("HeroAssaultJohn", "WEAPON_NAME_AR", "100%", "8.33", "(125%)")]
    [InlineData("Hero_Marta", "WEAPON_NAME_MG", "100%", "4 - 10", "(125%)")]
    [InlineData("Hero_Lolly_Quin", "WEAPON_NAME_SG", "20% x 8", "1.25", "(150%)")]
    [InlineData("Hero_Veil", "WEAPON_NAME_SR", "100% - 300%", "1", "(125%)")]
    [InlineData("Hero_Fuse", "WEAPON_NAME_RL", "100%", "0.67", null)]
    public void A_weapon_tells_what_a_shot_does_how_often_and_where_it_is_best(string hero, string name, string damage, string rate, string? range)
    {
        var guid = game.Heroes.GetByKey(hero)!.Guid;
        game.World.InitiateFlow(new OpenWeaponStatsFlow(guid));
        game.Run(0.5f);
        // Without a range the damage text is simply checked twice. The heading for the range must
        // then be absent, as the next check demands.
        Assert.All(new[] { damage, rate, range ?? damage }, text => Assert.True(game.Sees(text), text));
        Assert.Equal((true, range != null), (game.Reads(name), game.Reads("STAT_EffectiveRange")));
        // The hero's damage belongs to the second page; its absence here and presence there show
        // that both pages were really reached.
        Assert.False(game.Reads("STAT_HeroDamage"));

        game.Back();
        game.Run(0.5f);
        game.World.InitiateFlow(new OpenHeroMainInfoFlow(guid));
        game.Run(0.5f);
        Assert.All(new[] { damage, rate, range ?? damage }, text => Assert.True(game.Sees(text), text));
        Assert.True(game.Reads("HERO_NAME_" + hero) && game.Reads("STAT_HeroDamage"));
    }
}
