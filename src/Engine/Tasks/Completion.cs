namespace Engine.Tasks;

/// <summary>Something that tasks await until someone sets it, once. They go on when the frame comes to its tasks, never inside the call that set it.</summary>
public sealed class Completion : CompletionBase
{
    /// <summary>Lets the tasks go on.</summary>
    public void Set() => Complete();

    /// <summary>Lets the tasks go on, unless it is completed already.</summary>
    public bool TrySet()
    {
        if (IsCompleted)
            return false;
        Set();
        return true;
    }

    /// <summary>Lets "await" take the completion as it is.</summary>
    public Completion GetAwaiter() => this;

    /// <summary>Ends an await.</summary>
    public void GetResult() => ThrowFailure();
}

/// <summary>A result that tasks await until someone sets it, once. They go on when the frame comes to its tasks, never inside the call that set it.</summary>
public sealed class Completion<T> : CompletionBase
{
    T result = default!;

    /// <summary>Gives the tasks their result.</summary>
    public void Set(T result)
    {
        Complete();
        this.result = result;
    }

    /// <summary>Gives the tasks their result, unless it is completed already.</summary>
    public bool TrySet(T result)
    {
        if (IsCompleted)
            return false;
        Set(result);
        return true;
    }

    /// <summary>Lets "await" take the completion as it is.</summary>
    public Completion<T> GetAwaiter() => this;

    /// <summary>Ends an await.</summary>
    public T GetResult()
    {
        ThrowFailure();
        return result;
    }
}
