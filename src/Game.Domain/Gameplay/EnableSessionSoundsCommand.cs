using Engine.Audio;
using Engine.Hosting;
using Velmora.GameProperties;

namespace Game.Domain.Gameplay;

/// <summary>Lets the world be heard again, if the player wants sounds at all.</summary>
public readonly record struct EnableSessionSoundsCommand : ICommand;

sealed class EnableSessionSoundsCommandHandler(GameHost host, GamePropertiesModel properties) : ICommandHandler<EnableSessionSoundsCommand>
{
    public void Execute(CommandContext context, EnableSessionSoundsCommand command)
    {
        var volume = properties.Get(GameProperties.Booleans.Sound) ? 1 : 0;
        host.Sounds.SetVolume(SoundGroup.Ambience, volume);
        host.Sounds.SetVolume(SoundGroup.Effects, volume);
    }
}
