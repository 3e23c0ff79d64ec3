/*
 * Covers the numbers a weapon model gives to a battle: target priority and damage by distance,
 * damage of a charged shot, and boosts. The constructor configures the weapons before the model is
 * read. Boosts are tied to a lifetime of their own, which a test can end while the game goes on.
 */
using Engine.Reactive;
using Game.Domain.Boosts;
using Game.Domain.Definitions;
using Game.Domain.Weapons;
using Velmora.Boosts;
using Velmora.ExpressionParser;
using Velmora.Numerics;

namespace Game.Domain.Tests.Weapons;

public sealed class WeaponTests : IDisposable
{
    readonly PlayedGame game = new();
    readonly LifetimeController battle = Lifetime.Eternal.CreateNested();
    readonly WeaponsModel weapons;

    public WeaponTests()
    {
        game.Execute(new InitialConfigureWeaponsCommand());
        weapons = game.Get<WeaponsModel>();
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The distances meet at 14 and 38, and each border belongs to the nearer side: Near reaches to
    /// 14, Mid to 38 and Far lies beyond. Priority 3 means the target is in the weapon's own range;
    /// the misses here give 0 or 2.
    /// </summary>
    [Theory]
    [InlineData(WeaponType.SG, WeaponRange.Far, 14, 0)]
    [InlineData(WeaponType.SG, WeaponRange.Far, 14.01, 2)]
    [InlineData(WeaponType.SG, WeaponRange.Far, 38, 2)]
    [InlineData(WeaponType.SG, WeaponRange.Far, 38.01, 3)]
    [InlineData(WeaponType.SMG, WeaponRange.Mid, 20, 3)]
    [InlineData(WeaponType.AR, WeaponRange.Near, 20, 0)]
    [InlineData(WeaponType.AR, WeaponRange.Near, 14, 3)]
    public void A_hero_prefers_targets_that_suit_their_weapon(WeaponType type, WeaponRange range, float distance, int priority)
    {
        var def = new WeaponDef { weaponType = type, range = range, rangeDamageMultiplier = 0.5f };
        var weapon = new WeaponModel(battle.Lifetime, def, null!);
        Assert.Equal(priority, weapon.GetRangePriority(distance));
        // The multiplier of the definition applies only within the weapon's own range; elsewhere
        // damage is multiplied by 1.
        Assert.Equal(priority == 3 ? 0.5 : 1, weapon.GetRangeDamageMultiplier(distance));
    }

    [Fact]
    public void A_charged_shot_grows_to_its_full_damage()
    {
        var rifle = weapons.Get("SR");
        // Damage grows evenly with the charge, from 10 at none to three times that at full: half a
        // charge gives 20.
        Assert.Equal([10, 20, 30], new[] { 0, 0.5f, 1 }.Select(charge => rifle.GetScaledDamage(10, charge)));
    }

    [Fact]
    public void Boosts_act_on_their_weapon_while_their_condition_holds_and_their_battle_lasts()
    {
        var isAngry = new Atom<bool>(false);
        var boosts = new WeaponBoostsDef
        {
            shotCount = new BigDoubleBoostDef { additive = new FormulaBigDouble("1.5") },
            extraAccuracy = new BigDoubleBoostDef { additive = new FormulaBigDouble("1.5") },
            extraFireRate = new BigDoubleBoostDef { additive = new FormulaBigDouble("0.5") },
        };
        weapons.RegisterBoost("SMG", battle.Lifetime, boosts, new FormulaContext<BigDouble>(battle.Lifetime), BoostInfos.Initial, _ => isAngry.Value);

        (int Shots, float Angle, float Delay) Read(string key) => weapons.Get(key) is var weapon ? (weapon.ShotCount.RoundToIntUnsafe(), weapon.AccuracyAngle, weapon.EndDelay) : default;
        var (calm, other) = (Read("SMG"), Read("MG"));
        isAngry.Value = true;
        // Accuracy raised by 1.5, more than the whole, stops at an angle of 0, and a fire rate
        // raised by 0.5 takes half off the delay instead of dividing it by 1.5.
        Assert.Equal((2, 0, calm.Delay / 2), Read("SMG"));
        Assert.Equal(other, Read("MG"));
        // isAngry is still true, so only the end of the lifetime can have taken the boosts away.
        battle.Dispose();
        Assert.Equal(calm, Read("SMG"));
    }
}
