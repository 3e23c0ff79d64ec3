/*
 * Samples the running game about every 0.3 seconds and records when each tutorial's text was on
 * screen and whether its task was then achieved. The constructor builds one Lesson per tutorial
 * and starts Watch, which calls Look over and over. Look updates the round counter and the
 * remembered scene first, then each lesson, whose success is judged by its entry in FirstActions
 * or, lacking one, by the tutorial's own progress outside the hub. Callers only read the results,
 * which are as old as the last look.
 */
using Engine.Tasks;
using Game.Domain;
using Game.Domain.Definitions;
using Game.Domain.Equipment;
using Game.Domain.MainTabs;
using Game.Domain.Summons;
using Game.Domain.Teams;
using Game.Domain.Tutorials;
using Velmora.GameProperties;
using Velmora.Localization;
using static Game.Domain.CoreConstants.Tutorials;

namespace Game.Players;

/// <summary>Notes the lessons that a player can read, and whether they could then do what these teach.</summary>
public sealed class LessonLog
{
    const float SecondsToLook = 0.3f;

    // All other lessons are over when the player has done in the battle what they ask for.
    static readonly Dictionary<string, Func<WholeGame, bool>> FirstActions = new()
    {
        [GATHER_TEAM] = static game => game.Get<TeamsModel>().Get(CoreConstants.Teams.TUTORIAL_TEAM_4).Heroes.Any(static hero => hero.Key == "Hero_Girl_17"),
        [OPEN_SUMMON] = static game => game.Get<SummonsModel>().SummonsDropCount == 1,
        [PURCHASE_SUMMON] = static game => game.Get<SummonsModel>().SummonsDropCount > 10,
        [OPEN_QUESTS] = static game => game.Reads("QUESTS_TITLE"),
        [SPECIAL_QUESTS] = static game => game.Reads("QUESTS_TITLE"),
        [FIRST_DEFEAT] = static game => IsOn(game, CoreConstants.MainTabs.HEROES),
        [UPGRADES] = static game => game.Heroes.UnlockedValues.Any(static hero => hero.Lvl > 1),
        [FUSE] = static game => game.Heroes.GetByKey(CoreConstants.Heroes.LollyQuin) is { } lolly && lolly.Tier > lolly.InitialTier,
        [EQUIPMENT] = static game => game.Get<EquippedSlotsModel>().Values.Any(static slot => !slot.IsEmpty),
        [SPECIAL_MISSION] = static game => IsOn(game, CoreConstants.SecondaryTabs.SPECIAL_ORDERS) && game.Sees("start"),
        [BASE_DEFENCE] = static game => IsOn(game, CoreConstants.SecondaryTabs.ENDLESS_TOWER) && game.Sees("start"),
        [BURST] = static game => game.Reads("POPUP_BURST_MENU"),
        [AUTO_SHOOT_UNLOCK] = static game => game.Get<GamePropertiesModel>().Get(GameProperties.Booleans.PlayerAutoAim),
        [AUTO_CAST_UNLOCK] = static game => game.Get<GamePropertiesModel>().Get(GameProperties.Booleans.PlayerAutoCast),
    };

    readonly WholeGame game;
    readonly Lesson[] lessons;
    /// <summary>
    /// The scene at the previous look, so that Look can tell an arrival in the hub from a stay
    /// there.
    /// </summary>
    SceneType scene;

    // A round is a stay in the hub and the battle after it.
    int rounds;

    public LessonLog(WholeGame game)
    {
        this.game = game;
        lessons = [.. game.Get<TutorialsModel>().Values.Select(static step => new Lesson(step))];
        // This must come last: Watch runs its first Look before it first waits, and that needs
        // both the game and the lessons.
        Watch().Forget();
    }

    public IReadOnlyList<Lesson> All => lessons;

    /// <summary>Whether the player can read it.</summary>
    public bool IsTold(string key) => Array.Exists(lessons, lesson => lesson.Key == key && lesson.IsTold);

    /// <summary>Whether the player has read it by now.</summary>
    public bool WasTold(string key) => Array.Exists(lessons, lesson => lesson.Key == key && lesson.Minutes.Count > 0);

    async Task Watch()
    {
        while (true)
        {
            Look();
            await Wait.RealSeconds(SecondsToLook);
        }
    }

    void Look()
    {
        // Compares with the previous look, so the remembered scene may be overwritten only
        // afterwards. A visit to the hub that falls between two looks is not counted.
        if (game.Scene == SceneType.Hub && scene != SceneType.Hub)
            rounds++;
        scene = game.Scene;
        foreach (var lesson in lessons)
        {
            lesson.IsTold = Array.Exists(lesson.Texts, game.Sees);
            // A text that stays up, or shows again in the same round, adds one entry only. Seen in
            // the hub and again in the following battle it counts once; after the next return to
            // the hub it counts anew.
            if (lesson.IsTold && lesson.LastRound != rounds)
            {
                lesson.LastRound = rounds;
                lesson.Minutes.Add(game.Host.Clock.UnscaledTime / 60);
            }
            // Once true it stays true, even if the condition later lapses. Nothing counts before
            // the lesson was told, though both may happen in the same look.
            lesson.HasSucceeded |= lesson.Minutes.Count > 0 && HasSucceeded(lesson.Step);
        }
    }

    /// <summary>
    /// With no tab selected the key is null, which equals no tab, so the answer is false.
    /// </summary>
    static bool IsOn(WholeGame game, string tab) => game.Get<MainTabsModel>().SelectedTab?.Key == tab;

    // Back in the hub, whatever a won battle was to teach counts as known.
    bool HasSucceeded(TutorialModel step) =>
        FirstActions.TryGetValue(step.Key, out var isDone) ? isDone(game) : scene != SceneType.Hub && (step.FinishedAtLocation || step.IsCompleted);

    public sealed class Lesson
    {
        internal Lesson(TutorialModel step)
        {
            Step = step;
            string[] keys = [$"TUTORIAL_{Key}", $"TUTORIAL_{Key}_Aiming", $"ALERT_MESSAGE_{step.Def.alertKey}"];
            // Keys without an English text are dropped. A lesson left with none is never told, and
            // so never succeeds.
            Texts = [.. keys.Select(static key => LocalizationService.TryLocalize(key, "EN", out var text) ? text : null).OfType<string>()];
        }

        public string Key => Step.Key;

        /// <summary>When it was told, once for each round.</summary>
        public List<double> Minutes { get; } = [];

        public bool HasSucceeded { get; internal set; }

        internal TutorialModel Step { get; }

        internal string[] Texts { get; }

        internal bool IsTold { get; set; }

        /// <summary>
        /// No round has the number -1, so the first sighting is noted even while the counter is
        /// still 0.
        /// </summary>
        internal int LastRound { get; set; } = -1;
    }
}
