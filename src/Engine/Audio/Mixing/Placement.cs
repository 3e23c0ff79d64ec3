namespace Engine.Audio.Mixing;

/// <summary>How strong a sound should be, and where in the world it is, if anywhere.
/// Presence is 1 for what the player should notice; less stands behind the others, quieter and duller.</summary>
readonly record struct Placement(float Volume, Vector3? Position = null, float Presence = 1);
