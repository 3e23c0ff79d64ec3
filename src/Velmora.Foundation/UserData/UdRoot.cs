using System.Diagnostics.CodeAnalysis;
using Engine.Reactive;

namespace Velmora.UserData;

/// <summary>The top of the saved game, with the one transaction that may be open. A transaction is a bracket around changes: readers see them at once, and nothing is rolled back.</summary>
public abstract partial class UdRoot : UdBranch
{
    string? activeTransactionId;

    private protected UdRoot() { }

    /// <summary>Number of transactions begun since the game was loaded.</summary>
    public int TransactionVersion { get; private set; }

    /// <summary>Whether saved data may change now.</summary>
    public bool IsTransactionActive => activeTransactionId != null;

    /// <summary>Makes a new game. The factory makes its one record, which makes all the others.</summary>
    public static UdRoot<T> Create<T>(Func<UdArgs, T> factory) where T : UdObjectBase
    {
        using var _ = Untracked.Scope();
        return new UdRoot<T>(factory);
    }

    /// <summary>Names the open transaction, if there is one.</summary>
    public bool TryGetActiveTransaction([NotNullWhen(true)] out string? transactionId)
    {
        transactionId = activeTransactionId;
        return IsTransactionActive;
    }

    /// <summary>Opens a transaction and returns its number.</summary>
    public int BeginTransaction(string transactionId)
    {
        if (IsTransactionActive)
            throw new InvalidOperationException("Transaction already active: " + activeTransactionId);
        activeTransactionId = transactionId;
        return ++TransactionVersion;
    }

    /// <summary>Opens a transaction that is committed at the end of the scope.</summary>
    public UdTransactionScope BeginTransactionScope(string transactionId)
    {
        BeginTransaction(transactionId);
        return new UdTransactionScope(this);
    }

    /// <summary>Closes the transaction, reports what it changed if a change set is given, and tells whoever waits for changed nodes.</summary>
    public void CommitTransaction(UdDataChangeSet? changeSet = null)
    {
        if (!IsTransactionActive)
            throw new InvalidOperationException("Transaction not active");
        activeTransactionId = null;

        using var _ = Untracked.Scope();
        if (changeSet != null)
            RecordChangeSet(changeSet);
        FlushAndClearModifications();
    }
}

/// <summary>The top of a saved game with its one record.</summary>
public sealed class UdRoot<T> : UdRoot where T : UdObjectBase
{
    internal UdRoot(Func<UdArgs, T> factory) => Value = factory(new UdArgs(this, ""));

    /// <summary>The record that holds the saved game.</summary>
    public T Value { get; }

    private protected override UdObjectBase Record => Value;
}

/// <summary>Commits a transaction when it is disposed, also when something failed inside.</summary>
public readonly struct UdTransactionScope(UdRoot root) : IDisposable
{
    /// <inheritdoc/>
    public void Dispose() => root.CommitTransaction();
}
