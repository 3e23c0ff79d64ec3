namespace Velmora.Foundation.Tests;

public sealed class RandomUtilsTests : IDisposable
{
    const double Highest = 0.99999994;

    public void Dispose() => RandomUtils.Source = Random.Shared;

    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(0, 1e-5, true)]
    [InlineData(0.5, 0.5, false)]
    [InlineData(Highest, 0.999, false)]
    [InlineData(Highest, 1, true)]
    public void A_chance_is_met_by_every_draw_below_it(double draw, double chance, bool met)
    {
        RandomUtils.Source = new Drawing(draw);
        Assert.Equal((met, met), (RandomUtils.Roll(chance), RandomUtils.Roll((float)chance)));
    }

    [Theory]
    [InlineData(0, new[] { 1f, 0, 3 }, 0)]
    [InlineData(0.2, new[] { 1f, 0, 3 }, 0)]
    [InlineData(0.25, new[] { 1f, 0, 3 }, 2)]
    [InlineData(Highest, new[] { 1f, 0, 3, 0 }, 2)]
    [InlineData(0, new[] { 0f, 2 }, 1)]
    [InlineData(0.5, new[] { 0f, 0 }, 0)]
    public void An_element_without_weight_is_picked_only_when_none_has_any(double draw, float[] weights, int picked)
    {
        RandomUtils.Source = new Drawing(draw);
        Assert.Equal(picked, RandomUtils.GetRandomElementWithIntervals([0, 1, 2, 3], i => i < weights.Length ? weights[i] : 0));
    }

    sealed class Drawing(double draw) : Random
    {
        public override double NextDouble() => draw;
        public override float NextSingle() => (float)draw;
    }
}
