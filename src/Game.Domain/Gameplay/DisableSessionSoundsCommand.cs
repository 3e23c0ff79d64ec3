/*
 * Sets the ambience and effects groups to volume 0 and touches no other group.
 * EnableSessionSoundsCommand sets the same two, so a group added here must be added there.
 */
using Engine.Audio;
using Engine.Hosting;

namespace Game.Domain.Gameplay;

/// <summary>Silences the world, not the interface.</summary>
public readonly record struct DisableSessionSoundsCommand : ICommand;

sealed class DisableSessionSoundsCommandHandler(GameHost host) : ICommandHandler<DisableSessionSoundsCommand>
{
    public void Execute(CommandContext context, DisableSessionSoundsCommand command)
    {
        host.Sounds.SetVolume(SoundGroup.Ambience, 0);
        host.Sounds.SetVolume(SoundGroup.Effects, 0);
    }
}
