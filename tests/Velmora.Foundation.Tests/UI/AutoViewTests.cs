/*
 * Checks how a view bound to a state follows it, passes events both ways, changes states and shows
 * previews without one. Each test hands a few elements to PlayedView, which builds a ChestView
 * around them with a chest behind it. The test then changes the chest's atoms, taps or lets time
 * pass, and reads the text, the logs of chest and Spy, or the errors. Changed values need a frame
 * before they can be seen.
 */
using Engine.Canvas;
using Engine.Widgets;
using Velmora.UI;

namespace Velmora.Foundation.Tests.UI;

public class AutoViewTests
{
    [Fact]
    public void A_view_follows_its_state_without_being_rendered_anew()
    {
        using var played = new PlayedView("""<text name="text">{coins} {lvl} {weight} {is_open} {owner} {metal}</text>""");
        Assert.Equal("1.50K 7 0.5 false vera Iron", played.Text);

        played.Chest.Coins.Value = 12_345_678;
        played.Chest.IsOpen.Value = true;
        played.Frame();

        Assert.Equal("12.3M 7 0.5 true vera Iron", played.Text);
        // The first showing rendered once; the new values came in through the bindings alone.
        Assert.Equal(1, played.View.Renders);
    }

    [Fact]
    public void Taps_reach_the_state_and_the_state_can_raise_events_of_the_view_while_it_is_shown()
    {
        using var played = new PlayedView("""
            <box name="lid" on="open"/>
            <box name="lock" playOn="on_shake"> <sequence name="shake"><tween seconds="1" rotation="0 90"/></sequence> </box>
            """);
        played.Tap("lid");
        // The view put this action into the chest when it took the state, through its "on_shake"
        // invoker.
        played.Chest.Shake!();
        played.Wait(0.5);

        Assert.Equal(["mounted", "opened"], played.Chest.Log);
        // Half of a one-second turn to 90 degrees is about 45; the range leaves room for the
        // length of a frame.
        Assert.InRange(played["lock"].Rotation, 40, 50);

        played.Show(null);
        Assert.Null(played.Chest.Shake);
    }

    [Fact]
    public void Another_state_takes_the_place_of_the_first_one_step_by_step()
    {
        using var played = new PlayedView("""<box spy="{owner}"/>""");
        var (view, other) = (played.View, new ChestData());
        other.Owner.Value = "otto";
        played.Show(other);

        Assert.Same(view, played.View);
        // The binding is set up once and outlives the change. It is deactivated while the old
        // owner can still be read, and activated when the new one is in place.
        Assert.Equal(["set up", "activated with vera", "applied vera", "deactivated with vera", "activated with otto", "applied otto"], Spy.Log);
        Assert.Equal(["mounted", "unmounted"], played.Chest.Log);
        Assert.Equal(["mounted"], other.Log);

        played.Show(null);
        Assert.False(view.HasState);
        Assert.Equal(["mounted", "unmounted"], other.Log);
    }

    [Fact]
    public void A_fault_while_a_state_is_taken_is_logged_and_the_view_shows_it_all_the_same()
    {
        using var played = new PlayedView("""<text name="text">{owner}</text>""");
        var orphan = new ChestData();
        orphan.Owner.Value = "nobody";
        played.Show(orphan);

        // ChestView throws for this owner after its base class has activated, yet the text is
        // bound and the state is mounted.
        Assert.Equal("nobody", played.Text);
        Assert.Equal(["mounted"], orphan.Log);
        Assert.Contains(played.Lines, line => line.Exception?.Message == "A chest has an owner");
    }

    [Fact]
    public void A_state_of_another_kind_is_refused()
    {
        using var played = new PlayedView("""<text name="text">{owner}</text>""");
        played.View.SetSource(new OtherState(), link: false);

        Assert.Equal(["Wrong model type at 'ChestView': expected=IChestState, actual=OtherState"], played.Errors);
        // The refused state leaves the earlier one in place, so the text still comes from the
        // first chest.
        Assert.Equal("vera", played.Text);
        Assert.True(played.View.HasState);
    }

    [Fact]
    public void A_variable_that_is_read_once_changes_when_a_sequence_says_so()
    {
        using var played = new PlayedView("""
            <text name="text">{lvl_at_first}</text>
            <box name="rise" playOn="on_shake"> <sequence name="rise"><wait interval="0.5"/><sync viewVariable="{lvl_at_first}"/></sequence> </box>
            """);
        // "lvl_at_first" is bound to be read once, so the new level waits for the sync step, which
        // comes 0.5 seconds into the sequence: still 7 after 0.4 seconds, 8 after 0.6.
        played.Chest.Level.Value = 8;
        played.Frame();
        Assert.Equal("7", played.Text);

        played.Chest.Shake!();
        played.Wait(0.4);
        Assert.Equal("7", played.Text);
        played.Wait(0.2);
        Assert.Equal("8", played.Text);
    }

    [Fact]
    public void A_view_without_a_state_shows_previews_and_samples()
    {
        using var played = new PlayedView("""
            <sample name="rich" coins="7000"/>
            <text name="text">{coins} {lvl} {owner} {metal}</text>
            """);
        // These are the preview values given in ChestView.Variables. A sample replaces those it
        // names, here the coins, and leaves the rest.
        Assert.Equal("25 3 otto Gold", Preview(null));
        Assert.Equal("7.00K 3 otto Gold", Preview("rich"));

        string Preview(string? sample)
        {
            var root = played.Asset.Create();
            // Without a name no sample is found, and the null asks for the plain previews.
            root.Get<AutoView>()!.ShowPreview(played.Asset.Samples.FirstOrDefault(known => known.Name == sample));
            return ((Text)root.Find("text")!).Content.ToString();
        }
    }

    /// <summary>
    /// A valid view state that lacks IChestState, which is what ChestView asks for.
    /// </summary>
    sealed class OtherState : IViewState
    {
        public IViewState Shown => this;
        public WidgetSize Size => WidgetSize.Free;
        public WidgetViewReference View => WidgetViewReference.None;
        public BuildContext Context => default;
        public void Mounted(IView view) { }
        public void Unmounted(IView view) { }
    }
}
