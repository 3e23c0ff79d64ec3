/*
 * Checks that ProtectedInt mixes with plain ints in arithmetic and comparisons.
 */
using Velmora.Numerics;

namespace Velmora.Foundation.Tests.Numerics;

public class ProtectedIntTests
{
    [Fact]
    public void It_computes_like_an_int_and_never_fails_to_divide()
    {
        ProtectedInt level = 7;
        ProtectedInt least = int.MinValue;
        Assert.Equal(15, level * 2 + 1);
        Assert.True(level > 6 && level == 7 && level != least);
        Assert.Equal<int>(3, level / 2);
        // An int would throw here and in the next division; these give 0 and int.MinValue.
        Assert.Equal<int>(0, level / 0);
        Assert.Equal<int>(int.MinValue, least / -1);
    }
}
