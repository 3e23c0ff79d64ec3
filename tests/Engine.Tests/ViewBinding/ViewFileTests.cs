/*
 * Takes view files from XML to elements through ShownView and checks their texts, conditions,
 * places, events, sequences and error messages. Many tests show a view, compare what its elements
 * hold, change variables of shown.Crate and compare again after ReactionQueue.Flush has run the
 * waiting reactions. Tests that read frames or send pointer events call shown.Place first, as
 * these need a layout. Until a test changes it, the crate has count 3, label apples, weight 1.5, a
 * price written as 1.2K, is_open false and is_mine true, and the expected values rest on these.
 */
using System.Globalization;
using Engine.Assets;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Canvas.Sequences;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Reactive;
using Engine.Tasks;
using Engine.ViewBinding;

namespace Engine.Tests.ViewBinding;

public sealed class ViewFileTests : IDisposable
{
    readonly ShownView shown = new();

    public void Dispose() => shown.Dispose();

    /// <summary>
    /// Preloading is spread over frames: it is still incomplete before each of the two turns of the
    /// loop and done after the second. The files are then overwritten with text that is no XML, so
    /// the loads that follow can succeed only from what the store already holds.
    /// </summary>
    [Fact]
    public void Preloaded_views_need_their_files_no_more()
    {
        var clock = new Clock(new SteppedTime());
        var tasks = new TaskLoop(clock);
        using var scope = tasks.Enter();
        var assets = shown.With("ui/Part.xml", "<text>{label}</text>").With("ui/Pear.xml", """<view class="CrateView"/>""").With("ui/Crate.xml", """<view class="CrateView"><use view="ui/Part"/></view>""").Open();

        var loading = ViewAsset.Preload(assets);
        for (var frame = 0; frame < 2; frame++)
        {
            Assert.False(loading.IsCompleted);
            clock.Advance();
            tasks.Run();
        }

        Assert.True(loading.IsCompletedSuccessfully);
        shown.With("ui/Crate.xml", "damaged").With("ui/Pear.xml", "damaged");
        Assert.Equal("apples", ShownView.TextOf(shown.Show(assets.Load<ViewAsset>("ui/Crate")).Children[0]));
        assets.Load<ViewAsset>("ui/Pear").Create();
    }

    /// <summary>
    /// The first expected text comes from the starting values, the second from count 4, label
    /// pears, weight 0.25, price 20000 and an open crate. So part(count, 2):0% goes from 3 / 2 =
    /// 150% to 4 / 2 = 200%, while the third argument true holds 1.5 / 1 down to 1. With no
    /// Localize set, #SHUT is written as its bare key.
    /// </summary>
    [Theory]
    [InlineData("{count} {label}", "3 apples", "4 pears")]
    [InlineData("{weight:0.00} kg", "1.50 kg", "0.25 kg")]
    [InlineData("{price}", "1.2K", "20.0K")]
    [InlineData("{is_open ? open : shut} crate", "shut crate", "open crate")]
    [InlineData("{is_open ? {count} {label} : #SHUT}!", "SHUT!", "4 pears!")]
    [InlineData("{part(count, 2):0%}", "150%", "200%")]
    [InlineData("{part(weight, 1, true)}", "1", "0.25")]
    [InlineData("{part(price, price)}", "1", "1")]
    public void A_text_follows_its_variables(string written, string before, string after)
    {
        var text = shown.Show($"""<view class="CrateView"><text>{written}</text></view>""").Children[0];
        Assert.Equal(before, ShownView.TextOf(text));

        (shown.Crate.Count.Value, shown.Crate.Label.Value, shown.Crate.Weight.Value, shown.Crate.Price.Value) = (4, "pears", 0.25f, 20_000);
        shown.Crate.IsOpen.Value = true;
        ReactionQueue.Flush();
        Assert.Equal(after, ShownView.TextOf(text));
    }

