/*
 * Checks how a sound bank reads recipes and songs, names their slips, picks the next recording of
 * a sound and keeps finished sounds on disk. The tests for slips and turns write small recipes
 * into temporary content and look at the bank's Faults, Sounds and Clips. The tests for kept
 * sounds listen instead: they run a Stage on a cache folder, damage the files there and compare or
 * measure what is heard. HearAll gives them one number for a looping sound and the music together.
 */
using Engine.Assets;
using Engine.Audio;
using Engine.Tests.Assets;

namespace Engine.Tests.Audio;

public sealed class SoundBankTests
{
    [Fact, Trait("Checks", "Content")]
    public void All_sounds_that_come_with_the_game_can_be_read()
    {
        using var bank = new SoundBank(new AssetStore(AssetStore.FindContent()));

        Faults.AssertNone(bank.Faults.Distinct());
        // Without this the test would also pass on a content folder in which no sounds are found.
        Assert.NotEmpty(bank.Sounds);
    }

    [Theory]
    [InlineData("weapon shot\n  nois decay=12ms", "content/sounds/Test.sounds(3): there is no source 'nois'")]
    [InlineData("weapon shot\n  noise decay=12mm", "(3): decay: '12mm' is no number, time or note")]
    [InlineData("weapon shot\n  noise dcay=12ms", "(3): noise has no 'dcay' (did you mean 'decay'?)")]
    [InlineData("weapon shot\n  noise decay", "(3): 'decay' stands alone")]
    [InlineData("weapn shot\n  noise", "(2): there is no category 'weapn' (did you mean 'weapon'?)")]
    [InlineData("weapon shot from=shoot\n  noise", "(2): there is no sound 'shoot' above")]
    [InlineData("weapon shot\n  mix room=halll:.2", "(3): room: there is no room 'halll' (did you mean 'hall'?)")]
    [InlineData("weapon shot\n  voice say=xyz", "(3): say: 'xyz' should be made of the letters")]
    public void A_slip_in_a_recipe_is_named_with_its_line_and_costs_one_sound(string recipe, string fault)
    {
        using var content = new TemporaryContent().With("sounds/Test.sounds", $"category weapon\n{recipe}\nweapon good\n  noise\n");
        using var bank = new SoundBank(content.Open());

        Assert.Contains(fault, Assert.Single(bank.Faults));
        Assert.Equal("good", Assert.Single(bank.Sounds).Key);
    }

    [Theory]
    [InlineData("  chords Cmaj77", "(4): chords: the chord 'Cmaj77' is not known (did you mean 'maj7'?)")]
    [InlineData("  chords C | /E", "(4): chords: '' is no note such as C")]
    [InlineData("  chords C\n  kick x... x...", "(5): bar 1 has 8 signs, not 16")]
    [InlineData("  chords C\n  kik x... x... x... x...", "(5): there is no channel 'kik' (did you mean 'kick'?)")]
    [InlineData("  chords C\n  kick x... x... y... x...", "(5): 'y' in bar 1 is no sign")]
    [InlineData("  chords C | F\n  kick c--- .... .... ....", "(3): 'kick' plays a tune over chords for which it was not written")]
    [InlineData("  chords C\n  kick c--- .... .... ....\npattern two from=one\n  chords F", "(6): 'kick' plays a tune over chords")]
    [InlineData("  chords C\norder two", "(5): there is no pattern 'two' above")]
    public void A_slip_in_a_song_is_named_with_its_line(string pattern, string fault)
    {
        using var content = new TemporaryContent()
            .With("sounds/Test.sounds", "category music group=music\ninstrument kick\n  noise")
            .With("sounds/Tune.song", $"song tune\nchannel kick\npattern one\n{pattern}\n");
        using var bank = new SoundBank(content.Open());

        Assert.Contains(fault, Assert.Single(bank.Faults));
    }

    [Fact]
    public void The_recordings_of_a_sound_take_turns_and_none_comes_twice_in_a_row()
    {
        using var content = new TemporaryContent().With("sounds/Test.sounds", "category step variants=3\nstep sand\n  pink\n");
        using var bank = new SoundBank(content.Open());
        var sand = bank.Sounds["sand"];

        // ToArray is needed because the plays are walked several times below, and each new walk
        // would call NextClip again.
        var played = Enumerable.Range(0, 3000).Select(_ => sand.NextClip()).ToArray();

        Assert.DoesNotContain(played.Zip(played.Skip(1)), pair => pair.First == pair.Second);
        // Three recordings share 3000 plays, so each should come about 1000 times. This rules out
        // a choice that avoids repeats but favours one clip.
        Assert.All(sand.Clips, clip => Assert.InRange(played.Count(other => other == clip), 900, 1100));
    }

