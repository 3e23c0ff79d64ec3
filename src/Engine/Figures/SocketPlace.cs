namespace Engine.Figures;

/// <summary>A named place on a bone, counted from its joint.</summary>
readonly record struct SocketPlace(string Bone, Vector3 At);