    /// <summary>
    /// The decimal comma belongs to what players read: the argument 1,5 and the 1,50 inside the
    /// localized text. The key is still looked up as KG_1.5 with a point, and sizes are still
    /// parsed as numbers. In a view of 400 x 600, 1.5% of the width is 6, and an offset of 1.5 from
    /// the top gives Frame.Top 600 - 1.5 = 598.5, since frames count upwards.
    /// </summary>
    [Fact]
    public void Players_read_numbers_as_in_their_language_and_sizes_stay_as_they_are()
    {
        ViewText.Localize = key => key.Written is "KG_1.5" ? "{0} = {weight:0.00} kg" : "a name with another number";
        ViewText.Numbers = () => new NumberFormatInfo { NumberDecimalSeparator = "," };
        var text = shown.Show("""
            <view class="CrateView" size="400 600">
              <text at="tl {weight} {weight}" size="{weight}% {weight}">{price}: #KG_{weight}|{weight}</text>
            </view>
            """).Children[0];
        shown.Place();
        Assert.Equal("1,2K: 1,5 = 1,50 kg", ShownView.TextOf(text));
        Assert.Equal((1.5f, 598.5f, 6, 1.5f), (text.Frame.Left, text.Frame.Top, text.Frame.Width, text.Frame.Height));
    }

    [Theory]
    [InlineData(-3, "0:00")]
    [InlineData(67, "1:07")]
    [InlineData(3600, "1:00:00")]
    [InlineData(100_000, "27:46:40")]
    public void Seconds_are_written_as_a_clock(int seconds, string written)
    {
        var text = shown.Show("""<view class="CrateView"><text>{count:time}</text></view>""").Children[0];
        shown.Crate.Count.Value = seconds;
        ReactionQueue.Flush();
        Assert.Equal(written, ShownView.TextOf(text));
    }

    /// <summary>
    /// Equality forgives a tiny difference, so 1.5 == 1.5000001 holds, but &gt;= does not, so 1.5
    /// &gt;= 1.5000001 fails. The signs &lt; and &amp; are written as XML entities because the
    /// condition stands in an attribute. In the raw string with two dollar signs, the inner two of
    /// three braces insert the condition and the outer one stays as the brace of the view's
    /// expression.
    /// </summary>
    [Theory]
    [InlineData("is_mine", true)]
    [InlineData("!is_mine", false)]
    [InlineData("not is_open and is_mine", true)]
    [InlineData("is_open or (is_mine &amp; !is_open)", true)]
    [InlineData("count >= 3", true)]
    [InlineData("count &lt; 3", false)]
    [InlineData("count != 3", false)]
    [InlineData("weight == 1.5", true)]
    [InlineData("weight == 1.5000001", true)]
    [InlineData("weight >= 1.5000001", false)]
    [InlineData("price > count", true)]
    [InlineData("label == 'apples' and is_open == false", true)]
    [InlineData("part(count, 6) == 0.5", true)]
    [InlineData("is_open ? {is_mine} : false", false)]
    public void A_condition_decides_what_is_shown(string condition, bool isShown) =>
        Assert.Equal(isShown, shown.Show($$"""<view class="CrateView"><box show="{{{condition}}}"/></view>""").Children[0].IsShown);

    /// <summary>
    /// The parent is 400 x 600. A box at tr with offset -8 lies at 400 - 100 - 8 = 292, a width of
    /// *-40 is 360, and 25% of the height is 150. The row is 50 + 10 + 50 = 110 wide and as high as
    /// its higher box, 30. Padding leaves the frame of the padded box itself unchanged.
    /// </summary>
    [Theory]
    [InlineData("""<box/>""", "0 0 400 600")]
    [InlineData("""<box at="tr -8 10" size="100 50"/>""", "292 10 100 50")]
    [InlineData("""<box at="b" size="*-40 25%"/>""", "20 450 360 150")]
    [InlineData("""<box at="l 5 0" size="60"/>""", "5 270 60 60")]
    [InlineData("""<row at="t" gap="10"><box size="50 20"/><box size="50 30"/></row>""", "145 0 110 30")]
    [InlineData("""<box pad="10 20"><box/></box>""", "0 0 400 600")]
    public void Places_and_sizes_are_measured_from_the_upper_left_corner(string element, string place)
    {
        // Frame.Top counts upwards from the lower edge, so it is taken from 600 to give the
        // distance from the top.
        var made = shown.Show($"""<view class="CrateView" size="400 600">{element}</view>""").Children[0];
        shown.Place();
        Assert.Equal(place, FormattableString.Invariant($"{made.Frame.Left} {600 - made.Frame.Top} {made.Frame.Width} {made.Frame.Height}"));
    }

