/*
 * Shows one hero on a stage, with either the gear menu or the full model preview in front, and
 * lets the player leaf through all heroes in a ring. The guid in heroGuid says who is shown; Enter
 * sets it and prepares the stage, and Turn clears the old hero away before entering the next. The
 * neighbours are prepared in the background meanwhile. Each hero entered is cleaned up again, by
 * Turn or, for the last one, by Dispose.
 */
using Engine.Ecs;
using Engine.Reactive;
using Engine.Tasks;
using Engine.Widgets.Layout;
using Game.Domain.Heroes;
using Game.Domain.Teams;
using Game.ECS.Components.Heroes;
using Game.ECS.Scripts;
using Game.ECS.Systems.Heroes;
using Game.UI.Widgets.Screens;
using static Game.ECS.Systems.Heroes.HeroPreviewSystem;

namespace Game.UI.Widgets.Heroes;

/// <summary>The screen on which the player looks after one hero after the other.</summary>
public sealed class HeroesMenuItemScreenWidget(string heroGuid) : StatefulWidget
{
    public string HeroGuid => heroGuid;

    public Action? OnClose { get; init; }
}

sealed class HeroItemMenuState : HigherOrderState<HeroesMenuItemScreenWidget>
{
    /// <summary>
    /// Heroes are set up on the same stage whose camera HeroStageWidget shows; with two different
    /// values the screen would not show the hero entered.
    /// </summary>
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

    /// <summary>
    /// Assigned here because a field initializer can't refer to an instance method.
    /// </summary>
    public HeroItemMenuState() => allHeroes = new(StateLifetime, FindAllHeroes);

    HeroModel Hero => heroes.GetByGuid(heroGuid.Value);

    protected override void InitState()
    {
        heroGuid.Value = Widget.HeroGuid;
        // Step 0 looks the hero up in the list itself. A guid that isn't there leads to the first
        // hero, and Enter then corrects heroGuid.
        Enter(Neighbour(0));
        // Not awaited: the screen opens at once while the others are still being prepared.
        PrepareOthers().Forget();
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
        // The order matters. The neighbour is found before the command can change the list, and
        // both the command and the cleanup need the guid of the hero being left, which Enter
        // overwrites.
        var next = Neighbour(step);
        world.Execute(new UpdateViewedHeroCommand(heroGuid.Value));
        previews.CleanupPreview(heroGuid.Value);
        Enter(next);
    }

    // After the last hero comes the first.
    HeroModel Neighbour(int step)
    {
        // Adding the length keeps the index from going below zero: with 8 heroes, one step back
        // from 0 gives (0 - 1 + 8) % 8 = 7. The list must not be empty, and a step back must not
        // exceed its length.
        var all = allHeroes.Value;
        var index = Math.Max(0, Array.FindIndex(all, hero => hero.Guid == heroGuid.Value));
        return all[(index + step + all.Length) % all.Length];
    }

    void Enter(HeroModel hero)
    {
        heroGuid.Value = hero.Guid;
        previews.InitializePreview(heroGuid.Value, Stage);
        previews.React(heroGuid.Value, HeroReaction.Greet);
    }

    // One after the other, the nearest first, so that players who leaf quickly don't see an empty stage.
    async Task PrepareOthers()
    {
        // Half the length in both directions covers the ring: with 5 heroes and the first one
        // shown, the order is 1, 4, 2, 3. The array is complete before the first wait, so leafing
        // on doesn't alter it.
        HeroModel[] others = [.. Enumerable.Range(1, allHeroes.Value.Length / 2).SelectMany(step => new[] { Neighbour(step), Neighbour(-step) })];
        // Asked before each hero, since the screen may have been closed during the last wait.
        foreach (var hero in others)
            if (!StateLifetime.IsDisposed)
                await previews.PrepareAhead(hero.Guid);
    }

    void SwitchPreview()
    {
        // Flipped first, because the background and the rotation below follow the new value. The
        // hero can be rotated by input only in the full preview.
        previewEnabled.Value = !previewEnabled.Value;
        previews.ChangeBackground(heroGuid.Value, previewEnabled.Value ? BackgroundTypes.Purple : BackgroundTypes.Blue);
        previews.ToggleInputRotation(heroGuid.Value, previewEnabled.Value);
    }

    // First the campaign's team, then whoever else has been won, then those who are still to come.
    HeroModel[] FindAllHeroes()
    {
        // True sorts after false, so the descending order puts unlocked heroes first. Equal ones
        // go by key, compared ordinally so that the order is the same in every language.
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
