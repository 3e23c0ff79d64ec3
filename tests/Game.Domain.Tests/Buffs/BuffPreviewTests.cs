/*
 * Checks the numbers that a buff description shows without the buff being given to anyone. The
 * preview starts with values of its own, then takes the level, damage, health and weapon of a hero
 * from a command, and can still be changed property by property. The boost previews compute their
 * values from the current settings when read.
 */
using Game.Domain.Abilities;
using Game.Domain.Boosts;
using Game.Domain.Buffs;

namespace Game.Domain.Tests.Buffs;

public class BuffPreviewTests : BuffsTestBase
{
    [Fact]
    public void A_description_tells_what_the_hero_would_do()
    {
        var brave = Game.Get<BuffsModel>().Get("brave");
        Assert.Equal(3, brave.MaxStack);
        // No buff is afraid here, so the condition of the modifier does not hold back its preview;
        // the 1 comes from is_AR alone.
        Assert.Equal(1, Read(brave, 1, HeroParameter.HeroDeflectPercent));

        SetLevel(John, 5);
        var cheer = Game.Get<AbilitiesModel>().Values.First(ability => ability.Key == "Cheer");
        Game.Execute(new ConfigurePreviewBuffBySkillCommand("brave", cheer.Guid));
        Assert.Equal((2, John.Damage, John.MaxHealth, "AR"), (brave.Lvl, brave.HeroDamage, brave.HeroHealth, brave.WeaponType));
        Assert.Equal(8, brave.GetParameterValue(BuffParameter.BuffMaxDuration));

        var accuracy = brave.Modifiers[0].WeaponsBoostPreview;
        Assert.Equal(0.2, accuracy.GetValue(WeaponParameter.WeaponExtraAccuracyPercent).ToDoubleUnsafe(), 1e-9);
        // A modifier has a preview level of its own, which the command left as it was: 0.1 + 0.1 *
        // 1 = 0.2 before, 0.1 + 0.1 * 2 = 0.3 after.
        brave.Modifiers[0].PreviewLvl = cheer.Lvl;
        Assert.Equal(0.3, accuracy.GetValue(WeaponParameter.WeaponExtraAccuracyPercent).ToDoubleUnsafe(), 1e-9);

        brave.WeaponType = "SMG";
        Assert.Equal(0.5, Read(brave, 1, HeroParameter.HeroDeflectPercent));
    }

    [Fact]
    public void A_description_may_read_what_every_formula_may() =>
        Assert.Equal(1, Read(Game.Get<BuffsModel>().Get("moved"), 0, HeroParameter.HeroLifeStealPercent));

    static double Read(BuffModel buff, int modifier, HeroParameter parameter) =>
        buff.Modifiers[modifier].HeroesBoostPreview.GetValue(parameter).ToDoubleUnsafe();
}
