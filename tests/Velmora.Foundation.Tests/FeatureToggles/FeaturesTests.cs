/*
 * Checks how a feature gets its value and text from a table, and how a player is given one of its
 * variants. Values are looked up in the variant first, then the platform, then the default.
 * `BeginSession` sets the offered variants and calls `Configure` again, so that one application
 * can play several starts, and `Variant` reads the outcome.
 */
using Velmora.Analytics;
using Velmora.ExpressionParser;
using Velmora.FeatureToggles;

namespace Velmora.Foundation.Tests.FeatureToggles;

public sealed class FeaturesTests : IDisposable
{
    const string Table = """
        ---
        key: "Snow"
        default: {formula: "1", text: "flakes"}
        platform: {EDITOR: {formula: "2"}, STEAM_PROD: {formula: "3"}}
        variant: {A: {text: "storm"}, B: {formula: "level * 10"}}
        ---
        key: "Music"
        """;

    readonly TestApplication app = new TestApplication(("Configs/main/features.txt", Table)).Start();

    Features Features => app.Get<Features>();

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_variant_of_the_player_comes_before_the_platform_and_that_before_the_default()
    {
        app.Get<AppSharedFormulaContext>().RegisterVariable("level", () => 7);
        // Each field falls through on its own. Without a variant the value 2 comes from EDITOR and
        // the text from the default; variant A changes just the text; B gives 7 * 10 = 70 and
        // leaves the text to the default.
        Assert.Equal((2, "flakes"), (Features.GetValue("Snow"), Features.GetText("Snow")));
        Features.OverrideFeatureVariant("Snow", "A");
        Assert.Equal((2, "storm"), (Features.GetValue("Snow"), Features.GetText("Snow")));
        Features.OverrideFeatureVariant("Snow", "B");
        Assert.Equal((70, "flakes"), (Features.GetValue("Snow"), Features.GetText("Snow")));
        // Shared formulas see a feature as `F_` and its key, with the chosen variant applied: 70 +
        // 1.
        Assert.Equal(71, new FormulaInt("F_Snow + 1").Calc(new FormulaContext<int>(app.Lifetime, app.Get<AppSharedFormulaContext>())));

        // A feature without any formula is disabled silently, while a key missing from the table
        // is also disabled but logs an error.
        Assert.True(Features.IsDisabled("Music"));
        Assert.Empty(app.Errors);
        Assert.False(Features.IsEnabled("Rain"));
        Assert.Equal(["Feature 'Rain' not exists"], app.Errors);
    }

    /// <summary>
    /// A plain offer reaches new players only, and a plus sign opens it to old ones. Each letter is
    /// a variant, so "BA" may give either; C is not in the table and gives none.
    /// </summary>
    [Theory]
    [InlineData("A", true, "A")]
    [InlineData("A", false, "none")]
    [InlineData("+A", false, "A")]
    [InlineData("C", true, "none")]
    [InlineData("BA", true, "A", "B")]
    public void A_player_gets_one_of_the_variants_that_are_being_tried_out(string variants, bool isNewPlayer, params string[] expected)
    {
        // The stored flag is cleared so that `Configure` judges the player anew; a stored first
        // opening time then makes the player an old one.
        using (app.Get<IUserDataService>().Root.BeginTransactionScope("Forget"))
            app.Game.Features.IsOldUser.Value = false;
        if (!isNewPlayer)
            app.Host.Preferences.SetText("firstOpenTimeString", "2026-01-01");
        BeginSession(variants);
        Assert.Contains(Variant(), expected);
    }

    [Fact]
    public void A_player_keeps_a_variant_unless_it_is_drawn_at_every_start()
    {
        var reports = new Reports();
        app.Get<IAnalyticsRegistration>().RegisterAdapter(reports);
        // "+A" gives A, and "+B" does not change it. "*B" draws again and gives B, the second "*B"
        // draws the same, and the plain "B" keeps it. Only the two real changes are reported.
        foreach (var variants in new[] { "+A", "+B", "*B", "*B", "B" })
            BeginSession(variants);
        app.Get<IAnalytics>().Flush();
        Assert.Equal("B", Variant());
        Assert.Equal(["ab_variant Snow=+A_A_0", "ab_variant Snow=*B_B_1"], reports);
    }

    void BeginSession(string variants)
    {
        app.FeatureVariants["Snow"] = variants;
        Features.Configure();
    }

    string Variant() => Features.TryGetFeatureVariant("Snow", out var variant) ? variant : "none";

    /// <summary>
    /// The adapter is itself the list of what was sent, so it can be compared directly with the
    /// expected lines.
    /// </summary>
    sealed class Reports : List<string>, IAnalyticsAdapter
    {
        public string Name => "Test";

        public void Send(BakedAnalyticsEvent evt) => Add($"{evt.Name} {string.Join(' ', evt.Args.Select(arg => $"{arg.Key}={arg.Value}"))}");

        public void Flush() { }
    }
}
