namespace Engine.Animation;

/// A bone that moves call by its name, such as a lid: which parts of the stance say how far it is from its place and how it is turned.
readonly record struct NamedBone(string Name, int Place, int Turn);
