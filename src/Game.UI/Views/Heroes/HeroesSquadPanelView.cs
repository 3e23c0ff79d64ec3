using Velmora.Numerics;

namespace Game.UI.Views.Heroes;

public interface IHeroesSquadPanelState
{
    BigDouble Power { get; }

    IState HeroStatePanel { get; }
}

public sealed class HeroesSquadPanelView : AutoView<IHeroesSquadPanelState>
{
    [ViewPart] readonly ViewPanel heroPanel;

    protected override AutoViewVariableBinding[] Variables => [this.Variable("power", () => State.Power, 647)];

    protected override void Render()
    {
        base.Render();
        heroPanel.Render(State.HeroStatePanel);
    }
}
