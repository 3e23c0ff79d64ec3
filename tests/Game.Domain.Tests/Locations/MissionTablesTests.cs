/*
 * Compares rows of the game's tables with one another and with the XML of the scenes that they
 * name. Each test picks its rows and hands them, with a check for a single row, to AuthoredRows.
 * Missions gives the campaign's rows in order of levelNumber to the tests that compare a mission
 * with earlier ones, and some of these carry variables from row to row, so they depend on that
 * order. Street merges a scene with the prefabs that it inherits from and counts the places that
 * match a predicate from IsFor, IsWayIn or a lambda.
 */
using System.Xml.Linq;
using Engine.Assets;
using Game.Domain.Definitions;
using Game.Domain.Locations;
using Game.Domain.Tests.Definitions;
using Velmora.Numerics;

namespace Game.Domain.Tests.Locations;

/// <summary>What a battle takes for granted of the game's own tables and scenes. Where one of these fails, a battle never ends or its enemies stand idle.</summary>
[Trait("Checks", "Content")]
public sealed class MissionTablesTests : IDisposable
{
    static readonly string Content = AssetStore.FindContent();

    /// <summary>
    /// xUnit makes a new instance of the class for each test, so no test sees a game that another
    /// has changed.
    /// </summary>
    readonly PlayedGame game = new();

    GameDef Tables => game.Get<GameDef>();

    /// <summary>
    /// Filtered and sorted anew at each use. Rows with the same levelNumber keep the order of the
    /// table, because OrderBy is stable.
    /// </summary>
    IEnumerable<LocationDef> Missions => Tables.Locations.Items.Where(static location => location.campaignKey != null).OrderBy(static mission => mission.levelNumber);

    public void Dispose() => game.Dispose();

    [Fact]
    public void Every_battle_can_be_fought_to_its_end() => AuthoredRows.CheckAll("locations", Tables.Locations.Items.Where(IsOpenBattle), location =>
    {
        // A key in spawns may name a group of units or a single unit, so both are looked for. An
        // empty list means that nobody answers to the key.
        var kinds = location.spawns.Keys.ToDictionary(spawn => spawn, spawn => Tables.Units.Items.FindAll(unit => unit.spawn == spawn || unit.key == spawn));
        Assert.True(kinds.All(static kind => kind.Value.Count > 0), $"there is no unit for {string.Join(", ", kinds.Keys.Where(kind => kinds[kind].Count == 0))} in spawns");
        // A key without a row in unit_spawns counts as unlimited. An entry with a value above 0 or
        // a group with maxSpawn doesn't satisfy this, as the battle could be left with nobody to
        // send.
        Assert.True(location.spawns.Any(spawn => spawn.Value == 0 && (!Tables.UnitSpawns.TryGet(spawn.Key, out var group) || group.maxSpawn == null)), "spawns needs somebody who comes at any time and without limit");

        var bosses = location.spawns.Where(spawn => kinds[spawn.Key].Exists(IsBoss)).ToArray();
        Assert.True(location.bossCoef >= 1, "boss_coef is at least 1");
        // The highest value among the boss entries, or spawnCount where there is no boss. With
        // bosses at 10 and 20 and a spawnCount of 30, boss_order has to be 20. A boss_coef of 10
        // then just fits, and 11 makes 31 and fails.
        var order = bosses.Length == 0 ? location.spawnCount : bosses.Max(static boss => boss.Value);
        Assert.True(location.bossOrder == order, $"boss_order should be {order}");
        Assert.True(bosses.Length == 0 || location.bossOrder + location.bossCoef <= location.spawnCount, "the boss counts for more than are left to come");
    });

    [Fact]
    public void Fights_against_time_have_a_limit() => AuthoredRows.CheckAll(
        "locations",
        Tables.Locations.Items.Where(location => location.sceneType is SceneType.Tower or SceneType.SpecialOrders),
        static location => Assert.True(location.levelTimer != null, "needs a level_timer"));

