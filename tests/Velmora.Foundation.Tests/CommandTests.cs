/*
 * Checks how commands change, save and report the game state, using the small commands and
 * handlers at the end. Execute wraps the outermost command in a transaction that nested commands
 * share, and a requested save waits until that transaction ends. Tests restart the application to
 * see what was really saved, as coins that were only earned in memory are lost then.
 */
using Engine.Reactive;
using Velmora.UserData;

namespace Velmora.Foundation.Tests;

public sealed class CommandTests : IDisposable
{
    readonly TestApplication app = new TestApplication().Start();

    public void Dispose()
    {
        // The SDK is static and would otherwise go on receiving reports from later tests.
        CoreAnalytics.Sdk = null;
        app.Dispose();
    }

    [Fact]
    public void What_a_command_saved_is_there_after_the_next_start()
    {
        Assert.Equal(0, app.Game.Coins.Value);
        app.Execute(new EarnCommand(30, Save: true));
        app.Execute(new EarnCommand(12));

        app.StartAgainAfterKill();

        // The 12 coins were earned without a save, so only the 30 survive the kill.
        Assert.Equal(30, app.Game.Coins.Value);
        Assert.Empty(app.Errors);
    }

    [Fact]
    public void A_nested_command_shares_the_transaction_and_the_one_save_at_its_end()
    {
        var version = app.Get<IUserDataService>().Root.TransactionVersion;
        app.Execute(new EarnTwiceCommand(10));

        Assert.Equal(version + 1, app.Get<IUserDataService>().Root.TransactionVersion);
        app.StartAgainAfterKill();
        // The first nested command asks for the save and the second does not. Finding 20 and not
        // 10 shows that the save ran after both.
        Assert.Equal(20, app.Game.Coins.Value);
    }

    [Fact]
    public void A_failed_command_leaves_its_transaction_open_so_that_nothing_half_done_is_saved()
    {
        app.Execute(new EarnCommand(5, Save: true));
        Assert.Throws<InvalidOperationException>(() => app.Execute(new FailCommand()));

        // The failed handler had already added 1000 coins. The open transaction blocks further
        // commands and saves, so the restart goes back to the last saved 5.
        Assert.True(app.Get<IUserDataService>().Root.IsTransactionActive);
        var refusal = Assert.Throws<InvalidOperationException>(() => app.Execute(new EarnCommand(1)));
        Assert.Equal("Transaction already active: FailCommand", refusal.Message);
        app.Get<IUserDataService>().SaveUserData();
        Assert.Equal("UserData cannot be saved because transaction is opened: FailCommand", Assert.Single(app.Errors));

        app.StartAgain();
        Assert.Equal(5, app.Game.Coins.Value);
    }

    [Fact]
    public void A_reaction_may_run_a_command_and_does_not_follow_what_its_handler_reads()
    {
        var runs = 0;
        Reaction.Run(app.Lifetime, () =>
        {
            runs++;
            if (app.Game.Heroes.Lookup.ContainsKey("vera"))
                app.Execute(new EarnCommand(10));
        });
        app.Execute(new HireCommand("vera"));
        // The reaction has not seen the hire yet; it runs again in the next frame and earns 10
        // there.
        Assert.Equal(0, app.Game.Coins.Value);

        app.Host.Frame();
        app.Execute(new EarnCommand(1));
        app.Host.Frame();
        // The handler reads Coins with +=, but that read is not tracked. Earning 1 more gives 11
        // and does not start a third run.
        Assert.Equal((11, 2), (app.Game.Coins.Value, runs));
    }

    [Fact]
    public void A_command_without_handler_is_named_and_changes_nothing()
    {
        var error = Assert.Throws<InvalidOperationException>(() => app.Execute(new ForgottenCommand()));
        Assert.Equal("Nothing is registered that serves 'ForgottenCommand'", error.Message);
        Assert.False(app.Get<IUserDataService>().Root.IsTransactionActive);
    }

    [Fact]
    public void Outermost_commands_are_reported_unless_their_handler_is_marked()
    {
        var sdk = new TestSdk();
        CoreAnalytics.Sdk = sdk;
        app.Execute(new EarnTwiceCommand(1));
        app.Execute(new HireCommand("vera"));
        // The two nested EarnCommands are not reported, and HireCommand is missing because its
        // handler is an INonLoggedCommandHandler.
        Assert.Equal(["""command {"command": "EarnTwiceCommand"}"""], sdk.Reports);
    }

    [Fact]
    public void A_command_runs_even_if_its_report_fails()
    {
        CoreAnalytics.Sdk = new TestSdk { IsBroken = true };
        app.Execute(new EarnTwiceCommand(1));
        Assert.Equal(2, app.Game.Coins.Value);
        Assert.Equal("The event 'command' was not reported", Assert.Single(app.Errors));
    }

    readonly record struct ForgottenCommand : ICommand;
}

readonly record struct EarnCommand(int Coins, bool Save = false) : ICommand;

sealed class EarnCommandHandler(TestGame game) : ICommandHandler<EarnCommand>
{
    public void Execute(CommandContext context, EarnCommand command)
    {
        game.Coins.Value += command.Coins;
        // This only asks for a save; the handler's command may be nested in another that has not
        // finished.
        if (command.Save)
            context.RequestUserDataSave();
    }
}

readonly record struct EarnTwiceCommand(int Coins) : ICommand;

sealed class EarnTwiceCommandHandler : ICommandHandler<EarnTwiceCommand>
{
    public void Execute(CommandContext context, EarnTwiceCommand command)
    {
        context.Execute(new EarnCommand(command.Coins, Save: true));
        context.Execute(new EarnCommand(command.Coins));
    }
}

readonly record struct FailCommand : ICommand;

sealed class FailCommandHandler(TestGame game) : ICommandHandler<FailCommand>
{
    public void Execute(CommandContext context, FailCommand command)
    {
        // The change comes before the exception on purpose, so that there is something half done
        // that must not be saved.
        game.Coins.Value += 1000;
        throw new InvalidOperationException("The bank is closed");
    }
}

readonly record struct HireCommand(string Hero) : ICommand;

sealed class HireCommandHandler(UdRepo<HeroData> heroes) : ICommandHandler<HireCommand>, INonLoggedCommandHandler
{
    public void Execute(CommandContext context, HireCommand command) => heroes.Lookup.Create(command.Hero);
}
