/*
 * Saves one reward pass: when it last restarted, the numbers of the rewards granted and how often
 * it was completed.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class RewardPassData : UdObject
{
    public RewardPassData(UdArgs args) : base(args)
    {
        LastRestart = Child("last_restart");
        GrantedRewards = Child("granted_rewards");
        CompletedTimes = Child("completed_times");
    }

    public UdValue<GameTime> LastRestart { get; }
    public UdListValue<int> GrantedRewards { get; }
    public UdValue<int> CompletedTimes { get; }
}
