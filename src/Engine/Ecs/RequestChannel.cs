namespace Engine.Ecs;

/// <summary>Requests of one type, queued for the one system that serves them.</summary>
/// <remarks>What is published before that system has its turn is served in the same frame, anything later in the next.</remarks>
public sealed class RequestChannel<T> : RequestChannel where T : struct
{
    // As many as a busy frame has of one kind, so that the queue doesn't grow in the middle of play.
    const int UsualRequests = 64;

    T[] requests = new T[UsualRequests];
    int count;
    int consumed;
    int consumable;

    internal RequestChannel() { }

    /// <inheritdoc/>
    public override bool IsEmpty => count == consumed;

    /// <summary>Queues a request.</summary>
    public void Publish(in T request)
    {
        if (count == requests.Length)
            Array.Resize(ref requests, count * 2);
        requests[count++] = request;
    }

    /// <summary>Walks the requests that wait now and takes each off the queue. A walk that stops early leaves the rest for the next one; what is published meanwhile waits too.</summary>
    public Walk Consume()
    {
        count -= consumed;
        Array.Copy(requests, consumed, requests, 0, count);
        consumed = 0;
        consumable = count;
        return new Walk(this);
    }

    /// <inheritdoc/>
    public override void Clear()
    {
        Array.Clear(requests);
        count = consumed = consumable = 0;
    }

    /// <summary>One walk over the queue, for foreach.</summary>
    public readonly struct Walk
    {
        readonly RequestChannel<T> channel;

        internal Walk(RequestChannel<T> channel) => this.channel = channel;

        /// <summary>The request to serve.</summary>
        public ref readonly T Current => ref channel.requests[channel.consumed - 1];

        /// <summary>Begins the walk.</summary>
        public Walk GetEnumerator() => this;

        /// <summary>Takes the next request off the queue.</summary>
        public bool MoveNext()
        {
            if (channel.consumed == channel.consumable)
                return false;
            channel.consumed++;
            return true;
        }
    }
}

/// <summary>What can be done with a request channel whatever its type.</summary>
public abstract class RequestChannel
{
    /// <summary>Whether nothing waits to be served.</summary>
    public abstract bool IsEmpty { get; }

    /// <summary>Drops all requests that wait.</summary>
    public abstract void Clear();
}
