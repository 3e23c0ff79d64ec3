/*
 * Takes a view file through its life for the tests: With and Load write files into temporary
 * content, Show creates the elements, fills the CrateView and links its bindings, and Place lays
 * the result out on a canvas. Load writes its text to ui/Crate.xml, so a second Load replaces the
 * first. Place works on Root, so Show must come before it. Rendering is a reaction bound to the
 * lifetime that Dispose ends.
 */
using Engine.Assets;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Canvas.Pictures;
using Engine.Hosting;
using Engine.Reactive;
using Engine.Tests.Assets;
using Engine.ViewBinding;

namespace Engine.Tests.ViewBinding;

/// <summary>Makes views of files and keeps them up to date as a game does: once a frame.</summary>
public sealed class ShownView : IDisposable
{
    readonly TemporaryContent content = new();
    readonly LifetimeController life = Lifetime.Eternal.CreateNested();

    public ShownView() => content.With("ui/Theme.xml", """
        <theme>
          <typeface name="body"/>
          <colour name="good" value="#00FF00"/>
          <text name="body" typeface="body"/>
          <text name="heading" base="body" size="60"/>
          <box name="card-open"/>
          <box name="card-shut"/>
        </theme>
        """);

    /// <summary>Renders of the view so far.</summary>
    public int Renders { get; private set; }

    /// <summary>
    /// Null until Show has run; each Show replaces it together with Root.
    /// </summary>
    public CrateView Crate { get; private set; } = null!;

    public Element Root { get; private set; } = null!;

    public ShownView With(string path, string text)
    {
        content.With(path, text);
        return this;
    }

    public ViewAsset Load(string view)
    {
        content.With("ui/Crate.xml", view);
        return Open().Load<ViewAsset>("ui/Crate");
    }

    public AssetStore Open()
    {
        var assets = content.Open();
        assets.Register(file => new Theme(file, new PictureBook(assets, "")));
        ViewAsset.RegisterWith(assets);
        return assets;
    }

    public Element Show(string view) => Show(Load(view));

    public Element Show(ViewAsset view, ViewSample? sample = null)
    {
        Root = view.Create();
        Crate = Root.Get<CrateView>()!;
        if (sample == null)
            Crate.Bind();
        else
            sample.Fill(Crate);
        foreach (var binding in Crate.Listeners)
            binding.Setup(life.Lifetime);
        // Render goes through Crate.Listeners, so Crate must be filled and its bindings set up by
        // now.
        Reaction.Run(life.Lifetime, Render);
        return Root;
    }

    /// <summary>Puts the view on a canvas of 1080 x 1920 units.</summary>
    public void Place()
    {
        var canvas = new CanvasRoot(new Clock(new SteppedTime()));
        canvas.Column.Add(Root);
        canvas.Layout(PortraitColumn.Size);
    }

    public static string TextOf(Element element) => ((Text)element).Content.ToString();

    /// <summary>
    /// ViewText.Localize and ViewText.Numbers are static, so what one test sets would change the
    /// texts of later ones if it were not cleared here.
    /// </summary>
    public void Dispose()
    {
        life.Dispose();
        content.Dispose();
        ViewText.Localize = null;
        ViewText.Numbers = null;
    }

    void Render()
    {
        Renders++;
        foreach (var binding in Crate.Listeners)
            binding.LinkToRender();
    }
}
