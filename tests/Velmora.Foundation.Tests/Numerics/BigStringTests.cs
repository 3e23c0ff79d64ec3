/*
 * Checks the short form in which players read amounts: plain below a thousand, then with K, M and
 * so on, then double letters, and beyond "zz" an exponent.
 */
using Velmora.Numerics;

namespace Velmora.Foundation.Tests.Numerics;

public class BigStringTests
{
    /// <summary>
    /// The suffix is chosen before rounding, so 999990 becomes 1000K and not 1.00M. Exponents go in
    /// steps of three, which makes 2E94 read 20.0e93. A negative amount that rounds to zero loses
    /// its sign.
    /// </summary>
    [Theory]
    [InlineData("0", "0")]
    [InlineData("0.004", "0")]
    [InlineData("-0.004", "0")]
    [InlineData("0.25", "0.25")]
    [InlineData("5", "5")]
    [InlineData("-12.345", "-12.3")]
    [InlineData("999.4", "999")]
    [InlineData("999.6", "1000")]
    [InlineData("1000", "1.00K")]
    [InlineData("1234.5", "1.23K")]
    [InlineData("-1500", "-1.50K")]
    [InlineData("45670000", "45.7M")]
    [InlineData("999990", "1000K")]
    [InlineData("4E15", "4.00aa")]
    [InlineData("1E90", "1.00zz")]
    [InlineData("1E93", "1.00e93")]
    [InlineData("2E94", "20.0e93")]
    public void Players_read_three_digits_and_a_suffix(string value, string shown) =>
        Assert.Equal(shown, BigString.ToString(BigDouble.Parse(value)));
}
