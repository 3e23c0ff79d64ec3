using Game.Domain.Definitions;
using Velmora.Numerics;

namespace Game.UI.Views.Weapons;

public interface IWeaponStatsState
{
    string WeaponType { get; }

    /// <summary>Hundredths of the hero's damage that a fully charged shot does.</summary>
    BigDouble MaxDamage { get; }

    BigDouble Damage { get; }

    /// <summary>Shots a second.</summary>
    BigDouble FireRate { get; }

    /// <summary>The same once the barrel has spun up.</summary>
    BigDouble MaxFireRate { get; }

    bool IsChargeable { get; }

    bool IsMachineGun { get; }

    IState StatsPanelState { get; }
}

/// <summary>The file is as high as what stands above the lines.</summary>
public sealed class WeaponStatsView : AutoView<IWeaponStatsState>
{
    [ViewPart] readonly ViewPanel statsPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("weapon_type", () => State.WeaponType, WeaponType.AR),
        this.Variable("damage", () => State.Damage, 100),
        this.Variable("max_damage", () => State.MaxDamage, 300),
        this.Variable("fire_rate", () => State.FireRate, 4),
        this.Variable("max_fire_rate", () => State.MaxFireRate, 10),
        this.Variable("is_chargeable", () => State.IsChargeable),
        this.Variable("is_machine_gun", () => State.IsMachineGun),
    ];

    protected override void Render()
    {
        base.Render();
        statsPanel.Render(State.StatsPanelState);
    }
}