    [Fact]
    public void A_climbing_sound_rises_with_each_repetition_and_stays_at_the_top()
    {
        using var content = new TemporaryContent().With("sounds/Test.sounds", "category coin\ncoin land climb=0,4,7\n  bell\n");
        using var bank = new SoundBank(content.Open());
        var land = bank.Sounds["land"];

        // Three steps of climb give three clips, and the fourth play stays on the last. The
        // sequence is lazy: NextClip is called while the comparison walks it, so it must not be
        // walked a second time.
        var played = Enumerable.Range(0, 4).Select(_ => land.NextClip());

        Assert.Equal([land.Clips[0], land.Clips[1], land.Clips[2], land.Clips[2]], played);
    }

    [Fact]
    public void Kept_sounds_are_the_same_as_new_ones_and_damaged_ones_are_made_again()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            // The measure without a cache folder is what each later run must match within 2%.
            var fresh = HearAll(null);
            Assert.Equal(fresh, HearAll(folder), fresh * 0.02f); // made and kept
            Assert.Equal(fresh, HearAll(folder), fresh * 0.02f); // read

            // First damage: files cut to 50 bytes. The bank has to notice, make the sounds again
            // and replace the files, since the next steps damage them anew.
            foreach (var path in Directory.GetFiles(folder))
                File.WriteAllBytes(path, File.ReadAllBytes(path)[..50]);
            Assert.Equal(fresh, HearAll(folder), fresh * 0.02f);

            // Second damage: 50 bytes that are all 0xff, so that even the beginning is nonsense.
            foreach (var path in Directory.GetFiles(folder))
                File.WriteAllBytes(path, [.. Enumerable.Repeat((byte)0xff, 50)]);
            Assert.Equal(fresh, HearAll(folder), fresh * 0.02f);

            // Third damage: the length and the first 100 bytes stay and the rest becomes zero, so
            // neither gives the damage away. Had the files of the step before not been replaced,
            // they would be only 50 bytes long and this would change nothing.
            foreach (var path in Directory.GetFiles(folder))
                File.WriteAllBytes(path, [.. File.ReadAllBytes(path).Select((value, place) => place < 100 ? value : (byte)0)]);
            Assert.Equal(fresh, HearAll(folder), fresh * 0.02f);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void Music_whose_file_breaks_leaves_room_for_other_sounds()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        try
        {
            using var stage = new Stage(folder);
            // The file is emptied after the stage has made its sounds. Sharing for reading and
            // writing lets this succeed while the bank may still hold the file open. Single
            // demands exactly one file for the theme.
            using (var file = new FileStream(Directory.GetFiles(folder, "theme-*").Single(), FileMode.Open, FileAccess.Write, FileShare.ReadWrite))
                file.SetLength(0);
            var music = stage.AddSource("theme");
            // If broken plays kept their place in the mixer, a hundred of them could crowd out the
            // press that follows.
            for (var i = 0; i < 100; i++)
            {
                music.Play();
                stage.Hear(0.05f);
            }

            stage.World.Play("press");

            Assert.True(stage.Hear(0.2f).Left > 0.01f);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    // Long enough for the music to begin again. It comes from the disk, page by page, and is silent until the next one is read.
    static float HearAll(string? cacheFolder)
    {
        using var stage = new Stage(cacheFolder);
        var hum = stage.AddSource("hum");
        var sum = stage.Hear(10).Left;
        // The hum must have died away before the music is measured, or it would be counted twice.
        hum.Object.Destroy();
        stage.Hear(1);

        const int frames = 600;
        stage.AddSource("theme");
        for (var frame = 0; frame < frames; frame++)
        {
            var heard = 0f;
            // A silent frame is heard again until something comes, for up to 30 seconds. So the
            // sum always holds 600 sounding frames, however slow the disk is.
            Assert.True(SpinWait.SpinUntil(() => (heard = stage.Hear(1 / 60f).Left) > 0, TimeSpan.FromSeconds(30)));
            sum += heard / frames;
        }
        return sum;
    }
}
