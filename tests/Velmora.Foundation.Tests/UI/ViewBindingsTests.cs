/*
 * Plays small views written as markup against a chest's data and checks what their bindings do,
 * from functions and colour ranges to bars, particles and sequences. A test opens a PlayedView,
 * changes the values of its Chest or shows another ChestData, lets time pass with Frame or Wait,
 * and reads the elements by name. The expected numbers build on the chest's first values, which
 * the cases reveal: 1500 coins, level 7, weight 0.5, and closed.
 */
using Engine.Canvas;
using Engine.Canvas.Pictures;
using Engine.Drawing;
using Velmora.Numerics;

namespace Velmora.Foundation.Tests.UI;

public class ViewBindingsTests
{
    /// <summary>
    /// Some rows sit on an edge. A divisor as small as 0.00005 gives 0 instead of 30 million,
    /// without an error. percent rounds halves to the even number, so 12.5 becomes 12 and 37.5
    /// becomes 38, while formula_int cuts 3.5 down to 3. NOT(is_open) counts as 1 for a closed
    /// chest: 7 * 0.5 + 1 = 4.5.
    /// </summary>
    [Theory]
    [InlineData("ratio(coins, 3000)", "0.5")]
    [InlineData("ratio(coins, 0.00005)", "0")]
    [InlineData("ratio(lvl, lvl)", "1")]
    [InlineData("to_float(coins)", "1500")]
    [InlineData("to_float(lvl)", "7")]
    [InlineData("to_float(is_open)", "0")]
    [InlineData("to_float(is_open, 1, 0.4)", "0.4")]
    [InlineData("multiplier(weight)", "1.5")]
    [InlineData("multiplier(weight, 1)", "2")]
    [InlineData("percent(0.125)", "12")]
    [InlineData("percent(0.375)", "38")]
    [InlineData("percent(weight)", "50")]
    [InlineData("formula('lvl * weight + NOT(is_open)')", "4.5")]
    [InlineData("formula_int('lvl / 2')", "3")]
    [InlineData("formula_big('coins * lvl')", "10.5K")]
    public void Functions_compute_with_the_variables_of_the_view(string function, string result)
    {
        using var played = new PlayedView($$"""<text name="text">{{{function}}}</text>""");
        Assert.Equal(result, played.Text);
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void A_formula_follows_its_variables()
    {
        using var played = new PlayedView("""<text name="text">{formula('lvl * 10')}</text>""");
        played.Chest.Level.Value = 8;
        played.Frame();
        Assert.Equal("80", played.Text);
    }

    [Fact]
    public void A_ratio_beyond_all_numbers_is_reported_and_counts_as_nothing()
    {
        using var played = new PlayedView("""<text name="text">{ratio(coins, 1)}</text>""");
        played.Chest.Coins.Value = BigDouble.Parse("1E300");
        played.Frame();
        Assert.Equal("0", played.Text);
        Assert.StartsWith("[BigDoubleRatioAdapter] Failed to divide '1E+300'", Assert.Single(played.Errors));
    }

    /// <summary>
    /// Between two pairs the channels are mixed in proportion: 0.25 lies half way from 0 to 0.5, so
    /// red is half of C8, which is 64 in hexadecimal. For 2, the colour that stays is #C80000,
    /// which the view got from its first chest with weight 0.5.
    /// </summary>
    [Theory]
    [InlineData(0, "#000000")]
    [InlineData(0.25f, "#640000")]
    [InlineData(0.75f, "#C86400")]
    [InlineData(2, "#C80000")] // outside of the range it stays as it was
    public void A_colour_runs_through_a_range(float weight, string colour)
    {
        using var played = new PlayedView("""<box name="lamp" tintRange="{weight}" tintRange.colorValuePairs="0 #000000, 0.5 #C80000, 1 #C8C800"/>""");
        var other = new ChestData();
        other.Weight.Value = weight;
        played.Show(other);
        Assert.Equal(Colour.Parse(colour), played["lamp"].Tint);
    }

    [Fact]
    public void Colours_pictures_and_sizes_follow_their_variables()
    {
        using var played = new PlayedView("""
            <box name="lamp"><BoolToImageColorApplicator source="{is_open}" trueColour="#00FF00" falseColour="#FF0000"/></box>
            <box name="frame" at="t" size="200 20">
              <box name="part" at="l"/>
              <RectTransformDeltaSizeApplicator target="part" source="{weight}" scaleWidth="true" minDeltaSize="30 30"/>
            </box>
            <repeat times="3"><picture name="star$index"/></repeat>
            <ImageGroupSpriteApplicator source="{lvl >= 7 ? 2 : 1}" group="star0, star1, star2" activeSprite="lit" inactiveSprite="dark"/>
            """);
        // Level 7 yields the number 2, so the first two of three pictures are lit; level 6 yields
        // 1.
        Assert.Equal("lit lit dark", Stars());
        // Half of the frame's 200 is 100. Only the width is scaled, so the height stays 20
        // although the minimum names 30. Below, a weight of 0.1 would make the width 20, and the
        // minimum lifts it to 30.
        Assert.Equal((Colour.Parse("#FF0000"), 100f, 20f), (played["lamp"].Tint, played["part"].Frame.Width, played["part"].Frame.Height));

        played.Chest.IsOpen.Value = true;
        played.Chest.Weight.Value = 0.1f;
        played.Chest.Level.Value = 6;
        played.Frame();
        Assert.Equal((Colour.Parse("#00FF00"), 30f), (played["lamp"].Tint, played["part"].Frame.Width));
        Assert.Equal("lit dark dark", Stars());

        string Stars() => string.Join(' ', Enumerable.Range(0, 3).Select(i => ((Picture)played[$"star{i}"]).Art!.Name));
    }

    [Fact]
    public void A_disabled_button_tells_why_instead_of_working()
    {
        using var played = new PlayedView("""<box name="lid" enabled="{is_open}" on="open" onDisabled="explain"/>""");
        played.Tap("lid");
        played.Chest.IsOpen.Value = true;
        played.Frame();
        played.Tap("lid");
        // Mounting writes the first entry, the tap on the closed lid the second, and the tap on
        // the open lid the third.
        Assert.Equal(["mounted", "explained", "opened"], played.Chest.Log);
    }

    [Fact]
    public void Particles_burst_at_an_event_of_the_state()
    {
        using var played = new PlayedView("""<particles name="sparks" playsAtOnce="false" burstOn="on_shake" life="0.3 0.5"/>""");
        var sparks = (Particles)played["sparks"];
        Assert.False(sparks.IsPlaying);

        // The event has a handler only because the view subscribed through burstOn; with none,
        // this call would throw.
        played.Chest.Shake!();
        Assert.True(sparks.IsPlaying);
        played.Wait(0.6);
        Assert.False(sparks.IsPlaying);
    }

    [Fact]
    public void A_bar_waits_and_then_slides_to_its_new_value()
    {
        using var played = new PlayedView("""<bar name="bar" slide="{weight}" slide.negativeAnimationDuration="0"/>""");
        var bar = (Bar)played["bar"];
        Assert.Equal(0.5f, bar.Value);

        // The rise is checked at three moments: after 0.18 seconds the bar still waits, after 0.30
        // it is on its way, and after 0.45 it has arrived.
        played.Chest.Weight.Value = 0.9f;
        played.Wait(0.18);
        Assert.Equal(0.5f, bar.Value);
        played.Wait(0.12);
        Assert.InRange(bar.Value, 0.6f, 0.8f);
        played.Wait(0.15);
        Assert.Equal(0.9f, bar.Value);

        // A fall has a duration of 0 in this markup, so a single frame is enough.
        played.Chest.Weight.Value = 0.2f;
        played.Frame();
        Assert.Equal(0.2f, bar.Value);

        // The next chest has nothing to do with the values of this one.
        var other = new ChestData();
        other.Weight.Value = 1;
        played.Show(other);
        Assert.Equal(1, bar.Value);
    }

    [Fact]
    public void A_sequence_follows_a_truth()
    {
        using var played = new PlayedView("""<box name="lid" toggle="{is_open}"> <sequence name="lift"><tween seconds="0.5" rotation="0 90"/></sequence> </box>""");
        played.Chest.IsOpen.Value = true;
        played.Wait(0.6);
        Assert.Equal(90, played["lid"].Rotation);
        played.Chest.IsOpen.Value = false;
        played.Wait(0.6);
        Assert.Equal(0, played["lid"].Rotation);
    }

    [Fact]
    public void Steps_of_a_sequence_fill_bars_and_raise_events()
    {
        using var played = new PlayedView("""
            <bar name="bar" value="0.3" playOn="on_shake" playOn.resetOnActivate="false">
              <sequence name="grow"><fill from="{weight}" to="1" seconds="1"/><raise viewEvent="explain"/></sequence>
            </bar>
            """);
        var bar = (Bar)played["bar"];
        // Half way through its second, the fill from 0.5 to 1 stands near 0.75. Once the weight
        // drops to 0 it stands near 0.5, so the start is read anew during the movement and not
        // just when it begins.
        played.Chest.Shake!();
        played.Wait(0.5);
        Assert.InRange(bar.Value, 0.7f, 0.8f);
        played.Chest.Weight.Value = 0; // bends the movement on its way
        played.Frame();
        Assert.InRange(bar.Value, 0.4f, 0.55f);
        played.Wait(0.6);
        Assert.Equal(["mounted", "explained"], played.Chest.Log);
        Assert.Equal(1, bar.Value);
    }
}
