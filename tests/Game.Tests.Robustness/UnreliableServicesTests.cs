/*
 * Runs random errands while the services around the game throw, stay silent, or answer late, twice
 * or on another thread, and checks the balances afterwards. Replace puts an UnreliableService
 * before each service interface, and this proxy asks the shared Mishaps whether a call fails and
 * how an answer arrives. Mishaps also listens to the log and collects Faults, which must stay
 * empty. The errands end in Finish, which brings the player back to a quiet hub. Chance is set
 * only after the first start, which therefore runs undisturbed.
 */
using System.Reflection;
using Engine.Hosting;
using Engine.Tasks;
using Game.Domain.AdOffers;
using Game.Domain.Data;
using Game.Domain.Definitions;
using Game.UI.Flows.Hub;
using Velmora;
using Velmora.Advertising;
using Velmora.DropSystem;
using Velmora.GameProperties;
using Velmora.Numerics;
using Velmora.Purchasing;
using static Game.Domain.CoreConstants;

namespace Game.Tests.Robustness;

/// <summary>A player watches, buys, fights, looks away and starts again, while everything goes wrong outside.</summary>
public sealed class UnreliableServicesTests : IDisposable
{
    const int Errands = 14;
    const int Patience = 20;
    const int MostSecondsToWait = 400;
    const string Kits = "Repair_Kit";

    /// <summary>
    /// The order matters: when several are in sight, Finish takes the first of these.
    /// </summary>
    static readonly string[] WaysOn = ["Purchase", "Continue", "leave", "close", "claim", "button"];

    readonly Mishaps mishaps;
    Random random = null!;
    WholeGame game = null!;
    /// <summary>
    /// Counts how often Finish has tapped "Purchase". Buy compares it with the purchases that the
    /// user data holds as completed.
    /// </summary>
    int payments;

    public UnreliableServicesTests(ITestOutputHelper output)
    {
        mishaps = new(output);
        // The log outlives this test, so Dispose has to take the handler off again.
        Log.Written += mishaps.Hear;
    }

    int RewardCount => game.Get<GamePropertiesModel>().Get(AdGameProperties.AdRewardedSucceed);

    UdPurchase[] Paid => [.. game.Get<GameData>().Purchases.Lookup.Where(static purchase => purchase.Status.Value == UdPurchaseStatus.COMPLETED)];

