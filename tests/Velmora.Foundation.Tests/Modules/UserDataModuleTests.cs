/*
 * Drives a whole test application through saving, ending and starting again, and checks what the
 * next start reads back from the save folder. A test changes the game through a command or a
 * transaction, ends the application either in good order or by a kill, and then looks at the game
 * that comes up. After a kill, what is found must have been on the disk before.
 */
using Engine.Hosting;

namespace Velmora.Foundation.Tests.Modules;

public sealed class UserDataModuleTests : IDisposable
{
    readonly TestApplication app = new();

    string SaveFile => Path.Combine(app.SaveFolder, "ud_data.dat");

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("put away")]
    [InlineData("left for another window")]
    [InlineData("closed")]
    public void The_game_is_saved_whenever_it_may_be_about_to_end(string what)
    {
        app.Start();
        app.Execute(new EarnCommand(7));
        // Earning alone writes nothing, so the coins found at the end must come from a save made
        // by the steps below.
        Assert.False(File.Exists(SaveFile));

        // "closed" changes neither flag, so there the save has to come from the orderly end in
        // StartAgain. The other two change one flag each and need the frame to notice it, because
        // a kill follows.
        app.Screen.IsHidden = what == "put away";
        app.Screen.HasFocus = what != "left for another window";
        app.Host.Frame();
        app.Screen.IsHidden = false;
        if (what == "closed")
            app.StartAgain();
        else
            app.StartAgainAfterKill();
        Assert.Equal(7, app.Game.Coins.Value);
    }

    [Fact]
    public void A_game_can_install_more_when_its_save_is_loaded()
    {
        app.Start();
        // The scope has no braces, so it ends after this one statement and the transaction is
        // closed before the restart.
        using (app.Get<IUserDataService>().Root.BeginTransactionScope("Recruit"))
            app.Game.Heroes.Lookup.Create("vera");
        app.StartAgain();
        Assert.Equal(1, app.Get<TestUserDataModule.Veterans>().Count);
    }

    [Fact]
    public void A_damaged_save_is_reported_and_the_backup_goes_on()
    {
        app.Start();
        app.Execute(new EarnCommand(7, Save: true));
        app.Get<IUserDataService>().ConfirmStart();
        // The main file is unreadable from here on, so the 7 coins below must come from the
        // backup.
        File.WriteAllText(SaveFile, "?");
        app.StartAgainAfterKill();
        app.Host.Frame();

        Assert.Equal(7, app.Game.Coins.Value);
        Assert.Contains(app.Lines, line => line.Message.StartsWith("Analytics: user_data_load_failed\n - source = Main\n - error = ", StringComparison.Ordinal));
    }

    [Fact]
    public void A_save_that_the_disk_refuses_is_reported_and_the_game_goes_on()
    {
        app.Start();
        // A directory under the name of the temporary file makes the save fail until it is deleted
        // below.
        var obstacle = Path.Combine(app.SaveFolder, "ud_data.tmp");
        Directory.CreateDirectory(obstacle);
        app.Execute(new EarnCommand(7, Save: true));
        app.Host.Frame();
        Assert.Contains(app.Lines, line => line.Message.StartsWith("Analytics: user_data_save_failed\n - error = ", StringComparison.Ordinal));

        var saves = app.Get<IUserDataService>();
        saves.SaveUserData();
        // A second attempt has failed by now, yet there is one error. HasChanged stays true until
        // a save succeeds.
        Assert.Single(app.Errors);
        Assert.True(saves.HasChanged, "nobody would try again");

        Directory.Delete(obstacle);
        saves.SaveUserData();
        Assert.False(saves.HasChanged);
        app.StartAgainAfterKill();
        Assert.Equal(7, app.Game.Coins.Value);
    }

    [Fact]
    public void A_game_that_has_no_folder_for_its_saves_does_not_start()
    {
        // A file under the folder's own name keeps the folder from being created.
        File.WriteAllText(app.SaveFolder, "in the way");
        Assert.Throws<StartFailedException>(() => app.Start());
        Assert.Equal(Enumerable.Repeat("Failed to create UserData folder", 5), app.Errors);
    }
}