    /// <summary>
    /// Fixed attributes such as wraps stand beside ones with variables, which are compared before
    /// and after the flush. The bar starts at 3 / 4 = 0.75 and goes to 1 / 4 = 0.25 once count is
    /// 1. Its width goes from 50 to 100 as the crate opens, and the tint leaves the theme's colour
    /// good for the literal #FF0000.
    /// </summary>
    [Fact]
    public void Attributes_set_properties_once_or_whenever_a_variable_changes()
    {
        var root = shown.Show("""
            <view class="CrateView" box="card-{is_open ? open : shut}">
              <text style="heading" align="centre" wraps="true" tint="{is_mine ? good : #FF0000}" grow="{weight}"/>
              <bar value="{part(count, 4)}" fill="card-open" alpha="0.5" size="{is_open ? 100 : 50} 20"/>
            </view>
            """);
        var (text, bar) = ((Text)root.Children[0], (Bar)root.Children[1]);
        Assert.Equal(("card-shut", 60f, TextAlign.Centre, true), (root.Box!.Name, text.Style.Size, text.Align, text.Wraps));
        Assert.Equal((new Colour(0, 255, 0), 1.5f), (text.Tint, text.Grow));
        Assert.Equal((0.75f, "card-open", 0.5f, 50), (bar.Value, bar.Fill!.Name, bar.Alpha, bar.Width));

        (shown.Crate.IsOpen.Value, shown.Crate.IsMine.Value, shown.Crate.Count.Value) = (true, false, 1);
        ReactionQueue.Flush();
        Assert.Equal(("card-open", new Colour(255, 0, 0), 0.25f, 100), (root.Box!.Name, text.Tint, bar.Value, bar.Width));
    }

    /// <summary>
    /// The first binding runs once when shown and once for the new count; with the limit of 5, a
    /// count of 7 leaves Grow at 5. The second reads weight, but 1.5 and 9 both choose 1, so its
    /// outcome is the same and it does not run again. Renders stays at 1 because the changes reach
    /// the bindings without a new Render.
    /// </summary>
    [Fact]
    public void Only_bindings_whose_variables_changed_run_again_and_the_view_is_not_rendered_anew()
    {
        var root = shown.Show("""<view class="CrateView"><box counts="{count}" counts.limit="5"/><box counts="{weight > 1 ? 1 : 2}"/></view>""");
        var (first, second) = (root.Children[0].Get<CountingApplicator>()!, root.Children[1].Get<CountingApplicator>()!);

        shown.Crate.Count.Value = 7;
        shown.Crate.Weight.Value = 9;
        ReactionQueue.Flush();

        Assert.Equal((2, 5f), (first.Runs, first.Target.Grow));
        Assert.Equal((1, 1), (second.Runs, shown.Renders));
    }

    /// <summary>
    /// The name card-apples depends on a variable, so it is found missing only when the binding
    /// runs, not when the file is loaded. The failed binding keeps following label: once that is
    /// open, card-open exists and is set.
    /// </summary>
    [Fact]
    public void A_binding_that_fails_is_logged_and_the_others_go_on()
    {
        var lines = new List<string>();
        void Hear(LogEntry entry) => lines.Add($"{entry.Message}: {entry.Exception?.Message}");
        // Log.Written is static, so the listener is removed as soon as the view is shown, and only
        // faults of the first run are collected.
        Log.Written += Hear;
        var root = shown.Show("""<view class="CrateView"><box box="card-{label}"/><text>{label}</text></view>""");
        Log.Written -= Hear;

        Assert.Equal(["content/ui/Crate.xml(1): box=\"card-{label}\" failed: the theme has no box 'card-apples'"], lines);
        Assert.Equal("apples", ShownView.TextOf(root.Children[1]));

        shown.Crate.Label.Value = "open";
        ReactionQueue.Flush();
        Assert.Equal("card-open", root.Children[0].Box!.Name);
    }

    /// <summary>
    /// The first box brings its own SlowButton, which on and slow then use instead of adding
    /// another; it is also what the crate gets as handle. The second box has none of its own, and
    /// its two attributes still end up with a single SlowButton. The click is a press and a release
    /// at the box's place on the canvas.
    /// </summary>
    [Fact]
    public void A_click_raises_an_event_through_the_one_button_that_all_bindings_share()
    {
        var root = shown.Show("""
            <view class="CrateView">
              <box name="handle" on="take" slow="shake" size="100 50"><SlowButton seconds="0.5"/></box>
              <box on="shake" slow="take" at="tl" size="90"/>
            </view>
            """);
        var taken = 0;
        shown.Crate.FindEvent<ViewEvent>("take")!.AddListener(() => taken++);

        var button = Assert.IsType<SlowButton>(Assert.Single(root.Children[0].Behaviours.OfType<Button>()));
        Assert.Equal((button, 0.5f), (shown.Crate.handle, button.Seconds));
        Assert.Single(root.Children[1].Behaviours.OfType<SlowButton>());

        shown.Place();
        foreach (var action in new[] { PointerAction.Press, PointerAction.Release })
            root.Canvas!.Handle(new PointerEvent(action, root.Children[0].CanvasPosition));
        Assert.Equal(1, taken);
    }

