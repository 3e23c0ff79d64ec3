using Engine.Ecs;
using Engine.Reactive;
using Engine.Widgets.Layout;
using Game.Domain.Heroes;
using Game.Domain.Teams;
using Game.ECS.Components.Heroes;
using Game.ECS.Scripts;
using Game.ECS.Systems.Heroes;
using Game.UI.Widgets.Screens;
using static Game.ECS.Systems.Heroes.HeroPreviewSystem;

namespace Game.UI.Widgets.Heroes;

/// The screen on which the player looks after one hero after the other.
public sealed class HeroesMenuItemScreenWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;

    public Action? OnClose { get; init; }
}

sealed class HeroItemMenuState : HigherOrderState<HeroesMenuItemScreenWidget>
{
    const PreviewRootType Stage = PreviewRootType.HeroStatsView;
    const float FadeSeconds = 0.25f;

    [Inject] readonly HeroPreviewSystem previews;
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly TeamsModel teams;
    [Inject] readonly World world;

    readonly Atom<bool> previewEnabled = new(false);

    // Not the place in the list: that may change while the hero is looked at.
    readonly Atom<string> heroGuid = new("");
    readonly Computed<HeroModel[]> allHeroes;

    public HeroItemMenuState() => allHeroes = new(StateLifetime, FindAllHeroes);

    HeroModel Hero => heroes.GetByGuid(heroGuid.Value);

    int CurrentHeroIndex => Math.Max(0, Array.FindIndex(allHeroes.Value, hero => hero.Guid == heroGuid.Value));

    protected override void InitState()
    {
        heroGuid.Value = Widget.HeroGuid;
        Enter(CurrentHeroIndex);
    }

    protected override void Dispose() => previews.CleanupPreview(heroGuid.Value);

    protected override Widget Build(BuildContext context) => new ScreenWidget
    {
        ViewReference = UiConstants.Views.Heroes.HeroPreviewScreen,
        OnClose = Widget.OnClose,
        Content = new StackWidget(
            new HeroStageWidget(Stage),
            new CrossFade(
                new HeroGearMenuWidget(Hero.Guid, previewEnabled.Value)
                {
                    OnSwitchPreview = SwitchPreview,
                    OnSelectNext = SelectNextHero,
                    OnSelectPrevious = SelectPreviousHero,
                },
                new HeroFullModelPreviewWidget(Hero.Guid, previewEnabled.Value) { OnSwitchPreview = SwitchPreview })
            {
                ShowsSecond = previewEnabled.Value,
                Seconds = FadeSeconds,
                ReverseSeconds = FadeSeconds,
            }),
    };

    void SelectNextHero() => Turn(1);

    void SelectPreviousHero() => Turn(-1);

    void Turn(int step)
    {
        var count = allHeroes.Value.Length;
        var next = (CurrentHeroIndex + step + count) % count;
        world.Execute(new UpdateViewedHeroCommand(heroGuid.Value));
        previews.CleanupPreview(heroGuid.Value);
        Enter(next);
    }

    void Enter(int index)
    {
        heroGuid.Value = allHeroes.Value[index].Guid;
        previews.InitializePreview(heroGuid.Value, Stage);
        previews.React(heroGuid.Value, HeroReaction.Greet);
    }

    void SwitchPreview()
    {
        previewEnabled.Value = !previewEnabled.Value;
        previews.ChangeBackground(heroGuid.Value, previewEnabled.Value ? BackgroundTypes.Purple : BackgroundTypes.Blue);
        previews.ToggleInputRotation(heroGuid.Value, previewEnabled.Value);
    }

    // First the campaign's team, then whoever else has been won, then those who are still to come.
    HeroModel[] FindAllHeroes()
    {
        var team = teams.CampaignTeam;
        return
        [
            .. team.Heroes,
            .. heroes.Values
                .Where(hero => !team.IsInTeam(hero.Guid))
                .OrderByDescending(static hero => hero.IsUnlocked)
                .ThenBy(static hero => hero.Key, StringComparer.Ordinal),
        ];
    }
}
