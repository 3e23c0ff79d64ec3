namespace Engine.Widgets;

// What a child that could be of any size does in its parent: take the whole width or height, or a share of what a line has left over.
readonly record struct ChildFit(bool TakesWidth = false, bool TakesHeight = false, bool TakesRest = false);
