namespace Engine.Drawing;

/// <summary>The two bones that move a corner of a mesh, and the part of the second one from 0 to 1.</summary>
public readonly record struct BoneBlend(byte First, byte Second, float Part);
