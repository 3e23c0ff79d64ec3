using Velmora.Boosts;

namespace Game.Domain.Boosts;

/// <summary>Where boosts come from, as screens name it. A source with tags counts only against targets that have one of them.</summary>
public static class BoostInfos
{
    public static readonly BoostInfo Initial = new("INITIAL", "BOOST_INITIAL_BONUS");
    public static readonly BoostInfo Level = new("LEVEL", "BOOST_LEVEL_BONUS");
    public static readonly BoostInfo Burst = new("BURST", "BURST");
    public static readonly BoostInfo BossMultiplier = new("INITIAL", "BOSS_MULTIPLIER");
    public static readonly BoostInfo LocationScaling = new("LOCATION_SCALING", "LOCATION_SCALING");

    public static BoostInfo Buff(string buffKey) => new("BUFF", "BUFF_NAME_" + buffKey);

    public static BoostInfo Item(string itemKey) => new("ITEM", "ITEM_NAME_INFO_" + itemKey);

    public static BoostInfo Unit(string tag) => new("UNIT", "UNIT") { Tag = Tags(tag) };

    public static BoostInfo Skill(string skillKey, string? tag = null) => new("SKILL", "SKILL_" + skillKey) { Tag = tag == null ? null : Tags(tag) };

    /// <summary>The tags of a source, or nothing for one that counts against all.</summary>
    public static List<BoostTag>? GetMatchTargets(BoostInfo info) => info.Tag as List<BoostTag>;

    static List<BoostTag> Tags(string tag) => [new BoostTag(tag)];
}
