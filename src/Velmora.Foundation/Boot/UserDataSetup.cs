using Velmora.Numerics;
using Velmora.UserData;

namespace Velmora.Boot;

/// <summary>How saved values show themselves to developers.</summary>
public static class UserDataSetup
{
    /// <summary>From now on amounts are shown as players read them.</summary>
    public static void RegisterDefaultValue()
    {
        UdValue<BigDouble>.CustomToString = static saved => BigString.ToString(saved.Value);
        UdValue<ProtectedBigDouble>.CustomToString = static saved => BigString.ToString(saved.Value);
    }
}