    /// <summary>
    /// Each argument after a bar fills a numbered place: {0} is the price, {1} the text of WOOD,
    /// itself looked up. A name no variable has stays as written, and #1 is no key. A key with a
    /// variable is listed as CRATE_* because its full name is known only at run time.
    /// </summary>
    [Fact]
    public void Localized_texts_follow_the_language_and_hold_variables()
    {
        // Localize reads this atom while a text is made, so the text follows the language like any
        // other variable.
        var language = new Atom<string>("en");
        ViewText.Localize = key => (language.Value, key.ToString()) switch
        {
            ("en", "HOLDS") => "{count} {label} for {0} ({1}), {unknown}",
            ("de", "HOLDS") => "Für {0}: {count} {label}",
            var (_, name) => name.ToLowerInvariant(),
        };
        var view = shown.Load("""<view class="CrateView"><text>[c:good]#CRATE_{label}[/]: #HOLDS|{price}|#WOOD #1</text></view>""");
        var text = shown.Show(view).Children[0];
        Assert.Equal("[c:good]crate_apples[/]: 3 apples for 1.2K (wood), {unknown} #1", ShownView.TextOf(text));
        Assert.Equal(["CRATE_*", "HOLDS", "WOOD"], view.LocalizationKeys);

        language.Value = "de";
        ReactionQueue.Flush();
        Assert.Equal("[c:good]crate_apples[/]: Für 1.2K: 3 apples #1", ShownView.TextOf(text));
    }

    /// <summary>
    /// Values on use replace the part's defaults: the first use gives a title and a size but keeps
    /// the state shut, the second gives only the state and keeps 200 and untitled. The children of
    /// use take the place of the slot, where $index counts from 0. AddressesIn names ui/Crate but
    /// not ui/Frame, which has no class.
    /// </summary>
    [Fact]
    public void A_file_can_be_a_part_of_others_with_parameters_and_a_slot()
    {
        var root = shown.With("ui/Frame.xml", """
            <view box="card-$state" size="200 100">
              <defaults state="shut" title="untitled"/>
              <text>$title</text>
              <slot/>
            </view>
            """).Show("""
            <view class="CrateView">
              <use view="ui/Frame" title="{count} crates" size="300 *"><repeat times="2"><text>{label} $index</text></repeat></use>
              <use view="ui/Frame" state="open"/>
            </view>
            """);

        Assert.Equal(["3 crates", "apples 0", "apples 1"], root.Children[0].Children.Select(ShownView.TextOf));
        Assert.Equal(("card-shut", 300, Extent.Full), (root.Children[0].Box!.Name, root.Children[0].Width, root.Children[0].Height));
        Assert.Equal(("card-open", 200, "untitled"), (root.Children[1].Box!.Name, root.Children[1].Width, ShownView.TextOf(root.Children[1].Children[0])));
        Assert.Equal(["ui/Crate"], ViewAsset.AddressesIn(shown.Open()));
    }

    /// <summary>
    /// Elements reach the crate's members by name: lid as one element, the three repeated nails as
    /// an array, and the sequence as open. A part the file leaves out, such as handle, stays null.
    /// In shiftY, the -40 of the file becomes +40 on the step, as positive shifts go up.
    /// </summary>
    [Fact]
    public void The_class_gets_its_parts_and_sequences()
    {
        var root = shown.Show("""
            <view class="CrateView">
              <box name="lid"/> <repeat times="3"><box name="nails"/></repeat>
              <sequence name="open"> <wait interval="0.5"/> <tween element="lid" seconds="0.2" shiftY="-40 0" alpha="0 1" ease="back" join="true"/> </sequence>
            </view>
            """);

        Assert.Equal((root.Children[0], 3), (shown.Crate.lid, shown.Crate.nails.Length));
        Assert.Null(shown.Crate.handle);
        var tween = Assert.IsType<TweenStep>(shown.Crate.open!.Steps[1]);
        // The lid comes down from 40 above its place.
        Assert.Equal((shown.Crate.lid, new FromTo(40, 0), true), (tween.Element, tween.ShiftY, tween.Join));
    }

