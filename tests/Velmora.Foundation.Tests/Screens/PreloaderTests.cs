using Engine.Assets;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Canvas.Pictures;
using Engine.Hosting;
using Engine.ViewBinding;
using Velmora.Boot;

namespace Velmora.Foundation.Tests.Screens;

public sealed class PreloaderTests : IDisposable
{
    readonly TestApplication app = new();
    readonly PreloaderUI preloader;

    public PreloaderTests()
    {
        var assets = new AssetStore(AssetStore.FindContent());
        assets.Register(file => new Theme(file, new PictureBook(assets, "")));
        ViewAsset.RegisterWith(assets);
        preloader = app.Host.Canvas.Add(assets.Load<ViewAsset>("ui/PRELOADER").Create()).Get<PreloaderUI>()!;
    }

    float Shown => ((Bar)preloader.Element.Find("progressSlider")!).Value;

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_bar_creeps_on_by_itself_catches_up_quickly_and_never_goes_back()
    {
        Play(60);
        Assert.Equal(0.1f, Shown, 0.001f);

        preloader.UpdateProgress(0.5f);
        Play(5);
        Assert.Equal(0.5f, Shown, 0.01f);

        preloader.UpdateProgress(0.2f);
        Play(60);
        Assert.Equal(0.6f, Shown, 0.01f);

        Play(600);
        Assert.Equal(1, Shown);
    }

    [Theory]
    [InlineData(10)]
    [InlineData(60)]
    public void It_fades_out_in_a_fifth_of_a_second(int framesPerSecond)
    {
        ((SteppedTime)app.Time).FramesPerSecond = framesPerSecond;
        Play(1);
        var hiding = preloader.AnimateHide();
        Play(framesPerSecond / 10);
        Assert.InRange(preloader.Element.Alpha, 0.3f, 0.6f);
        Play(framesPerSecond / 10);
        Assert.True(hiding.IsCompletedSuccessfully);
        Assert.Equal(0, preloader.Element.Alpha);
    }

    void Play(int frames)
    {
        for (var i = 0; i < frames; i++)
            app.Host.Frame();
    }
}
