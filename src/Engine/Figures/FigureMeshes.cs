using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Engine.Drawing;
using Engine.Hosting;

namespace Engine.Figures;

/// <summary>Makes the meshes of figures on other threads, once each, and keeps them on the disk for the next start.</summary>
public static class FigureMeshes
{
    // Rises when the same recipe gives another mesh than before.
    const int Version = 5;

    // Recipes change with the game, and nobody asks for their old meshes again.
    static readonly TimeSpan KeptUnused = TimeSpan.FromDays(30);

    static readonly ConcurrentDictionary<(string Mark, string Paint, SeenFrom From), Task<SkinnedMesh>> Made = [];

    /// <summary>The folder for finished meshes. Without one they are made anew at every start. Setting it forgets those in memory.</summary>
    public static string? Folder
    {
        get;
        set
        {
            field = value;
            Made.Clear();
            FigureModel.ForgetAll();
            if (Directory.Exists(value))
                RemoveUnused(value);
        }
    }

    internal static Task<SkinnedMesh> Of(FigureRecipe recipe, string paint, SeenFrom from) =>
        Made.GetOrAdd((recipe.Mark, paint, from), static (key, recipe) => Make(recipe, key.Paint, key.From), recipe);

    /// <summary>A mesh that is not kept here: scenery is large, and its model has it.</summary>
    internal static Task<SkinnedMesh> Make(FigureRecipe recipe, string paint, SeenFrom from) => Task.Run(() => ReadOrMake(recipe, Paint.Parse(paint), from));

    static SkinnedMesh ReadOrMake(FigureRecipe recipe, Paint paint, SeenFrom from)
    {
        if (Folder == null)
            return Sculptor.Make(recipe, paint, from);
        var name = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{Version} {from} {recipe.Mark} {paint}")), 0, 12);
        var path = Path.Combine(Folder, $"{name}.mesh");
        if (Read(path) is { } known)
            return known;
        var made = Sculptor.Make(recipe, paint, from);
        Write(path, made);
        return made;
    }

    // A damaged file is as good as none.
    static SkinnedMesh? Read(string path)
    {
        if (!File.Exists(path))
            return null;
        try
        {
            SkinnedMesh mesh;
            using (var reader = CacheFile.Open(path))
                mesh = new SkinnedMesh(ReadItems<Vertex>(reader), ReadItems<BoneBlend>(reader), ReadItems<int>(reader));
            File.SetLastWriteTimeUtc(path, DateTime.UtcNow);
            return mesh;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"'{path}' can't be read, so its figure is made anew: {exception.Message}");
            return null;
        }
    }

    static void Write(string path, SkinnedMesh mesh)
    {
        try
        {
            CacheFile.Write(path, file =>
            {
                var writer = new BinaryWriter(file);
                WriteItems(writer, mesh.Vertices);
                WriteItems(writer, mesh.Bones);
                WriteItems(writer, mesh.Indices);
            });
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"'{path}' can't be kept for the next start: {exception.Message}");
        }
    }

    static void RemoveUnused(string folder)
    {
        try
        {
            foreach (var file in new DirectoryInfo(folder).EnumerateFiles())
                if (DateTime.UtcNow - file.LastWriteTimeUtc > KeptUnused)
                    file.Delete();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Old meshes stay in '{folder}': {exception.Message}");
        }
    }

    static T[] ReadItems<T>(BinaryReader reader) where T : unmanaged
    {
        var items = GC.AllocateUninitializedArray<T>(reader.ReadInt32());
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(items.AsSpan()));
        return items;
    }

    static void WriteItems<T>(BinaryWriter writer, T[] items) where T : unmanaged
    {
        writer.Write(items.Length);
        writer.Write(MemoryMarshal.AsBytes(items.AsSpan()));
    }
}