    /// <summary>
    /// Secret missions are left out, because their enemies stand at spots of their own, which the
    /// next test counts.
    /// </summary>
    [Fact]
    public void Nobody_waits_for_a_place_that_the_street_does_not_have() => AuthoredRows.CheckAll("locations", Tables.Locations.Items.FindAll(static location => !IsSecret(location)), location =>
    {
        var street = new Street(location.scenePath);
        // Places marked bossOnly or flying don't help here, since IsFor wants both marks to equal
        // what is asked.
        Assert.True(street.CountPlaces(IsFor("ShootSpotProvider", boss: false, flying: false)) >= location.maxSpawnCount, "the street has fewer places than max_spawn_count");
        Assert.True(street.CountPlaces(static place => place.Name == "DestructibleSpawnPointConfig") >= location.destructibleExplosivesCount, "there are too many barrels");
        // Special orders name their boss by key, and that boss may be missing from the spawns of
        // the location, so these units are added to the ones checked below.
        var bosses = Tables.SpecialOrders.Items.FindAll(order => order.locationKey == location.key).Select(order => order.bossKey);
        foreach (var unit in Tables.Units.Items.Where(unit => location.spawns.ContainsKey(unit.spawn) || location.spawns.ContainsKey(unit.key) || bosses.Contains(unit.key)))
        {
            var isFlying = unit.type == UnitType.Flying;
            // A boss needs a place marked bossOnly, and an ordinary unit one without the mark.
            // Neither can use the other's.
            Assert.True(street.CountPlaces(IsFor("ShootSpotProvider", IsBoss(unit), isFlying)) > 0, $"{unit.key} has nowhere to stand");
            // A boss on foot comes in by the ordinary ways on the ground. A flying boss needs one
            // marked both flying and onlyFlyingBoss.
            Assert.True(street.CountPlaces(IsWayIn(isFlying, isFlying && IsBoss(unit))) > 0, $"{unit.key} has no way in");
            // Two spots, so that a unit at one of them has another to go to.
            if (unit.canJump || unit.canTeleport)
                Assert.True(street.CountPlaces(static place => place.Name == "TeleportSpotProvider") >= 2, $"{unit.key} has nowhere to jump");
            if (unit.specialBehaviourType == SpecialBehaviourType.Dodging)
                Assert.True(street.CountPlaces(static place => place.Name == "ShootDodgeZoneProvider") > 0, $"{unit.key} has no room to dodge");
        }
    });

    [Fact]
    public void All_who_are_counted_stand_in_a_scene_without_waves() => AuthoredRows.CheckAll("locations", Tables.Locations.Items.Where(IsSecret), location =>
    {
        // The scene's root names its prefab, and the spots are read from that prefab's own XML,
        // without what it inherits.
        var spots = Street.Load((string)Street.Load(location.scenePath).Attribute("prefab")!).Descendants("StealthMissionSpawnSpotProvider").ToArray();
        Assert.True(location.spawnCount == spots.Length && location.bossOrder == spots.Length, $"spawn_count and boss_order should be {spots.Length}, as many as stand in the scene");
        // A spot either takes anybody from spawns or names a unit that exists.
        Assert.All(spots, spot => Assert.True(Has(spot, "randomEnemyFromSpawns") || Tables.Units.TryGet((string)spot.Attribute("specificUnit")!, out _)));
    });

    // A battle has one introduction. A second kind would have to wait for it until a later mission, when the player knows it well.
    [Fact]
    public void No_mission_brings_two_kinds_that_want_to_be_introduced()
    {
        // Grows from mission to mission. This works because Missions comes in order of
        // levelNumber.
        var known = new HashSet<string>();
        AuthoredRows.CheckAll("locations", Missions, mission =>
        {
            // Entries that name a single unit are led back to its group too, as it is the group
            // that is introduced. A group appears here once for each of its units.
            var groups = Tables.Units.Items.Where(unit => mission.spawns.ContainsKey(unit.spawn) || mission.spawns.ContainsKey(unit.key)).Select(static unit => unit.spawn);
            // Add is false for a group met before, so repeats drop out: with A known, the groups
            // A, B, B give just B. ToArray runs this filter once, since a second run would find
            // all of them known.
            var news = groups.Where(group => Tables.UnitSpawns.Get(group).showIntro && known.Add(group)).ToArray();
            Assert.True(news.Length <= 1, $"brings {string.Join(" and ", news)} for the first time, and can introduce only one");
        });
    }

    /// <summary>
    /// The column holds percents, so 0 and 25 pass and 0.25 fails. A fraction above 1, such as
    /// 12.5, passes too.
    /// </summary>
    [Fact]
    public void Shares_of_damage_are_whole_percents() =>
        AuthoredRows.CheckAll("units", Tables.Units.Items, static unit => Assert.False(unit.baseDecreaseDamagePercent > 0 && unit.baseDecreaseDamagePercent < 1, "base_decrease_damage_percent is no share: 25 is a quarter"));

