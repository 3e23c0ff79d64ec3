namespace Engine.Canvas.Art;

/// <summary>A baked box. It may be smaller than the box that is drawn: then what lies between its sides and between its ends is stretched, in pixels.</summary>
readonly record struct BoxSprite(AtlasSprite Sprite, int Side, int End);
