using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// A shader with the values it is given, ready to draw meshes with.
sealed unsafe class Paint : IDisposable
{
    readonly Shader shader;
    readonly Material material;
    readonly Dictionary<string, int> places = [];

    public Paint(string vertexFile, string fragmentFile, Quality quality, string define = "")
    {
        var head = $"#version 330\n#define QUALITY {(int)quality}\n{define}\n";
        shader = Raylib.LoadShaderFromMemory(head + Read(vertexFile), head + Read("grade.glsl") + Read(fragmentFile));
        shader.Locs[(int)ShaderLocationIndex.MatrixModel] = Place("matModel");
        shader.Locs[(int)ShaderLocationIndex.MatrixNormal] = Place("matNormal");
        shader.Locs[(int)ShaderLocationIndex.MapEmission] = Place("shadowMap");
        material = Raylib.LoadMaterialDefault();
        material.Shader = shader;
    }

    public Texture2D Texture { set => material.Maps[(int)MaterialMapIndex.Albedo].Texture = value; }

    public Texture2D ShadowMap { set => material.Maps[(int)MaterialMapIndex.Emission].Texture = value; }

    public Color Colour { set => material.Maps[(int)MaterialMapIndex.Albedo].Color = value; }

    public void Set(string name, float value) => Raylib.SetShaderValue(shader, Place(name), value, ShaderUniformDataType.Float);

    public void Set(string name, Vector2 value) => Raylib.SetShaderValue(shader, Place(name), value, ShaderUniformDataType.Vec2);

    public void Set(string name, Vector3 value) => Raylib.SetShaderValue(shader, Place(name), value, ShaderUniformDataType.Vec3);

    public void Set(string name, Matrix4x4 value) => Raylib.SetShaderValueMatrix(shader, Place(name), Matrix4x4.Transpose(value));

    /// Draws a mesh. The library wants its matrices transposed.
    public void Draw(Mesh mesh, Matrix4x4 place) => Raylib.DrawMesh(mesh, material, Matrix4x4.Transpose(place));

    // The material's textures are lent; only the shader is ours.
    public void Dispose()
    {
        Raylib.UnloadShader(shader);
        Raylib.MemFree(material.Maps);
    }

    int Place(string name)
    {
        if (!places.TryGetValue(name, out var place))
            places[name] = place = Raylib.GetShaderLocation(shader, name);
        return place;
    }

    public static string Read(string file)
    {
        using var stream = typeof(Paint).Assembly.GetManifestResourceStream(file)!;
        return new StreamReader(stream).ReadToEnd();
    }
}
