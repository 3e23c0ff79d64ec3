namespace Engine.Hosting;

/// <summary>What draws the pictures, in its own words. Without a window they are empty.</summary>
public sealed record GraphicsDescription(string Name = "", string Vendor = "", string Version = "", string ShaderVersion = "");
