/*
 * Checks that a pause stops the clock and silences effects and ambience while interface sounds
 * stay at full volume, with Read taking all four values from the host.
 */
using Engine.Audio;
using Game.Domain.Gameplay;
using Velmora.GameProperties;

namespace Game.Domain.Tests.Gameplay;

public sealed class PauseTests : IDisposable
{
    readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_pause_stops_the_world_and_its_sounds(bool wantsSound, float volume)
    {
        game.Execute(new SetBoolGamePropertyCommand(Domain.GameProperties.Booleans.Sound, wantsSound));
        game.Execute(new PauseCommand());
        // Pauses are not counted: after two of them a single unpause is enough.
        game.Execute(new PauseCommand());
        Assert.Equal((true, 0, 0, 1), Read());

        game.Execute(new UnpauseCommand());
        // With Sound switched off, the end of a pause brings no volume back.
        Assert.Equal((false, volume, volume, 1), Read());
    }

    (bool, float, float, float) Read()
    {
        float Volume(SoundGroup group) => game.Host.Sounds.GetVolume(group);
        return (game.Host.Clock.IsPaused, Volume(SoundGroup.Effects), Volume(SoundGroup.Ambience), Volume(SoundGroup.Interface));
    }
}
