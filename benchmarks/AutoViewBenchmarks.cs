/*
 * Measures what it costs to keep a page of data-bound views up to date. Run writes a theme and a
 * hero view into a temporary folder, Open makes a store over it, and Measure shows a grid of cards
 * on a canvas. A case then sets an atom and calls ReactionQueue.Flush, so that the reactions to
 * the change fall within the measured time. Each HeroCard makes a HeroCardState, which points to
 * the view, and BenchmarkHeroView connects the names in the view to that state.
 */
using Engine.Assets;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Canvas.Pictures;
using Engine.Hosting;
using Engine.Reactive;
using Engine.ViewBinding;
using Engine.Widgets;
using Engine.Widgets.Layout;
using Velmora.Numerics;
using Velmora.UI;

namespace Benchmarks;

/// <summary>A page of 40 heroes, each with a view of 14 variables, while one value changes in every frame.</summary>
sealed class AutoViewBenchmarks : IBenchmarks
{
    static readonly BenchmarkHero[] Heroes = [.. Enumerable.Range(0, 40).Select(_ => new BenchmarkHero())];

    public string Area => "AutoView";

    public void Run(Report report)
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            Measure(report, Open(folder.FullName));
        }
        finally
        {
            // The store reads from this folder, so it is deleted only after Measure has returned,
            // and also when a measurement throws.
            folder.Delete(recursive: true);
        }
    }

    static AssetStore Open(string folder)
    {
        Directory.CreateDirectory(Path.Combine(folder, "ui"));
        // These are the styles that the hero view asks for. Its box is card-{rarity}, and the
        // variable rarity is "Rare", so the theme needs card-Rare.
        File.WriteAllText(Path.Combine(folder, "ui", "Theme.xml"), """
            <theme><typeface name="body"/><text name="body" typeface="body"/><box name="card-Rare"/><box name="foot"/></theme>
            """);
        // The class is BenchmarkHeroView below. Names in braces, apart from the operator not and
        // the function ratio, must be among its Variables, and the name in on must be among its
        // Events.
        File.WriteAllText(Path.Combine(folder, "ui", "Hero.xml"), """
            <view class="BenchmarkHeroView" size="196 288" box="card-{rarity}">
              <box at="b 0 -13" size="*-16 54" box="foot"><text at="c 0 3">Level {lvl}</text></box>
              <text at="t" show="{not hide_power}">{power}</text>
              <bar at="b" size="*-20 12" fill="foot" slide="{health}"/>
              <bar at="b" size="*-20 12" fill="foot" value="{ratio(coins, cost)}"/>
              <text at="l">{name} {role} {weapon} {tier}</text>
              <box show="{notify}" at="tr 8 -10" size="46" enabled="{can_select}" on="select"/>
              <box show="{selected}" at="tl" size="46"/>
            </view>
            """);
        var assets = new AssetStore(folder);
        // The store must know how to make themes and views before the page asks for them.
        assets.Register(file => new Theme(file, new PictureBook(assets, "")));
        ViewAsset.RegisterWith(assets);
        return assets;
    }

    static void Measure(Report report, AssetStore assets)
    {
        using var game = Lifetime.Eternal.CreateNested();
        var canvas = new CanvasRoot(new Clock(new SteppedTime()));
        // The page is built by a function that reads this atom, so a change swaps the grid for an
        // Empty and back.
        var isOpen = new Atom<bool>(true);
        WidgetApp.Run(game.Lifetime, new StateProvider(), canvas.Column.Add(new ViewPanel()), _ => isOpen.Value
            ? new ScrollGridFlow(Heroes.Select(static hero => new HeroCard(hero))) { MaxAcross = 5 }
            : new Empty(), assets);

        // Both cases below count this on. Neighbouring counts differ modulo 1000, as 999 and then
        // 0, so each round sets a value unlike its last one and there is a change to react to.
        var frame = 0;
        report.Measure("frame of 40 views while a level changes", "15 us", 1, () =>
        {
            Heroes[17].Level.Value = ++frame % 1000;
            ReactionQueue.Flush();
        });
        report.Measure("frame of 40 views while a big number changes", "15 us", 1, () =>
        {
            // The remainder is taken before the product: frame 1,001 gives 1 * 1234.5.
            Heroes[17].Power.Value = ++frame % 1000 * 1234.5;
            ReactionQueue.Flush();
        });
        report.Measure("close and open a page of 40 views", "2 ms", 1, () =>
        {
            // Each half needs its own flush. With a single one at the end, the atom would be back
            // at true by then, and closing the page would not be measured.
            isOpen.Value = false;
            ReactionQueue.Flush();
            isOpen.Value = true;
            ReactionQueue.Flush();
        });
    }
}

sealed class BenchmarkHero
{
    /// <summary>
    /// The cases change Level and Power of one hero; Health keeps its 1.
    /// </summary>
    public Atom<int> Level { get; } = new(12);
    public Atom<BigDouble> Power { get; } = new(1500);
    public Atom<float> Health { get; } = new(1);
}

sealed class HeroCard(BenchmarkHero hero) : Widget
{
    public BenchmarkHero Hero => hero;

    protected override State CreateState(StateProvider states) => new HeroCardState();
}

sealed class HeroCardState : ViewState<HeroCard>
{
    public override WidgetViewReference View => "ui/Hero";

    public BenchmarkHero Hero => Widget.Hero;
}

sealed class BenchmarkHeroView : AutoView<HeroCardState>
{
    /// <summary>
    /// Only lvl, power and health read atoms of the hero. The other eleven return constants, so
    /// they add to the size of a view but give no cause for an update.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("name", () => "vera"),
        this.Variable("role", () => "Damage"),
        this.Variable("rarity", () => "Rare"),
        this.Variable("weapon", () => "SMG"),
        this.Variable("lvl", () => State.Hero.Level.Value),
        this.Variable("tier", () => 5),
        this.Variable("power", () => State.Hero.Power.Value),
        this.Variable("coins", () => (BigDouble)30),
        this.Variable("cost", () => (BigDouble)60),
        this.Variable("health", () => State.Hero.Health.Value),
        this.Variable("can_select", () => true),
        this.Variable("notify", () => true),
        this.Variable("selected", () => false),
        this.Variable("hide_power", () => false),
    ];

    /// <summary>
    /// The view names this event, so it needs a binding, but no case taps the box.
    /// </summary>
    protected override AutoViewEventBinding[] Events => [this.Event("select", () => { })];
}
