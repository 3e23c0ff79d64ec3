/*
 * Supplies two components for the scene tests. Gauge offers properties of many types, which
 * documents fill through attributes, child elements and references to other objects. Diary notes
 * its lifecycle calls as "name event" in one static list, so a test must clear that list before it
 * compares the order.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Scenes;

namespace Engine.Tests.Scenes;

/// <summary>Takes every kind of value that a document can write.</summary>
public sealed class Gauge : Component
{
    public float Radius { get; set; } = 1;
    public int Count { get; set; }
    public bool Loud { get; set; }
    public string Label { get; set; } = "";
    public GaugeShape Shape { get; set; }
    public Vector2 Span { get; set; }
    public Vector3 Offset { get; set; }
    public TimeSpan Pause { get; set; }
    public LayerMask Mask { get; set; }
    public Prefab? Spare { get; set; }
    public TextAsset? Notes { get; set; }
    public SceneObject? Target { get; set; }
    public Transform? Muzzle { get; set; }
    public Gauge? Partner { get; set; }
    public Transform[] Route { get; set; } = [];
    public float[] Steps { get; set; } = [];
    public GaugeDial? Dial { get; set; }
    /// <summary>
    /// Has no setter, so a document fills the list in place. The first entry is there to show that
    /// the document's entries replace it.
    /// </summary>
    public List<GaugeMark> Marks { get; } = [new GaugeLine()];
    public IReadOnlyList<GaugeMark> SharedMarks { get; set; } = [];
    /// <summary>
    /// Without a setter it cannot be written from a document.
    /// </summary>
    public int ReadOnly => 0;
}

public enum GaugeShape { Box, Sphere }

public struct GaugeDial
{
    public float From;
    public float To;
}

public abstract record GaugeMark
{
    public float At { get; init; }
}

public sealed record GaugeLine : GaugeMark;

public sealed record GaugeDot : GaugeMark
{
    /// <summary>
    /// Ties a dot to one instance of a prefab; a GaugeLine has no such reference and can be shared.
    /// </summary>
    public Transform? On { get; init; }
}

/// <summary>Writes down what happens to it, and can be told to act when it does.</summary>
public sealed class Diary : Component, IFrameUpdate
{
    public static List<string> Lines { get; } = [];

    public Action<string>? Act { get; set; }

    public void OnUpdate(float deltaTime) => Note("update");

    protected override void OnAwake() => Note("awake");

    protected override void OnEnable() => Note("enable");

    protected override void OnStart() => Note("start");

    protected override void OnDisable() => Note("disable");

    protected override void OnDestroy() => Note("destroy");

    /// <summary>
    /// The line is written before Act runs, so calls that the action sets off are listed after
    /// their cause.
    /// </summary>
    void Note(string what)
    {
        Lines.Add($"{Object.Name} {what}");
        Act?.Invoke(what);
    }
}
