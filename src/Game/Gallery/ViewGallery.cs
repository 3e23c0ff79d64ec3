using System.Numerics;
using Engine.Assets;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Canvas.Pictures;
using Engine.Hosting;
using Engine.ViewBinding;
using Engine.Widgets;
using Velmora.UI;

namespace Game.Gallery;

/// <summary>Draws every view of the interface to pictures, each with the values of its samples, so that whoever makes it can look at it.
/// Small views share the sheets of their folder; a view as large as the screen has pictures of its own.</summary>
sealed class ViewGallery(GameHost host, GalleryPictures pictures, string filter)
{
    const float SheetWidth = 1000;
    const float SheetHeight = 1840;

    static readonly Edges Margin = new(30);

    readonly Theme theme = host.Assets.Load<Theme>(Theme.Address);

    /// <summary>Draws all pictures. Views with faults are logged and left out.</summary>
    public async Task Draw()
    {
        var faults = 0;
        foreach (var family in ViewAsset.AddressesIn(host.Assets).Where(address => address.Contains(filter)).GroupBy(Family))
        {
            List<Element> cells = [];
            foreach (var address in family)
            {
                try
                {
                    var asset = host.Assets.Load<ViewAsset>(address);
                    foreach (var (name, sample) in SamplesOf(asset))
                        if (asset.Size.Height.Share > 0)
                            await Draw(MakeView(asset, sample), $"{address[3..]}{name}");
                        else
                            cells.Add(MakeCell(asset, sample, $"{Path.GetFileName(address)}{name}"));
                }
                catch (ContentException fault)
                {
                    Log.Error(fault.Message);
                    faults++;
                }
            }
            await DrawSheets(cells, family.Key);
        }
        if (faults > 0)
            throw new ContentException($"{faults} views could not be drawn.");
    }

    static string Family(string address) => Path.GetDirectoryName(address)!.Replace('\\', '/') is { Length: > 2 } inner ? inner[3..] : "Kit";

    static IEnumerable<(string Name, ViewSample? Sample)> SamplesOf(ViewAsset asset) =>
        asset.Samples.Count == 0 ? [("", null)] : asset.Samples.Select(sample => (sample.Name.Length > 0 ? $" - {sample.Name}" : "", (ViewSample?)sample));

    Element MakeView(ViewAsset asset, ViewSample? sample)
    {
        var root = asset.Create();
        foreach (var panel in (sample?.Contents ?? []).GroupBy(content => content.Panel))
            FillPanel(root, panel.Key, panel);
        root.Get<AutoView>()?.ShowPreview(sample); // the view of the start has no bindings
        return root;
    }

    void FillPanel(Element root, string name, IEnumerable<ViewSampleContent> contents)
    {
        var panel = root.Find(name) as ViewPanel ?? throw new ContentException($"a sample fills the panel '{name}', which {root} does not have");
        var column = new Column { Gap = 12, Height = Extent.Content };
        foreach (var content in contents)
            column.Add(MakeView(host.Assets.Load<ViewAsset>(content.Address), content.Sample));
        // A panel only places the views that widgets put into it.
        panel.Parent!.Add(new Element { Anchor = panel.Anchor, Pivot = panel.Pivot, Position = panel.Position, Width = panel.Width, Height = panel.Height }).Add(column);
        if (panel.Parent is Column line)
            TakePlace(line, panel);
        // A frame that is as high as its edges grows by what it holds.
        if (root.Height.Units > 0 && panel.Height.Share > 0 && root.Height.Units + panel.Height.Units <= 0)
            root.Height = root.Height.Units + column.Measure(new Vector2(SheetWidth, SheetHeight)).Y;
    }

    // The views below the panel are moved below its replacement, which was added last.
    static void TakePlace(Column line, ViewPanel panel)
    {
        foreach (var below in line.Children.SkipWhile(child => child != panel).Skip(1).SkipLast(1).ToArray())
            below.MoveToFront();
        panel.IsShown = false;
    }

    Column MakeCell(ViewAsset asset, ViewSample? sample, string name)
    {
        var width = asset.Size.Width;
        var cell = new Column
        {
            Gap = 14,
            Padding = Margin,
            Width = width.Share > 0 ? SheetWidth : width.FitsContent ? Extent.Content : width.Units + Margin.Horizontal,
            Height = Extent.Content,
        };
        cell.Add(MakeView(asset, sample));
        var caption = cell.Add(new Text(theme.Text("tiny")) { Height = Extent.Content, Align = TextAlign.Centre, Wraps = true });
        caption.SetContent(name);
        return cell;
    }

    async Task DrawSheets(List<Element> cells, string name)
    {
        for (var number = 1; cells.Count > 0; number++)
        {
            var sheet = new Column { Width = SheetWidth, Align = Alignment.Start };
            var height = 0f;
            while (cells.Count > 0)
            {
                var line = new Row { Height = Extent.Content, Align = Alignment.Centre };
                var (width, tallest, count) = (0f, 0f, 0);
                foreach (var cell in cells)
                {
                    var size = cell.Measure(new Vector2(SheetWidth, SheetHeight));
                    if (count > 0 && width + size.X > SheetWidth)
                        break;
                    (width, tallest, count) = (width + size.X, MathF.Max(tallest, size.Y), count + 1);
                }
                if (height > 0 && height + tallest > SheetHeight)
                    break;
                foreach (var cell in cells.Take(count))
                    line.Add(cell);
                cells.RemoveRange(0, count);
                sheet.Add(line);
                height += tallest;
            }
            await Draw(sheet, number == 1 ? name : $"{name} {number}");
        }
    }

    async Task Draw(Element shown, string name)
    {
        var page = host.Canvas.Column.Add(new Element());
        var ground = page.Add(new Backdrop()).Add(new Picture(theme.Pictures));
        ground.Key = "page/blue";
        page.Add(shown);
        await pictures.Take(name);
        page.Destroy();
    }
}
