using Engine.Assets;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Canvas.Pictures;
using Engine.ViewBinding;
using Game.UI.Scripts;
using Velmora.UI;

namespace Game.Tests.UI;

public sealed class CustomBindingsTests : IDisposable
{
    readonly PlayedInterface played = new();
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    GaugeView view = null!;

    public void Dispose()
    {
        played.Dispose();
        Directory.Delete(folder, recursive: true);
        Assert.Empty(played.Errors);
    }

    [Theory]
    [InlineData("to_bool(1)", "true")]
    [InlineData("to_bool(0.999)", "false")]
    [InlineData("to_bool(1, 1, true)", "false")]
    [InlineData("to_bool(value, 0.2)", "true")]
    [InlineData("to_int(2.5)", "2")]
    [InlineData("to_int(3.5)", "4")]
    [InlineData("to_int(0.125, true)", "12")]
    public void Functions_compute_with_the_variables_of_the_view(string function, string result)
    {
        Show($$"""<text name="text">{{{function}}}</text>""");
        Assert.Equal(result, ((Text)played["text"]).Content.ToString());
    }

    [Theory]
    [InlineData(0, 100, 80, 10, 0)]
    [InlineData(0.5f, 160, 80, 30, -20)]
    [InlineData(2, 340, 160, 90, -80)]
    public void Sizes_and_places_follow_a_number(float value, float sizeBy, float sizeTimes, float moveBy, float down)
    {
        Show("""
            <box name="by" at="c" size="100" sizeBy="{value}" sizeBy.scaleDelta="120 0"/>
            <box name="times" at="c" size="10" sizeTimes="{value}" sizeTimes.minDeltaSize="80 20" sizeTimes.scaleWidth="true"/>
            <box name="moved" at="bl 10 0" size="10" moveBy="{value}" moveBy.positionDelta="40 40"/>
            """);
        Set(1);
        Set(value);
        Assert.Equal((sizeBy, 100f), (played["by"].Frame.Width, played["by"].Frame.Height));
        Assert.Equal((sizeTimes, 10f), (played["times"].Frame.Width, played["times"].Frame.Height));
        Assert.Equal((moveBy, down), (played["moved"].ToParent.Translation.X, played["moved"].ToParent.Translation.Y));
    }

    [Fact]
    public void Of_some_elements_the_one_with_the_right_name_is_shown()
    {
        Show("""<box showOnly="{kind}"> <box name="Tank"/> <box name="Damage"/> </box>""");
        Assert.Equal((true, false), (played["Tank"].IsShown, played["Damage"].IsShown));
        Set(0, "Damage");
        Assert.Equal((false, true), (played["Tank"].IsShown, played["Damage"].IsShown));
        Set(0, "nobody");
        Assert.Equal((false, false), (played["Tank"].IsShown, played["Damage"].IsShown));
    }

    [Fact]
    public void A_text_has_a_localization_key_for_yes_and_one_for_no()
    {
        Show("""<text name="text"><LocalizedBoolRichTextApplicator source="{value >= 1}" trueFormat="{kind}_READY" falseFormat="WAIT"/></text>""");
        Assert.Equal("WAIT", ((Text)played["text"]).Content.ToString());
        Set(1);
        Assert.Equal("Tank_READY", ((Text)played["text"]).Content.ToString());
    }

    [Fact]
    public void A_sequence_waits_for_its_time_whenever_its_element_appears()
    {
        Show("""<box name="box" playAfter="{value}"> <sequence name="grow"><tween seconds="0.1" scale="2 1"/></sequence> </box>""", value: 0.5f);
        for (var i = 0; i < 2; i++)
        {
            played.Wait(0.4);
            Assert.Equal(2, played["box"].Scale.X);
            played.Wait(0.3);
            Assert.Equal(1, played["box"].Scale.X);
            played["box"].IsShown = false;
            played["box"].IsShown = true;
        }
    }

    [Theory]
    [InlineData("", 0.5f)]
    [InlineData("toggleAdvanced.resetOnStop='true'", 0)]
    [InlineData("toggleAdvanced.forcePlayToTheEnd='true'", 1)]
    public void A_sequence_turns_round_jumps_back_or_ends_first(string option, float later)
    {
        Show($$"""<box name="box" toggleAdvanced="{value >= 1}" {{option}}> <sequence name="fill"><tween seconds="1" alpha="0 1"/></sequence> </box>""");
        Set(1);
        played.Wait(0.8);
        Set(0);
        played.Wait(0.3);
        Assert.Equal(later, played["box"].Alpha, 0.06f);

        played.Wait(1);
        Set(0);
        Set(1);
        played.Wait(0.5);
        played["box"].IsShown = false;
        played["box"].IsShown = true;
        played.Wait(0.5);
        Assert.Equal(0.5f, played["box"].Alpha, 0.06f);
    }

    [Theory]
    [InlineData(3, 100, 276)]
    [InlineData(6, 100, 100)]
    public void Stars_take_as_much_room_as_are_lit(float tier, float height, float width)
    {
        Show("""<ratesbar name="stars" at="c" size="auto 100" tier="{to_int(value)}"/>""", value: tier);
        Assert.IsType<RatesBar>(played["stars"]);
        Assert.Equal((width, height), (played["stars"].Frame.Width, played["stars"].Frame.Height));
    }

    void Show(string elements, float value = 0.25f)
    {
        Directory.CreateDirectory(Path.Combine(folder, "ui"));
        File.WriteAllText(Path.Combine(folder, "ui/Theme.xml"), """<theme><typeface name="body"/><text name="body" typeface="body"/></theme>""");
        File.WriteAllText(Path.Combine(folder, "ui/Gauge.xml"), $"""<view class="GaugeView" size="400 600">{elements}</view>""");
        var assets = new AssetStore(folder);
        assets.Register(file => new Theme(file, new PictureBook(assets, "")));
        ViewAsset.RegisterWith(assets);
        view = played.Canvas.Column.Add(assets.Load<ViewAsset>("ui/Gauge").Create()).Get<GaugeView>()!;
        Set(value);
    }

    void Set(float value, string kind = "Tank")
    {
        view.FindVariable<ViewVariableFloat>("value")!.Fallback = value;
        view.FindVariable<ViewVariableString>("kind")!.Fallback = kind;
        view.ShowPreview();
        played.Frame();
    }
}

interface IGaugeState
{
    float Value { get; }

    string Kind { get; }
}

sealed class GaugeView : AutoView<IGaugeState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("value", () => State.Value),
        this.Variable("kind", () => State.Kind),
    ];
}
