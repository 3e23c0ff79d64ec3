/*
 * Turns a hero's weapon into numbers and lines of text for the stats pages. A subclass names the
 * hero through HeroGuid and puts its page together in BuildLines from the groups offered here. The
 * constructor wraps those lines in a column, which also counts towards the size of the page. Hero
 * and weapon are looked up on each access, so nothing is cached between reads.
 */
using Engine.Widgets.Layout;
using Game.Domain.Boosts;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Stats;
using Game.Domain.Weapons;
using Game.UI.Views.Weapons;
using Game.UI.Widgets.Stats;
using Velmora.Boosts;
using Velmora.Numerics;

namespace Game.UI.Widgets.Weapons;

/// <summary>What the pages about a weapon and about its hero share. Each chooses its lines and their order.</summary>
abstract class WeaponNumbersState<TWidget> : ViewState<TWidget>, IWeaponStatsState where TWidget : Widget
{
    const string EFFECTIVE_RANGE = "EffectiveRange";
    const float LineGap = 10;

    [Inject] protected readonly HeroesModel heroes;

    readonly ChildState lines;

    /// <summary>
    /// BuildLines belongs to the subclass and needs its widget, so it is passed on in a lambda and
    /// not called directly here.
    /// </summary>
    protected WeaponNumbersState() => lines = CreateChild(() => new ColumnWidget(BuildLines()) { Gap = LineGap });

    public string WeaponType => Weapon.WeaponType.ToString();

    /// <summary>
    /// Multipliers become percentages: 1.5 gives 150.
    /// </summary>
    public BigDouble MaxDamage => Weapon.MaxDamageMultiplier * 100;

    public BigDouble Damage => Weapon.DamageMultiplier * 100;

    /// <summary>
    /// Delays become shots per unit of time: a delay of 0.25 gives 4.
    /// </summary>
    public BigDouble FireRate => 1 / Weapon.StartDelay;

    public BigDouble MaxFireRate => 1 / Weapon.EndDelay;

    public bool IsChargeable => Weapon.ShootType == ShootType.Charge;

    /// <summary>
    /// The enum needs its longer name, because the string property WeaponType hides it in this
    /// class.
    /// </summary>
    public bool IsMachineGun => Weapon.WeaponType == Domain.Definitions.WeaponType.MG;

    public IState StatsPanelState => lines;

    protected abstract string HeroGuid { get; }

    bool IsMultishot => Weapon.ShotCount > 1;

    HeroModel Hero => heroes.GetByGuid(HeroGuid);

    WeaponModel Weapon => Hero.Weapon;

    protected abstract IEnumerable<Widget> BuildLines();

    /// <summary>
    /// A parameter gets a line only if the hero has a boost for it and its value is above 0, so the
    /// result may be empty. Lines keep the order of the arguments.
    /// </summary>
    protected IEnumerable<Widget> BuildHeroLines(params HeroParameter[] parameters) => parameters
        .Where(parameter => Hero.Boosts.HasAnyBoost(parameter) && Hero.GetParameterValue(parameter) > 0)
        .Select(parameter => BuildLine(parameter.ToString(), Hero.GetParameterValue(parameter)));

    protected IEnumerable<Widget> BuildWeaponLines() => new[] { WeaponParameter.WeaponChargeSpeed, WeaponParameter.WeaponSpinSpeed }
        .Where(parameter => Weapon.Boosts.HasAnyBoost(parameter) && Weapon.GetParameterValue(parameter) > 0)
        .Select(parameter => BuildLine(parameter.ToString(), Weapon.GetParameterValue(parameter)));

    protected IEnumerable<Widget> BuildShots() =>
    [
        BuildLine(nameof(WeaponParameter.WeaponDamageMultiplier), text: DescribeDamage()),
        BuildLine(nameof(WeaponParameter.WeaponFireDelay), text: DescribeFireRate()),
    ];

    /// <summary>
    /// The line appears only if range raises the damage: a multiplier of 1.2 gives 120%, while 1 or
    /// less gives no line.
    /// </summary>
    protected IEnumerable<Widget> BuildRange() => Weapon.RangeDamageMultiplier > 1
        ? [BuildLine(EFFECTIVE_RANGE, text: $"({BigString.ToString(Weapon.RangeDamageMultiplier * 100)}%)", distance: Weapon.Range.ToString())]
        : [];

    /// <summary>
    /// The stats widget expects a boost, so the value is wrapped in an additive one. Lines with a
    /// text leave the value at its default. The key also identifies the widget, so it must be
    /// unique within a page.
    /// </summary>
    static StatsItemWidget BuildLine(string key, BigDouble value = default, string? text = null, string? distance = null) =>
        new(new StatItemBoost(key, value, BoostInfos.Initial, BoostType.Additive), boosted: false)
        {
            Key = Key.Of(key),
            TextValue = text,
            Distance = distance,
            ViewReference = UiConstants.Views.Stats.StatsLongItem,
        };

    string DescribeDamage()
    {
        var damage = BigString.ToString(Damage) + "%";
        // Charging is tested first, so a chargeable weapon with several shots shows its range of
        // damage and not the shot count. Multipliers of 0.8 and 2.4 give 80% - 240%; an uncharged
        // weapon with 0.8 and 3 shots gives 80% x 3.
        if (IsChargeable)
            return $"{damage} - {BigString.ToString(MaxDamage)}%";
        return IsMultishot ? $"{damage} x {BigString.ToString(Weapon.ShotCount)}" : damage;
    }

    /// <summary>
    /// Only a machine gun shows two rates: delays of 0.2 at the start and 0.05 at the end give 5 -
    /// 20.
    /// </summary>
    string DescribeFireRate() => BigString.ToString(FireRate) + (IsMachineGun ? " - " + BigString.ToString(MaxFireRate) : "");

    /// <summary>
    /// The column's size is added below the view's own, so the page grows with its lines.
    /// </summary>
    protected override WidgetSize CalculateSize() => base.CalculateSize().Above(lines.Size);
}
