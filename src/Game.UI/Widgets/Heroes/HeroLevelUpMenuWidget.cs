using Game.Domain.Heroes;
using Game.Domain.Skills;
using Game.ECS.Systems.CustomButton;
using Game.UI.Views.Heroes;
using Game.UI.Widgets.Buttons;

namespace Game.UI.Widgets.Heroes;

/// <summary>What the next level of a hero brings, and the button that buys it. Held down, it goes on buying.</summary>
public sealed class HeroLevelUpMenuWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;
}

sealed class HeroLevelUpMenuState : HeroGrowthMenuState<HeroLevelUpMenuWidget>, IHeroLevelUpMenuState
{
    const float FirstInterval = 1;
    const float IntervalStep = 0.1f;

    [Inject] readonly CustomButtonSystem buttons;

    // The button reports that it is held again and again. What has ended must not begin anew before the finger is lifted.
    bool hasHoldEnded;

    public override WidgetViewReference View => UiConstants.Views.Heroes.HeroesLevelUpMenu;

    public string Rarity => Hero.Rarity.ToString();

    public override string Obstacle => HeroObstacle.OfLevel(Hero);

    public int SkillReachLevel => SkillRequirements.ReachLvl;

    public int Level => Hero.Lvl;

    public int NextLevel => AtMaxLevel ? Slot!.MaxLvl : Level + 1;

    public int Tier => Hero.Tier;

    public string LevelUpAvailability => (Slot?.LevelUpAvailability.Type ?? HeroLevelUpAvailabilityType.NotInSquad).ToString();

    public bool CanLevelUp => Slot?.LevelUpAvailability.Type == HeroLevelUpAvailabilityType.Available;

    public bool AtMaxLevel => Slot is { AtMaxLevel: true };

    public int LevelRange => CoreConstants.Heroes.MAX_MIN_LEVEL_RANGE;

    protected override string HeroGuid => Widget.HeroGuid;

    protected override bool IsComplete => AtMaxLevel;

    SquadSlotModel? Slot => Hero.Slot;

    string HoldKey => "LevelUp" + Widget.HeroGuid;

    // The skill that the next level unlocks or improves.
    SkillModel? CurrentLevelUpSkill =>
        skills.FindByHeroKey(HeroKey).Find(skill => skill.UpgradesByLevel && skill.Levels[skill.NextLevelIndexClamped] == Level + 1);

    protected override void InitState() => StateLifetime.Register(Release);

    protected override SkillRequirements FindSkillRequirements() => skills.GetLevelSkillRequirements(HeroKey);

    protected override Widget BuildHero() => new HeroItemWidget(Widget.HeroGuid)
    {
        HideNotify = true,
        HideLvl = true,
        ViewReference = UiConstants.Views.Heroes.HeroBanner,
    };

    protected override CostButtonWidget BuildCostButton() => new(UiConstants.ButtonKeys.LEVEL_UP, Slot is { AtMaxLevel: false } slot ? slot.Price : [])
    {
        OnBuy = LevelUp,
        OnHold = Hold,
        OnRelease = Release,
        Interactable = CanLevelUp,
        CostsAxisCount = 2,
        ViewReference = UiConstants.Views.Heroes.HeroLevelUpCostBtn,
        CostCurrencyViewReference = UiConstants.Views.Currencies.CurrencyCostBig,
    };

    void Hold()
    {
        if (!hasHoldEnded)
            buttons.Hold(Repeat, HoldKey, FirstInterval, IntervalStep);
    }

    void Release()
    {
        buttons.Release(HoldKey);
        hasHoldEnded = false;
    }

    void Repeat()
    {
        var isNews = CurrentLevelUpSkill != null;
        if (!IsCovered)
            LevelUp();
        if (!isNews && !IsCovered && CanLevelUp)
            return;
        buttons.Release(HoldKey);
        hasHoldEnded = true;
    }

    // Whether a skill is new or better can only be told before the level has changed.
    void LevelUp()
    {
        if (!CanLevelUp)
            return;
        if (CurrentLevelUpSkill is { } skill)
            Announce(skill);
        world.Execute(new LevelUpHeroCommand(Widget.HeroGuid, SpendCurrency: true));
    }
}
