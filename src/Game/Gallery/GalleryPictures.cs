using Engine.Hosting;
using Engine.Tasks;

namespace Game.Gallery;

/// <summary>Takes the pictures of all galleries.</summary>
sealed class GalleryPictures(GameHost host, string folder)
{
    /// <summary>Seconds until the poses and animations that begin with a figure or a view have come to rest.</summary>
    public const float Rest = 1;

    public int Count { get; private set; }

    public async Task Take(string name)
    {
        await Wait.RealSeconds(Rest);
        var path = Path.Combine(folder, $"{name}.png");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        host.TakePicture(path);
        Count++;
        await Wait.NextFrame();
    }
}
