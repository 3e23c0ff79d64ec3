/*
 * Shows a hero's burst and the skill tied to it, and answers a tap. The burst is looked up by hero
 * key and the skill by the burst's key, so both are null for a hero without a burst. The view's
 * properties then fall back to plain values.
 */
using Engine.Ecs;
using Engine.Reactive;
using Game.Domain.Bursts;
using Game.Domain.Skills;
using Game.Domain.Tutorials;
using Game.ECS.Events;
using Game.UI.Flows.Heroes;
using Game.UI.Views.Bursts;
using static Game.Domain.CoreConstants.AlertNotifications;

namespace Game.UI.Widgets.Bursts;

/// <summary>The card of a hero's burst. A tap opens its upgrades.</summary>
public sealed class BurstItemWidget(string heroKey) : StatefulWidget
{
    public string HeroKey => heroKey;
}

sealed class BurstItemState : ViewState<BurstItemWidget>, IBurstItemState
{
    [Inject] readonly BurstsModel burstsModel;
    [Inject] readonly SkillsModel skillsModel;
    [Inject] readonly TutorialsModel tutorialsModel;
    [Inject] readonly World world;
    [Inject] readonly EventChannel<AlertNotificationEvent> toasts;

    readonly Computed<BurstModel?> burst;
    readonly Computed<SkillModel?> skill;

    public BurstItemState()
    {
        burst = new(StateLifetime, FindBurst);
        skill = new(StateLifetime, FindSkill);
    }

    public override WidgetViewReference View => UiConstants.Views.Bursts.BurstItem;

    public bool HasBurst => Burst != null;

    public bool HasSkill => skill.Value != null;

    /// <summary>
    /// The fallback only keeps the key from being null; HasSkill tells whether there is a skill.
    /// </summary>
    public string SkillKey => skill.Value?.Key ?? CoreConstants.Skills.DEADLY_BLOW;

    public int BurstLvl => Burst?.Lvl ?? 0;

    public int RequireTier => Burst?.UnlockTier ?? 0;

    public bool IsUnlocked => Burst?.IsUnlocked ?? false;

    /// <summary>
    /// False without a burst, and also when the burst has no hero.
    /// </summary>
    public bool Notify => Burst is { Hero: { } hero } && burstsModel.IsUpgradeDueTo(hero);

    BurstModel? Burst => burst.Value;

    public void OpenBurst()
    {
        if (Burst == null)
            return;
        // The tutorial decides here, not IsUnlocked: once it is active or completed, a locked
        // burst opens its menu too.
        if (tutorialsModel.Burst.IsCompletedOrActive)
            world.InitiateFlow(new OpenBurstMenuFlow(Burst.Key));
        else
            toasts.NextFrame(AlertNotificationEvent.Refusal(COMPLETE_SPECIAL_SPY_QUESTS, RequireTier));
    }

    BurstModel? FindBurst() => burstsModel.TryGet(Widget.HeroKey, out var found) ? found : null;

    /// <summary>
    /// Reads Burst first, so a missing burst never reaches the skill lookup.
    /// </summary>
    SkillModel? FindSkill() => Burst == null ? null : skillsModel.FindByBurst(Burst.Key);
}
