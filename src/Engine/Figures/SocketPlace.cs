namespace Engine.Figures;

/// A named place on a bone, counted from its joint.
readonly record struct SocketPlace(string Bone, Vector3 At);
