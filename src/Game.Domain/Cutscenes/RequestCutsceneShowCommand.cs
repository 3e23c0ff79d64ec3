/*
 * Marks a cutscene as requested in its saved data; playing it is left to whoever reads the flag.
 */
namespace Game.Domain.Cutscenes;

/// <summary>An ability wants its scene to be played.</summary>
public readonly record struct RequestCutsceneShowCommand(string CutsceneKey) : ICommand;

sealed class RequestCutsceneShowCommandHandler(CutscenesModel cutscenes) : ICommandHandler<RequestCutsceneShowCommand>
{
    public void Execute(CommandContext context, RequestCutsceneShowCommand command)
    {
        // An unknown key is ignored, and a repeated request leaves the flag true.
        if (cutscenes.TryGet(command.CutsceneKey, out var cutscene))
            cutscene.Data.Requested.Value = true;
    }
}
