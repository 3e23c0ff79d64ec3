using Engine.Assets;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Tasks;
using Engine.ViewBinding.Documents;

namespace Engine.ViewBinding;

/// <summary>A view file: elements whose looks follow the variables of the view's class and whose buttons raise its events.</summary>
/// <remarks>
/// <code><![CDATA[
/// <view class="ItemView" size="196 288" box="card-{rarity}">
///   <sample name="locked" is_locked="true"/>         values under which the view can be looked at; <view in="panel" address="..."/> in it fills a panel
///   <text at="b 0 -14" style="num">#LV {lvl}</text>
///   <box show="{can_buy and count >= 3}" at="br" size="90 60" box="{ready ? btn-green : btn-grey}" on="buy"/>
///   <repeat times="3"> <picture key="star-$index" size="30"/> </repeat>
///   <use view="ui/Kit/Frame" title="#ITEM" at="t"> <text>in the slot</text> </use>
///   <sequence name="appear"> <tween element="title" seconds="0.3" scale="2.2 1" ease="back"/> </sequence>
/// </view>
/// ]]></code>
/// A small tag is an element (a box is a plain one); a tag with a capital letter is a behaviour of that class on the element around it.
/// An attribute is a property of the element, or a binding class with a <see cref="ViewAttributeAttribute"/>.
/// "at" is a corner or side (t, b, l, r, c) with a way to the right and down; "size" is a number, * for all, *-16, 50% or auto.
/// <para>
/// Without a size an element fills its parent. Texts, rows, columns and grids fit their content where they hang by "at",
/// and children of a row, column, grid or scroll are as long as their content.
/// </para>
/// <para>
/// A text can hold values {lvl}, formats {ratio:0%}, seconds as a clock {left:time}, choices {ready ? one text : another},
/// functions {ratio(hp, max_hp)} and localization keys: #KEY, #ITEM_{key}, or #UNLOCKS_AT|{lvl} whose value stands for {0} in the localized text.
/// </para>
/// <para>
/// A file without a class is a part of others. It mentions parameters as $title, may give them values in &lt;defaults title="..."/&gt;,
/// and has a &lt;slot/&gt; for what stands inside the tag that uses it. Other attributes of that tag go to the part's root.
/// </para>
/// </remarks>
public sealed class ViewAsset
{
    readonly ViewBlueprint blueprint;

    ViewAsset(ViewFile file, AssetStore assets, ViewVocabulary vocabulary)
    {
        var compiler = new ViewCompiler(file, assets, vocabulary);
        (blueprint, Samples, LocalizationKeys, Events) = (compiler.Blueprint, compiler.Samples, compiler.LocalizationKeys, compiler.Events);
        var root = blueprint.Elements[0].MakeAlone();
        Size = (root.Width, root.Height);
    }

    /// <summary>How large the view is.</summary>
    public (Extent Width, Extent Height) Size { get; }

    /// <summary>Values under which the view can be looked at.</summary>
    public IReadOnlyList<ViewSample> Samples { get; }

    /// <summary>The localization keys that the view uses. A key that is built with variables ends in * after its fixed beginning.</summary>
    public IReadOnlyCollection<string> LocalizationKeys { get; }

    /// <summary>The events of the view's class that the file raises.</summary>
    public IReadOnlyCollection<string> Events { get; }

    /// <summary>Teaches a store to load views. It must know how to load the theme.</summary>
    public static void RegisterWith(AssetStore assets)
    {
        var vocabulary = new Lazy<ViewVocabulary>(() => new ViewVocabulary(assets.Load<Theme>(Theme.Address)));
        assets.Register(file => new ViewFile(file, file.ReadXml()));
        assets.Register(file => new ViewAsset(assets.Load<ViewFile>(file.Address), assets, vocabulary.Value));
    }

    /// <summary>The addresses of all views under "ui". Parts of views and other files there are none.</summary>
    public static IEnumerable<string> AddressesIn(AssetStore assets) =>
        assets.Addresses("ui").Where(address => assets.Load<ViewFile>(address).Root is { Name.LocalName: "view" } root && root.Attribute("class") != null);

    /// <summary>Loads all views, one a frame, so that no screen has to wait for its views when it is opened for the first time.</summary>
    public static async Task Preload(AssetStore assets)
    {
        foreach (var address in AddressesIn(assets))
        {
            assets.Load<ViewAsset>(address);
            await Wait.NextFrame();
        }
    }

    /// <summary>Makes a view. Its class is the first behaviour on the element that comes back.</summary>
    public Element Create() => blueprint.Make();
}