    /// <summary>
    /// Passing a sample makes Show fill the crate through it instead of calling Bind, so count 12
    /// and price 5000 come from the file itself. The size of the view can be read before any
    /// element is created.
    /// </summary>
    [Fact]
    public void A_sample_fills_a_view_without_a_game()
    {
        var view = shown.Load("""<view class="CrateView" size="200 *"><sample name="many" count="12" price="5000"/><text>{count} for {price}</text></view>""");
        Assert.Equal((200, Extent.Full), view.Size);

        var text = shown.Show(view, view.Samples[0]).Children[0];
        Assert.Equal(("many", "12 for 5.0K"), (view.Samples[0].Name, ShownView.TextOf(text)));
    }

    /// <summary>
    /// Each fault is thrown by Load, before a view is created. Both outcomes of a choice are
    /// checked, so the missing card-sht is reported although no crate has chosen it. The last row
    /// expects no fault: text elements may bear the names handle and lid.
    /// </summary>
    [Theory]
    [InlineData("<text>{cuont}</text>", "variable 'cuont' is not declared by CrateView (did you mean 'count'?)")]
    [InlineData("<text>{count</text>", "'{count' lacks a '}'")]
    [InlineData("<text>{count + 1}</text>", "'{count + 1}' lacks a '}' before '+ 1}'")]
    [InlineData("<text>{label > 3}</text>", "'label' (String) can't be compared with 3")]
    [InlineData("<text>{prat(count, 1)}</text>", "there is no function 'prat' (did you mean 'part'?)")]
    [InlineData("<text>{part(label, 1)}</text>", "there is no part('label' (String), 1), only part(amount, whole, clamped) and part(amount, whole)")]
    [InlineData("<text>$colour</text>", "'$colour' has no value: it should be given by the <use> of this file, or by its <defaults>")]
    [InlineData("<txt/>", "there is no <txt> (did you mean 'text'?)")]
    [InlineData("<box szie='1'/>", "Element has no 'szie' (did you mean 'size'?)")]
    [InlineData("<box size='1 2 3'/>", "size=\"1 2 3\" should be a width and a height, each a number, * for all, *-16, 50% or auto")]
    [InlineData("<box at='x'/>", "at=\"x\" should be a corner or side in letters of t, b, l, r and c, such as \"tr\"")]
    [InlineData("<box show='{count}'/>", "show=\"{count}\" should be true or false")]
    [InlineData("<box show='{count and is_open}'/>", "'count' (Int) stands where something true or false is expected")]
    [InlineData("<box box='card-opne'/>", "the theme has no box 'card-opne' (did you mean 'card-open'?)")]
    [InlineData("<box box='card-{is_open ? open : sht}'/>", "the theme has no box 'card-sht' (did you mean 'card-shut'?)")]
    [InlineData("<picture key='moon'/>", "there is no picture 'moon'")]
    [InlineData("<box on='tkae'/>", "event 'tkae' is not declared by CrateView (did you mean 'take'?)")]
    [InlineData("<box on='choose'/>", "event 'choose' of CrateView does not carry the kind of value that is sent here")]
    [InlineData("<box counts.limit='5'/>", "'counts.limit' belongs to 'counts', which the element does not have")]
    [InlineData("<box counts='{label}'/>", "counts=\"{label}\" should be a value of the kind Int")]
    [InlineData("<box><CountingApplicator limit='1'/></box>", "CountingApplicator needs a value for 'source'")]
    [InlineData("<sequence name='x'><tween element='lid'/></sequence>", "there is no Element 'lid'")]
    [InlineData("<sequence name='x'><spin/></sequence>", "there is no step <spin>")]
    [InlineData("<use view='ui/Crate'/>", "'ui/Crate' has a class of its own; show it in a <panel>")]
    [InlineData("<use view='ui/Crat'/>", "'ui/Crat' is no asset (did you mean 'ui/Crate'?)")]
    [InlineData("<sample cuont='1'/>", "variable 'cuont' is not declared by CrateView (did you mean 'count'?)")]
    [InlineData("<text name='handle'/><text name='lid'/>", null)]
    public void Faults_name_the_file_the_line_and_what_was_probably_meant(string inside, string? fault)
    {
        var view = $"<view class='CrateView'>\n  {inside}\n</view>";
        if (fault == null)
            shown.Load(view);
        else
            Assert.Equal($"content/ui/Crate.xml(2): {fault}", Assert.Throws<ContentException>(() => shown.Load(view)).Message);
    }
}