    [Fact]
    public void Neighbours_differ_in_street_light_or_enemies()
    {
        // Pairs each mission with the one before it: 1, 2, 3 become (2, 1) and (3, 2). The first
        // has nothing before it and is not checked.
        var before = Missions.Skip(1).Zip(Missions).ToDictionary(static pair => pair.First, static pair => pair.Second);
        // Either the scene or the set of keys in spawns has to differ. Other values for the same
        // keys don't count as a difference.
        AuthoredRows.CheckAll("locations", before.Keys, mission => Assert.False(
            mission.scenePath == before[mission].scenePath && mission.spawns.Keys.ToHashSet().SetEquals(before[mission].spawns.Keys),
            $"has the same scene and the same enemies as '{before[mission].key}' before it"));
    }

    /// <summary>
    /// The first two checks together make the numbers run 1, 2, 3 and so on, with no repeats and no
    /// gaps.
    /// </summary>
    [Fact]
    public void Missions_are_counted_through_all_chapters() => AuthoredRows.CheckAll("locations", Missions, mission =>
    {
        var twin = Missions.FirstOrDefault(other => other != mission && other.levelNumber == mission.levelNumber);
        // The message is put together even when there is no twin, hence the question mark.
        Assert.True(twin == null, $"has the level_number {mission.levelNumber}, and so has '{twin?.key}'");
        Assert.True(mission.levelNumber == 1 || Missions.Any(other => other.levelNumber == mission.levelNumber - 1), $"has the level_number {mission.levelNumber}, and none has the one before it");
        // The mission itself is counted too. In a chapter with the level numbers 11, 12 and 13,
        // the one with 12 has place 2.
        var place = Missions.Count(other => other.campaignKey == mission.campaignKey && other.levelNumber <= mission.levelNumber);
        Assert.True(mission.mission == place, $"is number {place} of its chapter, and the player reads {mission.mission}");
    });

    // Copies of somebody whom the player doesn't know yet would be worth nothing.
    [Fact]
    public void Every_victory_pays_and_every_second_one_something_to_look_at()
    {
        HashSet<string> known = [.. Tables.Heroes.Items.Where(static hero => hero.isDefault).Select(static hero => hero.key), "Hero_Marta", "Hero_Veil"];
        // Lets the first mission pay plain bucks, as nothing comes before it.
        var wasSpecial = true;
        AuthoredRows.CheckAll("locations", Missions, mission =>
        {
            // Done before the copies are checked, so a mission may bring a hero and copies of the
            // same hero together.
            known.UnionWith(mission.victoryDrops.OfType<HeroDropDef>().Select(static drop => drop.heroKey!));
            var copies = Tables.Heroes.Items.FindAll(hero => mission.currencyRewards.ContainsKey(hero.copyCurrency));
            Assert.True(copies.TrueForAll(hero => known.Contains(hero.key)), "pays copies of somebody whom the player may not know yet");

            var isSpecial = copies.Count > 0 || mission.victoryDrops.Count > 0 || mission.currencyRewards.ContainsKey(CoreConstants.Currencies.BOOSTERS);
            Assert.True(mission.currencyRewards.ContainsKey(CoreConstants.Currencies.BUCKS), "pays no bucks");
            // Fails for the second of two plain missions in a row. Special and plain ones in turn
            // pass, and so do several special ones.
            Assert.True(isSpecial || wasSpecial, "pays neither copies, boosters nor a drop, like the one before it");
            wasSpecial = isSpecial;
        });
    }

    [Fact]
    public void No_street_pays_fewer_bucks_than_the_one_before_it()
    {
        // The pay is read from the model of the running game and not from the row, so the game has
        // to be begun first.
        game.Begin();
        BigDouble before = 0;
        AuthoredRows.CheckAll("locations", Missions.Where(static mission => mission.sceneType == SceneType.Location), mission =>
        {
            var pay = game.Get<LocationsModel>().Get(mission.key).CurrencyRewards[CoreConstants.Currencies.BUCKS];
            Assert.True(pay >= before, $"pays {pay:0} bucks, and the street before it {before:0}");
            before = pay;
        });
    }

