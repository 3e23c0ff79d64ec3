namespace Velmora.Advertising;

/// <summary>An advertisement has earned money, in US dollars. It can be read in the next frame.</summary>
public readonly record struct RevenuePaidEvent(
    string AdUnitIdentifier, string AdFormat, string NetworkName, string NetworkPlacement, string Placement, string CreativeIdentifier, double Revenue);
