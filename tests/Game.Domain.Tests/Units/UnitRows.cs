namespace Game.Domain.Tests.Units;

/// <summary>Rows of the table "units" that say only what a test is about.</summary>
static class UnitRows
{
    static readonly string[] Usual =
    [
        """prefab: "body" """, "base_max_health: 100", "base_damage: 10", "base_defence: 4", "base_movement_speed: 3", "max_ammo: 3",
        """danger_type: "Normal" """, """type: "Ground" """, "barricade_damage: 5", "max_defence_percent: 0.5", "keep_target_time: 3",
        """spawn: "Gunner_Infantry" """,
    ];

    public static string Write(string key, params string[] columns) => TableRows.Write(key, columns, Usual);
}
