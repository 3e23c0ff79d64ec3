using Engine.Hosting;
using Game.Domain.Heroes;
using Velmora;
using Velmora.Boot;
using Xunit;

namespace Game.Tests;

public sealed class GameStartTests : IDisposable
{
    readonly DataFolder data = DataFolder.Open(Directory.CreateTempSubdirectory("hold-the-street").FullName);
    readonly List<string> errors = [];
    GameHost host = null!;
    BootLoader boot = null!;

    public GameStartTests() => Log.Written += Hear;

    public void Dispose()
    {
        End();
        Log.Written -= Hear;
        data.Dispose();
    }

    [Fact]
    public void A_fresh_install_owns_its_first_heroes_and_a_second_start_finds_new_ones_too()
    {
        Start();
        Assert.Equal(["HeroAssaultJohn", "Hero_Girl_17", "Hero_Lolly_Quin"], Heroes.UnlockedValues.Select(hero => hero.Key).Order());
        host.World.Execute(new UnlockHeroCommand("Hero_Marta"));
        End();

        Start();
        Assert.Equal(4, Heroes.UnlockedValues.Length);
        Assert.Empty(errors);
    }

    [Fact]
    public void An_idle_game_changes_nothing_and_allocates_nothing()
    {
        Start();
        var root = App.Current.UserDataService.Root;
        RunFrames(300);
        var version = root.TransactionVersion;
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        RunFrames(300);
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        Assert.Equal((version, 0), (root.TransactionVersion, allocated));
    }

    HeroesModel Heroes => host.World.Get<HeroesModel>();

    void Start()
    {
        host = new GameHost(new HostSetup
        {
            Data = data,
            Preferences = new Preferences(data),
            Screen = new NoScreen(PortraitColumn.Size),
            Assets = GameContent.Open(),
            Time = new SteppedTime(),
            Seed = 1,
        });
        boot = GameProgram.CreateBootLoader(host);
        var start = boot.Boot();
        while (!start.IsCompleted)
            host.Frame();
        Assert.True(start.Result);
        RunFrames(10);
    }

    void End()
    {
        boot.Dispose();
        host.Dispose();
    }

    void RunFrames(int count)
    {
        for (var i = 0; i < count; i++)
            host.Frame();
    }

    void Hear(LogEntry entry)
    {
        if (entry.Level == LogLevel.Error)
            errors.Add(entry.Message);
    }
}
