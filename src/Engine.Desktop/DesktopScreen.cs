using System.Numerics;
using Engine.Cameras;
using Engine.Canvas;
using Engine.Canvas.Pictures;
using Engine.Desktop.Drawing;
using Engine.Figures;
using Engine.Hosting;
using Engine.Scenes;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Shows the game in a window and reads mouse and keys.</summary>
public sealed class DesktopScreen : IGameScreen
{
    // They draw with the processor, and as much as they are given.
    static readonly string[] softwareRenderers = ["llvmpipe", "softpipe", "SwiftShader", "Microsoft Basic Render", "GDI Generic"];

    readonly Window window;
    readonly WindowInput input;
    readonly Quality bestQuality;
    readonly CardMeter? meter;
    readonly CameraPictures cameraPictures;
    readonly CanvasRenderer canvasRenderer;
    (FigureModel Model, bool ComesClose)[] expected = [];
    List<Scenery> sceneries = []; // what is made for a scene that nobody has entered yet must not be forgotten
    Task preparing = Task.CompletedTask;
    Renderer? renderer;
    bool hasNewFrame;

    /// <summary>Opens the window. Without preferences the run is one that must repeat: it begins like new, and doesn't ask how fast the graphics card is.</summary>
    public DesktopScreen(string title, Preferences? preferences, Vector2? forcedSize = null)
    {
        _ = (BrushStrokes.Pixels, ParticleForms.Pixels);
        window = new Window(title, preferences, forcedSize);
        input = new WindowInput(window);
        var card = RaylibLog.Graphics.Name;
        var hasCard = !Array.Exists(softwareRenderers, name => card.Contains(name, StringComparison.OrdinalIgnoreCase));
        bestQuality = hasCard ? Quality.High : Quality.Medium;
        if (!hasCard)
            FillingAhead.Allow();
        else if (preferences != null)
            meter = new CardMeter(card, preferences);
        cameraPictures = new CameraPictures();
        canvasRenderer = new CanvasRenderer(cameraPictures);
        Log.Info($"Drawing with {card}");
    }

    /// <summary>The sign that stands for the game in the window's bar and among the other programs.</summary>
    public Artwork Icon
    {
        set => Window.SetIcon(value);
    }

    /// <summary>Whether mouse and keys are ignored, as in a run that must be repeatable: a mouse that lies on the window would move the aim.</summary>
    public bool IgnoresPlayer { get; init; }

    /// <inheritdoc/>
    public Vector2 Size => Window.Size;

    /// <inheritdoc/>
    public bool IsHidden => Raylib.IsWindowMinimized();

    /// <inheritdoc/>
    public bool HasFocus => Raylib.IsWindowFocused();

    /// <inheritdoc/>
    public bool IsCloseRequested => Raylib.WindowShouldClose();

    /// <inheritdoc/>
    public int TargetFrameRate
    {
        get => window.TargetFrameRate;
        set => window.TargetFrameRate = value;
    }

    /// <inheritdoc/>
    public bool HighQuality
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            renderer?.Dispose();
            renderer = null;
        }
    } = true;

    CardMeter? Meter => HighQuality ? meter : null;

    /// <inheritdoc/>
    public GraphicsDescription Describe() => RaylibLog.Graphics;

    /// <summary>Brings the last frame to the screen, waits until the next one is due, and reads what the player did meanwhile.</summary>
    public void ReadInput(GameInput gameInput)
    {
        if (hasNewFrame)
            Window.ShowFrame();
        else
            Raylib.PollInputEvents();
        hasNewFrame = false;
        Meter?.EndFrame();
        window.Follow();
        if (!IgnoresPlayer)
            input.Read(gameInput);
    }

    /// <inheritdoc/>
    public Task Prepare(SceneObject scene)
    {
        // Inactive figures wait in pools and will be shown later; inactive scenery never is.
        (sceneries, var figures) = ([], new List<Figure>());
        scene.CollectInChildren(sceneries, includeInactive: false);
        scene.CollectInChildren(figures);
        // The camera comes close to the figures that are live from the start. Loading doesn't wait for their finest meshes.
        expected = [.. figures.Where(figure => figure.Model != null).Select(figure => (figure.Model!, figure.IsLive)).Distinct()];
        meter?.FindAnew();
        return preparing = Task.WhenAll([.. sceneries.Select(scenery => scenery.Prepare()), .. expected.Select(figure => figure.Model.Prepare())]);
    }

    /// <inheritdoc/>
    public void ServeMouse(CanvasRoot canvas)
    {
        if (!IgnoresPlayer)
            input.Serve(canvas);
    }

    /// <inheritdoc/>
    public void Draw(SceneTree scenes, CanvasRoot canvas)
    {
        Raylib.BeginDrawing();
        // Compiling shaders takes a while, and the first pictures of the game show only its interface.
        var hasCamera = scenes.Track<Camera>().Count > 0;
        if (hasCamera)
            renderer ??= new Renderer(HighQuality ? bestQuality : Quality.Low, cameraPictures, Meter);
        // Half-made scenes are behind a loading screen, which keeps moving better without them.
        if (preparing.IsCompleted && hasCamera)
            DrawScenes(scenes, renderer!);
        else
            Raylib.ClearBackground(Color.Black);
        canvasRenderer.Draw(canvas);
        // The frame stays where it was drawn until the next ReadInput, so that a picture can be taken of it.
        hasNewFrame = true;
    }

    /// <inheritdoc/>
    public unsafe void SavePicture(string path)
    {
        var (width, height) = ((int)Size.X, (int)Size.Y);
        var image = new Image
        {
            Data = Rlgl.ReadScreenPixels(width, height),
            Width = width,
            Height = height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        };
        if (Raylib.ExportImage(image, path))
            Log.Info($"Wrote '{path}'");
        else
            Log.Error($"The picture '{path}' could not be written: its folder must exist, and its name must end in .png");
        Raylib.UnloadImage(image);
    }

    /// <inheritdoc/>
    public void Dispose()
    {
        meter?.Remember();
        canvasRenderer.Dispose();
        renderer?.Dispose();
        cameraPictures.Dispose();
        window.Dispose();
    }

    void DrawScenes(SceneTree scenes, Renderer renderer)
    {
        // A window that starts full has another size during the first pictures, which show only the interface.
        Meter?.BeginFrame(Size, window.RefreshRate);
        foreach (var (model, comesClose) in expected)
            renderer.KeepReady(model, comesClose);
        renderer.Draw(scenes, Size);
    }
}
