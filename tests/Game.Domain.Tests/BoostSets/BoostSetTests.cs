/*
 * Checks the boost sets that definitions carry: which boosts they list, which one stands for the
 * set, and how boosts map to parameters, description arguments and tags. No game is started. The
 * sets are parsed from a short text or built empty, so the tests share no state.
 */
using Game.Domain.Boosts;
using Velmora.Boosts;
using Velmora.DirtyDataEditor;

namespace Game.Domain.Tests.BoostSets;

public class BoostSetTests
{
    [Fact]
    public void The_first_boost_of_the_class_stands_for_the_set_whatever_the_table_gives_first()
    {
        var set = DirtyDataParser.Parse<HeroBoostsDef>("""{damage: {add: "5"}, defence: {}, max_health: {mul: "2"}}""");
        // The empty defence entry drops out, and max_health comes before damage although the text
        // gives them the other way round.
        Assert.Equal([HeroParameter.HeroMaxHealth, HeroParameter.HeroDamage], set.GetAllBoostsValid().Select(info => info.Parameter));
        Assert.True(set.TryGetPrimaryBoost(out var primary));
        Assert.Equal((HeroParameter.HeroMaxHealth, BoostType.Multiplicative), (primary.Parameter, primary.Boost!.BoostType));
        Assert.False(new HeroBoostsDef().TryGetPrimaryBoost(out _));
    }

    [Fact]
    public void Every_parameter_can_be_boosted_and_described()
    {
        Assert.Equal(Enum.GetValues<AbilityParameter>(), new AbilityBoostsDef().GetAllBoosts().Select(info => info.Parameter).Order());
        Assert.Equal(Enum.GetValues<HeroParameter>(), new HeroBoostsDef().GetAllBoosts().Select(info => info.Parameter).Order());
        // Unlike the two sets above, this one is not sorted first, so its boosts must already come
        // in the order of the enum values.
        Assert.Equal(Enum.GetValues<CurrencyParameter>(), new CurrencyBoostDef().GetAllBoosts().Select(info => info.Parameter));
        Assert.Equal(98, DescriptionArgs.Mapping.Count);
        Assert.Equal("condition kills", DescriptionArgs.Mapping["AbilityConditionKillCount"]);
    }

    [Fact]
    public void A_skill_with_a_tag_counts_only_against_that_tag()
    {
        Assert.Equal([new BoostTag("Flying")], BoostInfos.GetMatchTargets(BoostInfos.Skill("DeadlyBlow", "Flying")));
        Assert.Null(BoostInfos.GetMatchTargets(BoostInfos.Skill("DeadlyBlow")));
    }
}
