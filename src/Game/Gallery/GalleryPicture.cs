using Engine.Hosting;
using Engine.Tasks;

namespace Game.Gallery;

/// Takes the pictures of all galleries.
static class GalleryPicture
{
    /// Seconds after which poses and animations have come to rest that begin with what is shown.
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
