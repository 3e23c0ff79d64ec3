using System.Numerics;
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>A shader with the values it is given, ready to draw meshes with.</summary>
sealed unsafe class Paint : IDisposable
{
    readonly Shader shader;
    readonly Material material;
    readonly Dictionary<string, int> places = [];
    readonly Matrix4x4[] turnedBones = GC.AllocateArray<Matrix4x4>(Animation.Skeleton.MostBones, pinned: true);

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

    public void Set(string name, Vector4 value) => Raylib.SetShaderValue(shader, Place(name), value, ShaderUniformDataType.Vec4);

    public void Set(string name, Matrix4x4 value) => Raylib.SetShaderValueMatrix(shader, Place(name), Matrix4x4.Transpose(value));

    /// <summary>Draws a mesh. The library wants its matrices transposed.</summary>
    public void Draw(Mesh mesh, Matrix4x4 place, Matrix4x4[]? bones = null)
    {
        if (bones != null)
        {
            for (var i = 0; i < bones.Length; i++)
                turnedBones[i] = Matrix4x4.Transpose(bones[i]);
            mesh.BoneMatrices = (Matrix4x4*)Unsafe.AsPointer(ref turnedBones[0]);
            mesh.BoneCount = bones.Length;
        }
        Raylib.DrawMesh(mesh, material, Matrix4x4.Transpose(place));
        FillingAhead.Drawn(mesh.TriangleCount);
    }

    /// <summary>Prepares for drawing without a mesh of the library.</summary>
    public void Begin()
    {
        Rlgl.EnableShader(shader.Id);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableTexture(material.Maps[(int)MaterialMapIndex.Albedo].Texture.Id);
    }

    public static void End()
    {
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
    }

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
