namespace Engine.Animation;

/// <summary>A bone that moves call by its name, such as a lid: which parts of the stance say how far it is from its place and how it is turned.</summary>
readonly record struct NamedBone(string Name, int Place, int Turn);
