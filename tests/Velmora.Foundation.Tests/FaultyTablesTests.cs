/*
 * Checks that a command whose handler is marked `IWholeTablesCommandHandler` is skipped while a
 * table row has been left out as faulty. The test hires a hero, tries to dismiss it, then replaces
 * it through a command that runs the same dismissal inside an unmarked handler.
 */
using Velmora.UserData;

namespace Velmora.Foundation.Tests;

public sealed class FaultyTablesTests
{
    [Theory]
    [InlineData("", 0)]
    [InlineData("---\nkey: \"x\" # note\n", 1)]
    public void Commands_that_believe_the_tables_do_nothing_while_a_row_is_left_out(string features, int heroesLeft)
    {
        using var app = new TestApplication(("Configs/main/features.txt", features)).Start();
        app.Execute(new HireCommand("retired"));
        var version = app.Get<IUserDataService>().Root.TransactionVersion;
        app.Execute(new DismissCommand("retired"));
        Assert.Equal(heroesLeft, app.Game.Heroes.Lookup.Count);
        // A dismissal that runs raises the version by one (0 heroes left); a skipped one leaves it
        // alone (1 left).
        Assert.Equal(version + 1 - heroesLeft, app.Get<IUserDataService>().Root.TransactionVersion);

        // The outer command runs in both cases and hires "vera", but its inner dismissal is
        // skipped again when a row is missing, leaving two heroes.
        app.Execute(new ReplaceCommand("retired", "vera"));
        Assert.Equal(heroesLeft + 1, app.Game.Heroes.Lookup.Count);
    }
}

readonly record struct DismissCommand(string Hero) : ICommand;

sealed class DismissCommandHandler(UdRepo<HeroData> heroes) : ICommandHandler<DismissCommand>, IWholeTablesCommandHandler
{
    public void Execute(CommandContext context, DismissCommand command) => heroes.Lookup.Remove(command.Hero);
}

readonly record struct ReplaceCommand(string Former, string Hero) : ICommand;

sealed class ReplaceCommandHandler : ICommandHandler<ReplaceCommand>
{
    public void Execute(CommandContext context, ReplaceCommand command)
    {
        context.Execute(new DismissCommand(command.Former));
        context.Execute(new HireCommand(command.Hero));
    }
}
