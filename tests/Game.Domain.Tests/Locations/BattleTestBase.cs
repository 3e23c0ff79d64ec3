/*
 * Sets up a played game from small hand-written tables and puts the player into battle at the
 * first location that a derived class passes in. The constructor joins those location rows with
 * the shared units, groups and stats, begins the game and only then enters the battle. Street is
 * looked up on each read, so after Visit it gives the new location. xUnit makes a new instance for
 * each test and disposes it afterwards, so each test has its own game.
 */
using Game.Domain.Locations;
using Game.Domain.Tests.Units;
using Game.Domain.Units;

namespace Game.Domain.Tests.Locations;

/// <summary>A street where enemies are three times as strong as their tables say, a bit of everything that can come there, and a way to call it.</summary>
public abstract class BattleTestBase : IDisposable
{
    /// <summary>
    /// Health, defence and damage of enemies hang on levelPower alone, through unitHealthMult, so a
    /// test can foretell them: at a level_power of 2 a soldier's 100 health becomes 200.
    /// </summary>
    const string Stats = """
        ---
        key: "Default"
        estimate_player_health: "1"
        estimate_player_damage: "2 * estimatePlayerHP"
        estimate_player_defence: "1"
        player_total_estimate_damage: "estimatePlayerDMG * targetFightTime"
        unit_estimate_total_health: "totalEstimatePlayerDMG"
        unit_health_mult: "levelPower"
        unit_defence_mult: "unitHealthMult"
        unit_damage_mult: "unitHealthMult"
        unit_power_mult: "1"
        upgrades: {max_health: {mul: "unitHealthMult"}, damage: {mul: "unitDamageMult"}, defence: {mul: "unitDefenceMult"}}
        """;

    const string Groups = """
        ---
        key: "Gunner_Infantry"
        ---
        key: "Pair"
        max_spawn: 2
        show_intro: true
        ---
        key: "Gate"
        ---
        key: "Empty"
        ---
        key: "Haunt"
        ---
        key: "Civilian"
        """;

    /// <summary>
    /// Gate and Giant share a group, so either can answer for it. Gate names a child, Nobody, that
    /// has no row here.
    /// </summary>
    private protected static readonly string Units =
        UnitRows.Write(Soldier)
        + UnitRows.Write("Twin", """spawn: "Pair" """, """tagged: {SG: {extra_vulnerability: {add: "0.5"}}}""")
        + UnitRows.Write("Gate", """spawn: "Gate" """, """danger_type: "Miniboss" """, """child_units: {Left: "Gun", Right: "Nobody", Top: "Gun"}""")
        + UnitRows.Write("Giant", """spawn: "Gate" """, """danger_type: "Raidboss" """)
        + UnitRows.Write("Gun", """spawn: "Haunt" """, "is_child: true", "base_decrease_damage_percent: 25")
        + UnitRows.Write("Ghost", """spawn: "Haunt" """, "is_conjured: true");

    private protected const string Soldier = CoreConstants.Units.DESERT_UNIT;

    internal BattleTestBase(string locations, params (string Table, string Rows)[] more)
    {
        // Tables of the derived class come last. Some name special_orders again, and their tests
        // need those rows to take effect over the empty table.
        Game = new PlayedGame([("locations", locations), ("units", Units), ("unit_spawns", Groups), ("unit_stats", Stats), ("special_orders", ""), .. more]).Begin();
        Visit(Game.Get<LocationsModel>().Values[0].Key);
    }

    private protected PlayedGame Game { get; }

    private protected LocationModel Street => Game.Get<LocationsModel>().Current!;

    public void Dispose() => Game.Dispose();

    private protected void Visit(string location) => Game.EnterBattle(location);

    private protected AliveUnitModel Spawn(string kind) => Game.SpawnEnemy(kind);
}
