/*
 * Checks that a TextBuilder holds 300 letters plus a formatted number, and that one taken after
 * the first is disposed starts with nothing written.
 */
using Engine.ViewBinding;

namespace Engine.Tests.ViewBinding;

public sealed class TextBuilderTests
{
    [Fact]
    public void A_buffer_takes_long_texts_and_numbers_and_comes_back_empty()
    {
        var word = new string('a', 300);
        using (var text = TextBuilder.Take())
        {
            text.Append(word);
            text.Append(1234.5f, "#,0.00");
            Assert.Equal(word + "1,234.50", text.ToString());
        }
        using var next = TextBuilder.Take();
        Assert.Equal(0, next.Written.Length);
    }
}
