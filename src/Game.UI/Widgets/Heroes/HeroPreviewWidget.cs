/*
 * Introduces one hero on a full view: the picture of a preview camera, the rarity badge, and a row
 * with the hero's skills and weapon. A sound chosen by rarity plays when the state starts. Claim
 * ends the presentation, and closing by other means leads to it too, so the preview is completed
 * either way.
 */
using Engine.Cameras;
using Engine.Canvas;
using Engine.Ecs;
using Engine.Widgets.Layout;
using Engine.Widgets.Routes;
using Game.Domain.Heroes;
using Game.Domain.Skills;
using Game.ECS.Systems.Heroes;
using Game.UI.Views.Heroes;
using Game.UI.Widgets.Skills;
using Game.UI.Widgets.Weapons;
using Velmora.Sounds;

namespace Game.UI.Widgets.Heroes;

/// <summary>Presents a hero whom the player has just got.</summary>
public sealed class HeroPreviewWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;

    public Action? OnClose { get; init; }
}

sealed class HeroPreviewState : ViewState<HeroPreviewWidget>, IHeroPreviewState, ICloseable
{
    const float CardGap = 14;

    [Inject] readonly SkillsModel skills;
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly HeroPreviewSystem previews;
    [Inject] readonly World world;

    public HeroPreviewState()
    {
        SkillAndWeaponPanelState = CreateChild(BuildSkillsAndWeapon);
        HeroRarityPanelState = CreateChild(() => new RowWidget(new HeroRarityBadgeWidget(Hero.Rarity)) { Align = Alignment.Centre, Fills = true });
    }

    public override WidgetViewReference View => UiConstants.Views.Heroes.HeroPreview;

    public string HeroKey => Hero.Key;

    /// <summary>
    /// Null as long as the system has no root for this stage, so readers must cope with a missing
    /// picture.
    /// </summary>
    public Camera? HeroCamera => previews.GetPreviewRoot(HeroPreviewSystem.PreviewRootType.HeroFirstPreview)?.camera;

    public IState SkillAndWeaponPanelState { get; }

    public IState HeroRarityPanelState { get; }

    HeroModel Hero => heroes.GetByGuid(Widget.HeroGuid);

    public void Claim()
    {
        // The preview is completed before the owner hears of the closing, so that whatever OnClose
        // opens next finds it done.
        world.Execute(new CompleteHeroPreviewCommand(Hero.Guid));
        Widget.OnClose?.Invoke();
    }

    /// <summary>
    /// Leaving without a tap on the claim button must complete the preview as well; otherwise the
    /// command would not be sent.
    /// </summary>
    void ICloseable.Close() => Claim();

    // The rarer the hero, the grander; a plus makes no difference.
    protected override void InitState() =>
        InterfaceSounds.Play("reveal_" + Hero.Rarity.ToString().Replace("Plus", "").ToLowerInvariant());

    RowWidget BuildSkillsAndWeapon()
    {
        // The skills come first and the weapon closes the row. A hero with no ordinary skills
        // still gets the weapon's card.
        var cards = skills.FindOrdinary(HeroKey)
            .Select(skill => new SkillItemWidget(skill.Guid, Hero.Guid) { ViewReference = UiConstants.Views.Skills.ItemPreviewUnlocked });
        return new RowWidget([.. cards, new WeaponItemWidget(Hero.WeaponKey, Hero.Guid)]) { Align = Alignment.Centre, Gap = CardGap, Fills = true };
    }
}
