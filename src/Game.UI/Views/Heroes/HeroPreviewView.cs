/*
 * Presents one hero through a camera picture, with a panel for skills and weapon and another for
 * rarity, and passes the claim event to the state's Claim.
 */
using Engine.Cameras;

namespace Game.UI.Views.Heroes;

public interface IHeroPreviewState
{
    string HeroKey { get; }

    /// <summary>
    /// May be null, and Render hands it to the picture as it is, so a state without a camera also
    /// replaces the one set before.
    /// </summary>
    Camera? HeroCamera { get; }

    IState SkillAndWeaponPanelState { get; }

    IState HeroRarityPanelState { get; }

    void Claim();
}

public sealed class HeroPreviewView : AutoView<IHeroPreviewState>
{
    [ViewPart] readonly CameraPicture heroPicture;
    [ViewPart] readonly ViewPanel skillAndWeaponPanel;
    [ViewPart] readonly ViewPanel heroRarityPanel;

    protected override AutoViewVariableBinding[] Variables => [this.Variable("hero_key", () => State.HeroKey, "Hero_Marta")];

    protected override AutoViewEventBinding[] Events => [this.Event("claim", () => State.Claim())];

    protected override void Render()
    {
        base.Render();
        heroPicture.Camera = State.HeroCamera;
        skillAndWeaponPanel.Render(State.SkillAndWeaponPanelState);
        heroRarityPanel.Render(State.HeroRarityPanelState);
    }
}
