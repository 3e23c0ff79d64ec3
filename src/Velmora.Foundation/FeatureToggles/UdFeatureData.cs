using Velmora.UserData;

namespace Velmora.FeatureToggles;

/// <summary>The variant of one feature.</summary>
public sealed class UdFeatureData : UdObject
{
    /// <summary>A variant that is about to be set.</summary>
    public UdFeatureData(UdArgs args) : base(args)
    {
        Variant = Child("variant");
        TimesChanged = Child("times_changed");
    }

    /// <summary>Its name.</summary>
    public UdValue<string> Variant { get; }

    /// <summary>How often another one took its place.</summary>
    public UdValue<int> TimesChanged { get; }
}
