/*
 * Holds the tutorials by key, gives names to some of them, and publishes their completion to the
 * shared formulas. Through these variables the conditions of one tutorial can depend on another,
 * because TutorialModel builds its own formula context on the same shared one.
 */
using Velmora.ExpressionParser;

namespace Game.Domain.Tutorials;

public sealed class TutorialsModel : KeyedSingleInstanceModel<TutorialDef, TutorialData, TutorialModel>
{
    public TutorialsModel(Lifetime lifetime, LookupCollection<TutorialDef> defs, GameData gameData, AppSharedFormulaContext formulas)
        : base(lifetime, defs, gameData.Tutorials.Lookup)
    {
        // A tutorial with the key "abc" gets the variable abc_completed, which is 1 once it is
        // completed and 0 before. The function reads IsCompleted when it is called, so the value
        // isn't fixed at registration. Renaming a key also renames its variable, and formulas that
        // use the old name must follow.
        ProcessEach(lifetime, tutorial => formulas.RegisterVariable($"{tutorial.Key}_completed", () => tutorial.IsCompleted ? 1 : 0));
    }

    public TutorialModel StealthShootingTip => Get(CoreConstants.Tutorials.STEALTH_SHOOTING_TIP);
    public TutorialModel PuzzleTip => Get(CoreConstants.Tutorials.PUZZLE_TIP);
    public TutorialModel GatherTeam => Get(CoreConstants.Tutorials.GATHER_TEAM);
    public TutorialModel ThrowGrenade => Get(CoreConstants.Tutorials.THROW_GRENADE);
    public TutorialModel ShootingTip => Get(CoreConstants.Tutorials.SHOOTING_TIP);
    public TutorialModel TakeCoverTip => Get(CoreConstants.Tutorials.TAKE_COVER);
    public TutorialModel UseAbility => Get(CoreConstants.Tutorials.USE_ABILITY);
    public TutorialModel Quests => Get(CoreConstants.Tutorials.OPEN_QUESTS);
    public TutorialModel Upgrades => Get(CoreConstants.Tutorials.UPGRADES);
    public TutorialModel SpecialQuests => Get(CoreConstants.Tutorials.SPECIAL_QUESTS);
    /// <summary>
    /// Some names differ from their constants: this one stands for FUSE, and SpecialOrders for
    /// SPECIAL_MISSION.
    /// </summary>
    public TutorialModel TierUp => Get(CoreConstants.Tutorials.FUSE);
    public TutorialModel Equipment => Get(CoreConstants.Tutorials.EQUIPMENT);
    public TutorialModel SpecialOrders => Get(CoreConstants.Tutorials.SPECIAL_MISSION);
    public TutorialModel AutoCast => Get(CoreConstants.Tutorials.AUTO_CAST_UNLOCK);
    public TutorialModel AutoShoot => Get(CoreConstants.Tutorials.AUTO_SHOOT_UNLOCK);
    public TutorialModel BaseDefence => Get(CoreConstants.Tutorials.BASE_DEFENCE);
    public TutorialModel Burst => Get(CoreConstants.Tutorials.BURST);
}
