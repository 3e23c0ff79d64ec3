/*
 * Builds location rows for the tests by handing TableRows.Write the columns of a test along with a
 * usual set for the rest.
 */
namespace Game.Domain.Tests.Locations;

/// <summary>Rows of the table "locations" that say only what a test is about.</summary>
static class LocationRows
{
    /// <summary>
    /// Columns that a test names must win over these: several rows give another spawn_count than 10
    /// and are checked against it.
    /// </summary>
    static readonly string[] Usual =
    [
        """scene_path: "scenes/Yard" """, """template_name: "Yard" """, """description: "YARD" """, """level_power: "1" """,
        "spawn_frequency: 2", "spawn_count: 10", "max_spawn_count: 3", "target_fight_time: 60", "elimination_coef: 1", "movement_coef: 1",
        "barricades_coef: 1", "weak_point_coef: 1", "effective_distance_coef: 1", """unit_stats_template: "Default" """,
        "boss_order: 10", "boss_coef: 1", "level_number: 1", "stage: 1", "mission: 1", "hero_targeting_speed: 1",
    ];

    public static string Write(string key, params string[] columns) => TableRows.Write(key, columns, Usual);
}
