/*
 * Checks that reaching a required value of a game property reports a milestone, and that it does
 * so once. The table sets two milestones on the same property, Wins, and the tests start an
 * application with the achievements model and raise that property or ask the model about its rows.
 */
using Velmora.CoreAchievements;
using Velmora.GameProperties;
using Velmora.Install;

namespace Velmora.Foundation.Tests.CoreAchievements;

public sealed class CoreAchievementsTests : IDisposable
{
    readonly TestApplication app = new(("Configs/main/core_achievements.txt", """
        ---
        key: "three_wins"
        property: "Wins"
        value: 3
        ---
        key: "five_wins"
        property: "Wins"
        value: 5
        """));

    public void Dispose() => app.Dispose();

    [Fact]
    public void Each_milestone_is_reported_once()
    {
        var reports = new List<string>();
        app.Start(ScriptableModuleFactory.Model<CoreAchievementsModel>());
        var events = new ReportedEvents(app);
        for (var win = 1; win <= 6; win++)
        {
            // The frame after the command lets the model notice the change. Wins 3 and 5 report a
            // milestone; 4 and 6 stay silent although the earlier values are still exceeded.
            app.Execute(new IncrementGamePropertyIntCommand("Wins", 1));
            app.Host.Frame();
            reports.Add(string.Join(' ', events.Take()));
        }
        Assert.Equal(["", "", "core_achievement_done achievement=three_wins", "", "core_achievement_done achievement=five_wins", ""], reports);
        // A reached milestone is remembered as a boolean property named by its key.
        Assert.True(app.Get<GamePropertiesModel>().Get((BoolGamePropertyName)"three_wins"));
    }

    [Fact]
    public void A_milestone_tells_what_it_takes()
    {
        app.Start(ScriptableModuleFactory.Model<CoreAchievementsModel>());
        var milestones = app.Get<CoreAchievementsModel>();

        Assert.Equal(("Wins", 5), (milestones.GetProperty("five_wins"), milestones.GetRequiredValue("five_wins")));
        Assert.Throws<InvalidOperationException>(() => milestones.GetProperty("ten_wins"));
    }
}
