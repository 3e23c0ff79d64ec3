using Engine.Scenes;

namespace Engine.Audio;

/// <summary>The player's ears, where they are not at the main camera. The one that became live last counts.</summary>
public sealed class SoundListener : Component;
