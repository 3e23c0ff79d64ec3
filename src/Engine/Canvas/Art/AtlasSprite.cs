namespace Engine.Canvas.Art;

/// <summary>Something that was baked: its place on a page, from 0 to 1 and downwards, and its place about its origin, in pixels and upwards.</summary>
readonly record struct AtlasSprite(int Page, Vector2 UpperLeft, Vector2 LowerRight, Rect Place);