    [Fact]
    public void Everything_that_is_read_is_written()
    {
        // The longer text is asked for just where a group is introduced.
        AuthoredRows.CheckTexts("unit_spawns", Tables.UnitSpawns.Items, static group => group.showIntro ? ["UNIT_NAME_" + group.key, "UNIT_INFO_" + group.key] : ["UNIT_NAME_" + group.key]);
        AuthoredRows.CheckTexts("locations", Tables.Locations.Items, static location => [location.description]);
        AuthoredRows.CheckTexts("campaigns", Tables.Campaigns.Items, static chapter => ["CHAPTER_NAME_" + chapter.key, "CHAPTER_STORY_" + chapter.key]);
    }

    static bool IsOpenBattle(LocationDef location) => location.sceneType is SceneType.Location or SceneType.Tower;

    static bool IsSecret(LocationDef location) => location.sceneType is SceneType.Stealth or SceneType.StealthPuzzle;

    /// <summary>
    /// Every dangerType but Normal counts as a boss.
    /// </summary>
    static bool IsBoss(UnitDef unit) => unit.dangerType != UnitDangerType.Normal;

    static Predicate<XElement> IsFor(string provider, bool boss, bool flying) =>
        place => place.Name == provider && Has(place, "bossOnly") == boss && Has(place, "flying") == flying;

    static Predicate<XElement> IsWayIn(bool flying, bool onlyFlyingBoss) =>
        place => place.Name == "SpawnSpotProvider" && Has(place, "flying") == flying && Has(place, "onlyFlyingBoss") == onlyFlyingBoss;

    /// <summary>
    /// An attribute that is missing or has any other text, even "True", counts as not set.
    /// </summary>
    static bool Has(XElement element, string attribute) => (string?)element.Attribute(attribute) == "true";

    /// <summary>The places of a scene. Of several variants of a segment the poorest counts.</summary>
    sealed class Street
    {
        readonly XElement root;
        /// <summary>
        /// One array each for near, mid and far, with the names of the variants that can stand
        /// there.
        /// </summary>
        readonly string[][] segments;

        public Street(string scene)
        {
            var prefab = (string)Load(scene).Attribute("prefab")!;
            root = LoadWhole(prefab);
            var generator = root.Descendants("MapGenerator").Single();
            // The names are split at a comma followed by a space. Without the space, two names
            // would stay one and match no object.
            segments = Array.ConvertAll(["nearSegments", "midSegments", "farSegments"], kind => ((string?)generator.Attribute(kind) ?? throw new ContentException($"content/{prefab}.xml has no {kind}")).Split(", "));
        }

        /// <summary>
        /// Places outside the segments count in full, and each of the three kinds adds its poorest
        /// variant. With 2 places outside, near variants of 3 and 1, a mid one of 2 and far ones of
        /// 4 and 4, the sum is 2 + 1 + 2 + 4 = 9. A variant without such places counts as 0.
        /// </summary>
        public int CountPlaces(Predicate<XElement> isMeant)
        {
            var bySegment = root.Descendants().Where(place => isMeant(place)).ToLookup(FindSegment);
            return bySegment[""].Count() + segments.Sum(variants => variants.Min(variant => bySegment[variant].Count()));
        }

        /// <summary>
        /// Parses the XML anew at each call, so LoadWhole may change the tree that it gets.
        /// </summary>
        public static XElement Load(string address) => XDocument.Load(Path.Combine(Content, address + ".xml")).Root!;

        // With all that it inherits.
        static XElement LoadWhole(string address)
        {
            var own = Load(address);
            // A root without a prefab is the bottom of the chain and ends the recursion.
            if ((string?)own.Attribute("prefab") is not { } basis)
                return own;
            var whole = LoadWhole(basis);
            // The heir's settings replace the inherited ones of the same name, and the rest stay.
            // The generator has to be a direct child of the root.
            foreach (var setting in own.Elements("MapGenerator").Attributes())
                whole.Element("MapGenerator")!.SetAttributeValue(setting.Name, setting.Value);
            // Objects are added beside the inherited ones and not merged by name. Add copies them,
            // because they already have a parent.
            whole.Add(own.Elements("Object"));
            return whole;
        }

        string FindSegment(XElement place)
        {
            // Ancestors start with the nearest, so they are turned round to make a path that
            // begins at the outermost object.
            var parents = place.Ancestors("Object").Select(parent => (string?)parent.Attribute("name")).Reverse();
            var path = string.Join('/', parents);
            // Compares leading characters and takes the first variant that fits, so no variant's
            // name may be the beginning of another's. The empty string stands for a place outside
            // all variants.
            return segments.SelectMany(variants => variants).FirstOrDefault(variant => path.StartsWith(variant, StringComparison.Ordinal)) ?? "";
        }
    }
}
