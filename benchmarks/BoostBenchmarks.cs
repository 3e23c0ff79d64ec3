/*
 * Times how boosted values are read and how far a change spreads. All heroes share one moon atom,
 * while each has a level of its own; the formulas reach both through the variables of the hero's
 * context. So a new level concerns one hero and a new moon all of them, and ReadAll then asks for
 * each value, which puts the cost of working it out anew into the measured time.
 */
using Engine.Reactive;
using Velmora.Boosts;
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;
using Velmora.Numerics;
using Trait = Game.Domain.Boosts.HeroParameter;

namespace Benchmarks;

/// <summary>30 heroes with 23 parameters each, as they are now and as a preview shows them.</summary>
sealed class BoostBenchmarks : IBenchmarks
{
    const int Heroes = 30;
    const int Reads = 10_000;

    /// <summary>
    /// The case names count on 23 of these: 30 heroes * 23 parameters * 2 collections = 1,380
    /// values.
    /// </summary>
    static readonly Trait[] Traits = Enum.GetValues<Trait>();

    public string Area => "Boosts";

    public void Run(Report report)
    {
        using var game = Lifetime.Eternal.CreateNested();
        var moon = new Atom<int>(0);
        var heroes = Enumerable.Range(0, Heroes).Select(_ => new Hero(game.Lifetime, moon)).ToArray();
        var first = heroes[0];
        var total = BigDouble.Zero;

        report.Measure("read a boosted value", "5 ns", Reads, () =>
        {
            for (var i = 0; i < Reads; i++)
                total = first.Boosts.GetValue(Trait.HeroDamage);
        });
        report.Measure("read a value against a tag", "20 ns", Reads, () =>
        {
            for (var i = 0; i < Reads; i++)
                total = first.Tagged.Get(Trait.HeroDamage, new BoostTag("tank"));
        });
        report.Measure("level up one of 30 heroes, read all 1,380 values", "50 us", 1, () =>
        {
            first.Level.Value++;
            ReadAll(heroes);
        });
        report.Measure("change what all 1,380 values depend on, read them", "1 ms", 1, () =>
        {
            moon.Value++;
            ReadAll(heroes);
        });
        report.Measure("apply a buff to a value, read it, end the buff", "1 us", 1, () =>
        {
            // The buff gets a nested lifetime that ends when the case returns, and the boost
            // registered on it ends too. On the lifetime of the game, the boosts would pile up
            // from round to round and slow the later ones.
            using var buff = game.Lifetime.CreateNested();
            first.Boosts.RegisterBoost(buff.Lifetime, Trait.HeroDamage, Hero.Item, first.Context, default);
            total = first.Boosts.GetValue(Trait.HeroDamage);
        });
    }

    /// <summary>
    /// Reads both collections of each hero and drops the results, since only the work of reading
    /// matters here.
    /// </summary>
    static void ReadAll(Hero[] heroes)
    {
        foreach (var hero in heroes)
            foreach (var trait in Traits)
            {
                hero.Boosts.GetValue(trait);
                hero.Preview.GetValue(trait);
            }
    }

    sealed class Hero
    {
        /// <summary>
        /// A definition holds only the formula. The values of its variables come from the context
        /// given at registration, so one parsed object serves all heroes.
        /// </summary>
        public static readonly BigDoubleBoostDef Item = DirtyDataParser.Parse<BigDoubleBoostDef>("""{percent: "5 + moon"}""");

        /// <summary>
        /// At level 1, n is 1 and the added part is 12 * 1.08 = 12.96.
        /// </summary>
        static readonly BigDoubleBoostDef Growth = DirtyDataParser.Parse<BigDoubleBoostDef>("""{add: "12 * 1.08 ^ n", mul: "1.5"}""");

        public Hero(Lifetime lifetime, Atom<int> moon)
        {
            Context = new FormulaContext<BigDouble>(lifetime);
            // The variables are functions, not copies, so a formula worked out later finds the
            // current level. The names must be those used in Item and Growth.
            Context.RegisterVariable("n", () => Level.Value);
            Context.RegisterVariable("moon", () => moon.Value);
            Boosts = new BoostCollection<Trait>(lifetime);
            Preview = new BoostCollection<Trait>(lifetime);
            Tagged = new TaggedBoostCollection<Trait>(Boosts, _ => null);
            foreach (var trait in Traits)
                foreach (var boosts in new[] { Boosts, Preview })
                {
                    // Both collections get the same three entries, so a preview costs as much as
                    // the present values.
                    boosts.RegisterAdditiveValue(lifetime, trait, 100, default);
                    boosts.RegisterBoost(lifetime, trait, Growth, Context, default);
                    boosts.RegisterBoost(lifetime, trait, Item, Context, default);
                }
        }

        public Atom<int> Level { get; } = new(1);

        public FormulaContext<BigDouble> Context { get; }

        public BoostCollection<Trait> Boosts { get; }

        public BoostCollection<Trait> Preview { get; }

        public TaggedBoostCollection<Trait> Tagged { get; }
    }
}
