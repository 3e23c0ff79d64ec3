using Engine.Hosting;
using Engine.Tasks;

namespace Game.Gallery;

/// <summary>Takes the pictures of all galleries.</summary>
static class GalleryPicture
{
    /// <summary>Seconds until the poses and animations that begin with a figure or a view have come to rest.</summary>
    public const float Rest = 1;

    public static async Task Take(GameHost host, string folder, string name)
    {
        await Wait.RealSeconds(Rest);
        var path = Path.Combine(folder, $"{name}.png");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        host.TakePicture(path);
        await Wait.NextFrame();
    }
}
