/*
 * Plays both starts in one process: the first holds the data folder and listens, the second hands
 * its link over through that folder. The link reaches LinkOpened only when the task loop runs.
 */
using Engine.Hosting;
using Engine.Tasks;

namespace Engine.Tests.Hosting;

public sealed class OpenedLinksTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_second_start_hands_its_link_to_the_game_that_runs()
    {
        var (tasks, lifecycle, opened) = (new TaskLoop(new Clock(new SteppedTime())), new Lifecycle(), new List<string>());
        lifecycle.LinkOpened += opened.Add;
        using (var data = DataFolder.Open(folder))
        using (new OpenedLinks(data, tasks, lifecycle))
        {
            Assert.True(DataFolder.IsInUse(folder));
            OpenedLinks.HandOver(folder, "game://hub");
            // The loop has to be run here, or the link would never arrive; the wait ends after 30
            // seconds at the latest.
            SpinWait.SpinUntil(() =>
            {
                tasks.Run();
                return opened.Count > 0;
            }, TimeSpan.FromSeconds(30));
        }
        Assert.Equal(["game://hub"], opened);
        Assert.False(DataFolder.IsInUse(folder));
    }
}
