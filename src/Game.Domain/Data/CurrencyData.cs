using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class CurrencyData : UdObject
{
    public CurrencyData(UdArgs args) : base(args)
    {
        Amount = Child("amount");
        TotalCollected = Child("total_collected");
    }

    public UdValue<ProtectedBigDouble> Amount { get; }
    public UdValue<ProtectedBigDouble> TotalCollected { get; }

    public void AddAmount(BigDouble amount)
    {
        Amount.Value = Amount.Value + amount;
        TotalCollected.Value = TotalCollected.Value + amount;
    }

    /// <summary>Adds what there is room for. A balance that is above its cap already stays as it is.</summary>
    public void AddAmount(BigDouble amount, BigDouble maxAmount) =>
        AddAmount(BigDouble.Max(0, BigDouble.Min(amount, maxAmount - Amount.Value)));

    /// <summary>The balance may become negative: the caller has to check it before.</summary>
    public void RemoveAmount(BigDouble amount) => Amount.Value = Amount.Value - amount;
}
