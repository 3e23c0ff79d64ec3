/*
 * Measures how fast a view is made from its XML and how much a frame costs when one value in many
 * views changes. Run writes a theme and a card to a temporary folder and loads them; Measure then
 * creates and binds the cards. Data flows from the atoms of BenchmarkCardView through its
 * variables to the view's listeners, which are linked again inside one Computed for each card.
 * Setting an atom and flushing the reaction queue stands for a frame.
 */
using Engine.Assets;
using Engine.Canvas.Art;
using Engine.Canvas.Pictures;
using Engine.Reactive;
using Engine.ViewBinding;

namespace Benchmarks;

/// <summary>A list of 40 cards stands on the screen while one number changes in every frame.</summary>
public sealed class ViewBindingBenchmarks : IBenchmarks
{
    const int CardCount = 40;

    public string Area => "ViewBinding";

    public void Run(Report report)
    {
        var folder = Directory.CreateTempSubdirectory();
        // The folder is deleted even if loading or measuring throws.
        try
        {
            Directory.CreateDirectory(Path.Combine(folder.FullName, "ui"));
            // The card asks for the box card-{v0}, and v0 begins as Rare, so the names here must
            // fit the texts in BenchmarkCardView.
            File.WriteAllText(Path.Combine(folder.FullName, "ui", "Theme.xml"), """
                <theme>
                  <typeface name="body"/> <text name="body" typeface="body"/> <text name="number" base="body"/>
                  <box name="card-Rare"/> <box name="card-Epic"/> <box name="foot"/> <box name="chip"/>
                </theme>
                """);
            // Uses v0 to v13 and the event select, which BenchmarkCardView supplies by the same
            // names. With its first values v10 picks -13, and the text with v6 and v7 is shown
            // because v11 is true and v12 false.
            File.WriteAllText(Path.Combine(folder.FullName, "ui", "Card.xml"), """
                <view class="BenchmarkCardView" size="196 288" box="card-{v0}">
                  <picture key="{v1}" at="b 0 -60" size="172 201"/>
                  <box at="b 0 {v10 ? -13 : -8}" size="*-16 54" box="foot"><text at="c 0 3" style="number">Level {v4}</text></box>
                  <row at="b 0 -50" gap="-4"><repeat times="5"><picture show="{v5 > $index}" key="{v1}" size="33"/></repeat></row>
                  <column at="tl 7 9" gap="5">
                    <box size="44" box="chip"><picture key="{v2}" size="29"/></box>
                    <box size="44" box="chip"><picture key="{v3}" size="34"/></box>
                  </column>
                  <text at="t" show="{v11 and not v12}">{v6:0.0} / {v7:0.0}</text>
                  <bar at="b" size="*-20 12" value="{v8}" fill="foot" alpha="{v9}"/>
                  <box show="{v13}" at="tr 8 -10" size="46" box="chip" on="select"/>
                </view>
                """);
            var assets = new AssetStore(folder.FullName);
            // Both kinds of asset are registered before the first Load asks for them.
            assets.Register(file => new Theme(file, new PictureBook(assets, "")));
            ViewAsset.RegisterWith(assets);
            Measure(report, assets.Load<ViewAsset>("ui/Card"));
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    static void Measure(Report report, ViewAsset asset)
    {
        report.Measure("create a view of 19 elements and 14 variables", "50 us", 10, () =>
        {
            for (var i = 0; i < 10; i++)
                asset.Create();
        });

        // Ends all bindings and reactions of the cards when the method returns.
        using var life = Lifetime.Eternal.CreateNested();
        // The list makes the cards once; a lazy sequence would create new ones each time it is
        // walked.
        var cards = Enumerable.Range(0, CardCount).Select(_ => Show(asset, life.Lifetime)).ToList();
        // One Computed for each card keeps the cards apart: a change in one card's atoms concerns
        // only its own Computed.
        var renders = cards.Select(card => new Computed<bool>(life.Lifetime, () => Render(card))).ToList();
        // Reads every Computed, which ties all cards to this one reaction. The values themselves
        // don't matter.
        Reaction.Run(life.Lifetime, () =>
        {
            foreach (var render in renders)
                _ = render.Value;
        });
        var number = 0;
        report.Measure($"frame of {CardCount} views with one number changing", "10 us", 1, () =>
        {
            // Numbers[0] feeds v4, the level. The remainder keeps the number from 0 to 999, and it
            // differs from the one before in each call: 999 is followed by 0.
            cards[17].Numbers[0].Value = number = (number + 1) % 1000;
            ReactionQueue.Flush();
        });
        report.Measure($"frame of {CardCount} views with one bar moving", "10 us", 1, () =>
        {
            // Shares[2] feeds v8, the bar's value, since the shares begin at v6. Dividing by 1000f
            // keeps it from 0 to 0.999.
            cards[17].Shares[2].Value = (number = (number + 1) % 1000) / 1000f;
            ReactionQueue.Flush();
        });
    }

    static BenchmarkCardView Show(ViewAsset asset, Lifetime lifetime)
    {
        var card = asset.Create().Get<BenchmarkCardView>()!;
        // The variables get their sources before the listeners are set up on them.
        card.Bind(lifetime);
        foreach (var binding in card.Listeners)
            binding.Setup(lifetime);
        return card;
    }

    static bool Render(BenchmarkCardView card)
    {
        foreach (var binding in card.Listeners)
            binding.LinkToRender();
        // A Computed must return something; what counts is what was read on the way.
        return true;
    }
}

/// <summary>Fourteen variables: v0 to v3 are texts, v4 and v5 whole numbers, v6 to v9 numbers, the others true or false.</summary>
public sealed class BenchmarkCardView : ViewContext
{
    readonly ViewVariable[] variables = new ViewVariable[14];
    readonly ViewEvent select = new() { Name = "select" };

    public BenchmarkCardView()
    {
        for (var i = 0; i < variables.Length; i++)
        {
            // These ranges must agree with the first indexes in Bind, or the cast in Follow fails.
            variables[i] = i switch
            {
                < 4 => new ViewVariableString(),
                < 6 => new ViewVariableInt(),
                < 10 => new ViewVariableFloat(),
                _ => new ViewVariableBool(),
            };
            variables[i].Name = $"v{i}";
        }
    }

    public Atom<string>[] Texts { get; } = [new("Rare"), new("star"), new("star"), new("star")];
    public Atom<int>[] Numbers { get; } = [new(12), new(3)];
    public Atom<float>[] Shares { get; } = [new(1.5f), new(2), new(0.5f), new(1)];
    public Atom<bool>[] Flags { get; } = [new(true), new(true), new(false), new(true)];

    public override int VariablesCount => variables.Length;
    public override int EventCount => 1;
    public override ViewVariable GetVariable(int index) => variables[index];
    public override ViewEventBase GetEvent(int index) => select;

    public void Bind(Lifetime lifetime)
    {
        Follow(lifetime, 0, Texts);
        Follow(lifetime, 4, Numbers);
        Follow(lifetime, 6, Shares);
        Follow(lifetime, 10, Flags);
    }

    void Follow<T>(Lifetime lifetime, int first, Atom<T>[] values)
    {
        for (var i = 0; i < values.Length; i++)
        {
            // A local for each turn of the loop, so each lambda keeps its own atom. Capturing i
            // instead would read past the end of the array once the loop is over.
            var value = values[i];
            ((ViewVariable<T>)variables[first + i]).Source = new Computed<T>(lifetime, () => value.Value);
        }
    }
}