    public void Dispose()
    {
        Log.Written -= mishaps.Hear;
        game.Dispose();
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void The_player_can_always_go_on_and_gets_what_they_paid_for_and_watched_exactly_once(int seed)
    {
        random = new(seed);
        // The six seeds go through the device kinds 0 to 2 twice.
        game = new(seed, preset: "middle", sdks: host =>
        {
            mishaps.Clock = host.Clock;
            return UnreliableService.Replace(Sdks.Local(host) with { Device = (DeviceKind)(seed % 3) }, mishaps);
        });
        // How long a start takes while nothing fails. Later starts are measured against it.
        var usualStart = game.Host.Clock.UnscaledTime;
        mishaps.Chance = random;
        // Watch and Buy stand here twice, so each of them comes up in 2 of 9 draws and the others
        // in 1 of 9.
        Action[] errands = [Watch, Watch, Buy, Buy, Fight, OpenAnything, PutAway, () => Start(game.Restart), () => Start(game.RestartAfterKill)];
        for (var errand = 0; errand < Errands; errand++)
        {
            random.GetItems(errands, 1)[0]();
            Assert.False(game.Get<IUserDataService>().Root.IsTransactionActive);
            Assert.Empty(mishaps.Faults);
        }

        void Start(Action start)
        {
            start();
            // The question about tracking and the social network may each take their time.
            Assert.InRange(game.Host.Clock.UnscaledTime, 0, usualStart + 2 * Sdks.MostSecondsAtStart + 0.1);
            Finish();
        }
    }

    void Watch()
    {
        var kits = game.Balance(Kits);
        // Each reward is worth 7 kits, so the balance tells how many were given: one adds 7, two
        // would add 14.
        game.Execute(new ConfigureAdOfferRewardCommand(AdOffers.TIME_REWARD, [Drop.BigDouble(DropTypes.CURRENCY, Kits, 7)]));
        var rewards = CountRewards(() => game.World.InitiateFlow(new OpenAdOfferFlow(AdOffers.TIME_REWARD)));
        Assert.Equal(kits + 7 * rewards, game.Balance(Kits));
    }

    void Fight()
    {
        game.SkipIntroductions();
        game.EnterMission("Mission_1_6");
        // Read while the battle is still on, because the victory changes the balance and leads
        // away from the location.
        var (bucks, pay) = (game.Balance("Bucks"), game.Location.CurrencyRewards["Bucks"]);
        game.WinBattle();
        game.RunUntil(() => game.Sees("leave"));
        var rewards = CountRewards(() =>
        {
            if (game.Sees("mult_reward")) // not while there is nothing to watch
                game.Tap("mult_reward");
        });
        // A pay of 100 brings 100 without the advertisement and 200 with it.
        Assert.Equal(bucks + pay * (1 + rewards), game.Balance("Bucks"));
    }

    // Looks at an advertisement for a while, perhaps to its end.
    int CountRewards(Action open)
    {
        var before = RewardCount;
        // Reset before anything opens, so that only a report from this visit counts.
        mishaps.IsRewardTold = false;
        open();
        game.Run(random.Next(1, 9));
        Finish();
        // The counter must rise by one if the report came during the pause, however often it was
        // repeated, and otherwise not at all.
        Assert.Equal(mishaps.IsRewardTold ? 1 : 0, RewardCount - before);
        return RewardCount - before;
    }

    void Buy()
    {
        var (gems, before) = (game.Balance("Gems"), CountPaidGems());
        game.World.InitiateFlow(new PurchaseIapStoreItemFlow("Gems_1"));
        Finish();
        // Whoever has paid and got nothing starts the game again.
        for (var starts = 0; Paid.Length < payments && starts < Patience; starts++)
        {
            // The payment may have gone through although its answer was lost. Each start gives the
            // store another chance to report it, and the checks below fail if Patience runs out
            // first.
            game.Restart();
            Finish();
        }
        Assert.Equal(payments, Paid.Length);
        Assert.Equal(gems + CountPaidGems() - before, game.Balance("Gems"));
    }

    /// <summary>
    /// Adds up the drops of the completed purchases without looking at their currency, so it stands
    /// for gems only as long as nothing but gems is bought.
    /// </summary>
    BigDouble CountPaidGems() => Paid.SelectMany(static purchase => purchase.Drops).SelectMany(DropUtils.GetAllDrops)
        .Aggregate((BigDouble)0, static (sum, drop) => sum + drop.BigDoubleAmount);

    void OpenAnything()
    {
        new HubScreens(game).Open(random.GetItems([.. HubScreens.All], 1)[0]);
        Finish();
    }

    void PutAway()
    {
        game.Screen.IsHidden = true;
        game.RunFrames(1);
        game.Screen.IsHidden = false;
        Finish();
    }

    // Takes most of what there is to take and closes the rest, until only the hub is left.
    void Finish()
    {
        game.Hurry(10);
        game.Run(1);
        // Each pass lets one second go by. A way on is tapped four times in five and answered with
        // Back otherwise. With none in sight, Back is used only while the hub is not free, and
        // else the game just runs on.
        for (var seconds = 0; !IsDone(); seconds++)
        {
            Assert.True(seconds < MostSecondsToWait, $"There is no way on. {App.ExecutingFlow}");
            var way = Array.Find(WaysOn, game.Sees);
            if (way != null && random.Next(5) != 0)
            {
                payments += way == "Purchase" ? 1 : 0;
                game.Tap(way);
            }
            else if (way != null || !HubScreens.IsHubFree)
                game.Back();
            game.Run(1);
        }
        game.Hurry(60);

        // A free hub is not enough: drops still waiting, or a button still in sight, would spill
        // over into the next errand and spoil its sums.
        bool IsDone() => game.Scene == SceneType.Hub && App.ExecutingFlow == null && HubScreens.IsHubFree && game.Get<GameData>().Drops.IsEmpty
            && !Array.Exists(WaysOn, game.Sees);
    }

    /// <summary>What goes wrong outside, and what the game does wrong because of it.</summary>
    sealed class Mishaps(ITestOutputHelper output)
    {
        const int OneIn = 7;

        /// <summary>
        /// The thread that builds the test, taken as the one the game runs on.
        /// </summary>
        readonly int mainThread = Environment.CurrentManagedThreadId;

        /// <summary>Nothing goes wrong without it.</summary>
        public Random? Chance { get; set; }

        public Clock Clock { get; set; } = null!;

        /// <summary>Whether the game has heard that the player saw an advertisement to its end. What comes after the pause comes too late.</summary>
        public bool IsRewardTold { get; set; }

        public List<string> Faults { get; } = [];

        /// <summary>
        /// GetBaseException looks through the wrappers, so a staged failure is forgiven even inside
        /// another exception. An entry from another thread is a fault whatever it says, because the
        /// game must take answers over to its own thread first.
        /// </summary>
        public void Hear(LogEntry entry)
        {
            if (entry.Exception is { } exception && exception.GetBaseException() is not BreakdownException)
                Faults.Add(entry.ToString());
            if (Environment.CurrentManagedThreadId != mainThread)
                Faults.Add($"On the thread of a service: {entry}");
        }

        public void MayFail(MethodInfo call)
        {
            // Without Chance this compares null with 0, which differ, so the call goes through.
            // With it, one call in seven throws.
            if (Chance?.Next(OneIn) != 0)
                return;
            output.WriteLine($"{call.DeclaringType!.Name}.{call.Name} fails");
            throw new BreakdownException();
        }

        public void Answer(string listener, object? answer, Action give)
        {
            // Null without Chance, which leads to the default and a single answer at once. Of the
            // seven numbers, 5 and 6 do the same.
            var manner = Chance?.Next(OneIn);
            output.WriteLine($"{listener} {answer} {manner}");
            switch (manner)
            {
                case 0: // never
                    break;
                case 1:
                    GiveWithin(seconds: 100).Forget();
                    break;
                case 2:
                    Give();
                    GiveWithin(seconds: 0.5).Forget();
                    break;
                case 3:
                    Give();
                    Give();
                    break;
                case 4:
                    var thread = new Thread(Give);
                    thread.Start();
                    // Waits until the answer is given, so that the service does not go on before
                    // it and the run keeps its order.
                    thread.Join();
                    break;
                default:
                    Give();
                    break;
            }

            async Task GiveWithin(double seconds)
            {
                await Wait.RealSeconds(Chance!.NextDouble() * seconds);
                Give();
            }

            void Give()
            {
                // Once true it stays true, so a repeated report still lets CountRewards expect a
                // single reward.
                IsRewardTold |= Clock.IsPaused && answer is AdReport { Kind: AdReportKind.RewardReceived };
                // What the game's listener throws must not get out: on a thread of its own it
                // would end the process, elsewhere it would hit the service.
                try
                {
                    give();
                }
                catch (Exception exception)
                {
                    Faults.Add(exception.ToString());
                }
            }
        }
    }

    /// <summary>
    /// Marks a staged failure, so that Hear can tell it from the game's own errors.
    /// </summary>
    sealed class BreakdownException : Exception;

    /// <summary>Stands before a service when the game calls, and before the game when the service answers.</summary>
    class UnreliableService : DispatchProxy
    {
        readonly Dictionary<object, object?> listeners = [];
        /// <summary>
        /// DispatchProxy creates the object without constructor arguments, so StandBefore fills in
        /// these two right afterwards.
        /// </summary>
        object served = null!;
        Mishaps mishaps = null!;

        public static Sdks Replace(Sdks sdks, Mishaps mishaps)
        {
            // Follows the constructor of Sdks and needs a property of the same name for each
            // parameter. Values that are no interfaces, such as Device, pass unchanged.
            var services = typeof(Sdks).GetConstructors()[0].GetParameters().Select(parameter =>
            {
                var service = typeof(Sdks).GetProperty(parameter.Name!)!.GetValue(sdks)!;
                return parameter.ParameterType.IsInterface ? StandBefore(parameter.ParameterType, service, mishaps) : service;
            });
            return (Sdks)Activator.CreateInstance(typeof(Sdks), [.. services])!;
        }

        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            // Here the service calls the game, so the call counts as an answer and may be lost,
            // late or doubled. The listener's methods return nothing, so null will do.
            if (served is IStoreListener)
            {
                mishaps.Answer(method!.Name, arguments!.LastOrDefault(), () => Call(method, arguments!));
                return null;
            }
            mishaps.MayFail(method!);
            var result = Call(method!, Array.ConvertAll(arguments!, Wrap));
            // A purchase may begin all the same.
            if (served is IBillingSdk)
                mishaps.MayFail(method!);
            if (result is not Task<bool>)
                return result;
            // The service's own task is not awaited. The game gets this one, which ends with true,
            // or not at all if the answer is lost. TrySetResult puts up with a second answer,
            // where SetResult would throw.
            var answer = new TaskCompletionSource<bool>();
            mishaps.Answer(method!.Name, true, () => answer.TrySetResult(true));
            return answer.Task;
        }

        static object StandBefore(Type type, object served, Mishaps mishaps)
        {
            var stand = (UnreliableService)Create(type, typeof(UnreliableService));
            (stand.served, stand.mishaps) = (served, mishaps);
            return stand;
        }

        // The same listener each time, because it may want to go again.
        object? Wrap(object? argument) => argument is Delegate or IStoreListener
            ? listeners.TryGetValue(argument, out var known) ? known : listeners[argument] = argument switch
            {
                IStoreListener listener => StandBefore(typeof(IStoreListener), listener, mishaps),
                Action listener => () => mishaps.Answer(listener.Method.Name, null, listener),
                Action<int> listener => Wrap(listener),
                Action<bool> listener => Wrap(listener),
                Action<Attribution?> listener => Wrap(listener),
                Action<AdReport> listener => Wrap(listener),
                Action<DeliveredNotification> listener => Wrap(listener),
                _ => throw new NotSupportedException($"A service is given {argument}"),
            }
            : argument;

        /// <summary>
        /// The switch above calls this with the exact type of the delegate, which picks this
        /// overload over the one for objects. A delegate type that has no case there is refused, so
        /// a service with a new kind of callback needs one.
        /// </summary>
        Action<T> Wrap<T>(Action<T> listener) => answer => mishaps.Answer(listener.Method.Name, answer, () => listener(answer));

        /// <summary>
        /// DoNotWrapExceptions lets an exception come out as it was thrown and not inside a
        /// TargetInvocationException.
        /// </summary>
        object? Call(MethodInfo method, object?[] arguments) => method.Invoke(served, BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }
}
