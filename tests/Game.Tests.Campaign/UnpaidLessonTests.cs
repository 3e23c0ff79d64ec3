using Game.Domain;
using Game.Domain.Bursts;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Items;
using Game.Domain.Locations;
using Game.Domain.Summons;
using Game.Domain.Tutorials;
using Game.UI.Flows.Hub;
using Velmora;
using Velmora.GameProperties;

namespace Game.Tests.Campaign;

/// <summary>The lessons in a saved game of an older version, whose missions paid something else.</summary>
public sealed class UnpaidLessonTests : IDisposable
{
    readonly WholeGame game = new();

    public void Dispose()
    {
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(CoreConstants.Tutorials.OPEN_SUMMON, 1, "Boosters", 1)]
    [InlineData(CoreConstants.Tutorials.UPGRADES, 2, "Bucks", 1000)]
    [InlineData(CoreConstants.Tutorials.PURCHASE_SUMMON, 5, "Boosters", 1)]
    [InlineData(CoreConstants.Tutorials.FUSE, 6, "Hero_Lolly_Quin_Copy", 2)]
    [InlineData(CoreConstants.Tutorials.EQUIPMENT, 7, null, 0)]
    [InlineData(CoreConstants.Tutorials.BURST, 19, "Protein", 10)]
    public void A_lesson_waits_until_its_first_step_can_be_paid(string key, int missions, string? currency, int price)
    {
        if (key == CoreConstants.Tutorials.EQUIPMENT)
        {
            game.ChangeContent("Configs/main/locations.txt", "\nvictory_drops:", "\n# ");
            game.Restart();
        }
        var lesson = game.Get<TutorialsModel>().Get(key);
        Win(missions, key);
        if (key == CoreConstants.Tutorials.BURST)
            OpenBurst(CoreConstants.Heroes.John);
        game.Execute(new SyncGamePropertiesCommand());
        if (currency != null)
            game.Have(currency, 0);
        game.EnterHub();
        game.RunUntil(() => lesson.IsActive, beforeEachFrame: ReadNews);

        var isTold = false;
        for (var second = 0; second < 10; second++)
        {
            ReadNews();
            if (key == CoreConstants.Tutorials.UPGRADES && App.ExecutingFlow == null)
                game.World.InitiateFlow(new SwitchTabFlow(CoreConstants.MainTabs.HEROES));
            game.Run(1);
            isTold |= game.Reads("TUTORIAL_" + key);
        }
        Assert.Equal((false, true), (isTold, lesson.IsActive));

        if (currency != null)
            game.Have(currency, price);
        else
            game.Execute(new CreateItemCommand("AR_Body", ItemsRarity.Common));
        game.RunUntil(() => game.Reads("TUTORIAL_" + key), beforeEachFrame: ReadNews);
    }

    [Fact]
    public void The_burst_is_explained_when_somebody_of_the_squad_has_one()
    {
        var lesson = game.Get<TutorialsModel>().Get(CoreConstants.Tutorials.BURST);
        Win(19, lesson.Key);
        OpenBurst("Hero_Otto");
        game.Have("Protein", 10);
        game.EnterHub();
        game.RunUntil(() => lesson.IsActive && App.ExecutingFlow == null, beforeEachFrame: ReadNews);
        game.Run(3);
        Assert.False(game.Reads("TUTORIAL_" + lesson.Key));

        OpenBurst(CoreConstants.Heroes.LollyQuin);
        game.RunUntil(() => game.Reads("TUTORIAL_" + lesson.Key));
        game.Tap("Continue");
        game.RunUntil(() => game.Reads("HERO_NAME_" + CoreConstants.Heroes.LollyQuin));
    }

    [Fact]
    public void The_radio_is_explained_first_and_ten_calls_after_it()
    {
        Win(5, CoreConstants.Tutorials.OPEN_SUMMON, CoreConstants.Tutorials.PURCHASE_SUMMON);
        game.Have("Boosters", 10);
        game.EnterHub();
        game.RunUntil(() => game.Sees("Call for help"), beforeEachFrame: ReadNews);
        game.Tap("Call for help");
        game.Tap("Click the box!");
        game.Tap("Collect");
        game.RunUntil(() => game.Reads("TUTORIAL_" + CoreConstants.Tutorials.PURCHASE_SUMMON), beforeEachFrame: ReadNews);
        game.Tap("Continue");
        game.Tap("spotlight");
        game.OpenSummonBox();
        Assert.Equal((10, 0), (game.Get<SummonsModel>().SummonsDropCount, game.Balance("Boosters")));
    }

    // All other lessons are over.
    void Win(int missions, params string[] lessons)
    {
        foreach (var other in game.Get<TutorialsModel>().Values.Where(other => !lessons.Contains(other.Key) && other.Placement != TutorialPlacement.Location))
            game.Execute(new CompleteTutorialCommand(other.Key));
        foreach (var mission in game.Get<LocationsModel>().Values.Where(mission => mission.CampaignKey != null && mission.LevelNumber <= missions))
        {
            game.Execute(new EncounterLocationSpawnerCommand(mission.Key));
            game.Execute(new CompleteLocationCommand(mission.Key));
        }
    }

    void OpenBurst(string heroKey)
    {
        var hero = game.Heroes.GetByKey(heroKey)!;
        while (!hero.AtMaxTier && !game.Get<BurstsModel>().Get(heroKey).IsUnlocked)
            game.Execute(new UpgradeHeroTierCommand(hero.Guid));
    }

    // New tabs, heroes and chapters are announced first.
    void ReadNews() => game.TapIfSeen("Continue", "claim");
}
