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
    const int Version = 2;

    static readonly ConcurrentDictionary<(FigureRecipe, string), Task<Levels>> Made = [];

    /// <summary>The folder for finished meshes. Without one they are made anew at every start.</summary>
    public static string? Folder { get; set; }

    /// What is seen from near, and what from far away.
    internal readonly record struct Levels(SkinnedMesh Near, SkinnedMesh Far);

    internal static Task<Levels> Of(FigureRecipe recipe, string paint) =>
        Made.GetOrAdd((recipe, paint), static key => Task.Run(() => ReadOrMake(key.Item1, Paint.Parse(key.Item2))));

    static Levels Make(FigureRecipe recipe, Paint paint) => new(Sculptor.Make(recipe, paint, isFar: false), Sculptor.Make(recipe, paint, isFar: true));

    static Levels ReadOrMake(FigureRecipe recipe, Paint paint)
    {
        if (Folder == null)
            return Make(recipe, paint);
        var name = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{Version} {recipe.Mark} {paint}")), 0, 12);
        var path = Path.Combine(Folder, $"{name}.mesh");
        if (Read(path) is { } known)
            return known;
        var made = Make(recipe, paint);
        Write(path, made);
        return made;
    }

    // A damaged file is as good as none.
    static Levels? Read(string path)
    {
        if (!File.Exists(path))
            return null;
        try
        {
            using var reader = new BinaryReader(File.OpenRead(path));
            return new Levels(ReadMesh(reader), ReadMesh(reader));
        }
        catch (Exception exception) when (exception is IOException or ArgumentException or OverflowException)
        {
            Log.Warning($"'{path}' can't be read, so its figure is made anew: {exception.Message}");
            return null;
        }
    }

    static void Write(string path, Levels levels)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            var fresh = $"{path}.{Environment.CurrentManagedThreadId}";
            using (var writer = new BinaryWriter(File.Create(fresh)))
            {
                WriteMesh(writer, levels.Near);
                WriteMesh(writer, levels.Far);
            }
            File.Move(fresh, path, overwrite: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"'{path}' can't be kept for the next start: {exception.Message}");
        }
    }

    static SkinnedMesh ReadMesh(BinaryReader reader) =>
        new(ReadItems<Vertex>(reader), ReadItems<BoneBlend>(reader), ReadItems<int>(reader));

    static T[] ReadItems<T>(BinaryReader reader) where T : unmanaged
    {
        var items = GC.AllocateUninitializedArray<T>(reader.ReadInt32());
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(items.AsSpan()));
        return items;
    }

    static void WriteMesh(BinaryWriter writer, SkinnedMesh mesh)
    {
        WriteItems(writer, mesh.Vertices);
        WriteItems(writer, mesh.Bones);
        WriteItems(writer, mesh.Indices);
    }

    static void WriteItems<T>(BinaryWriter writer, T[] items) where T : unmanaged
    {
        writer.Write(items.Length);
        writer.Write(MemoryMarshal.AsBytes(items.AsSpan()));
    }
}
