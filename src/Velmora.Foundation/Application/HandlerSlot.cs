namespace Velmora;

/// <summary>Where the one object stands that serves a command or flow type.</summary>
abstract class HandlerSlot<THandler>(string name) : IHandlerSlot where THandler : class
{
    THandler? handler;

    public string Name { get; } = name;

    public bool IsFilled => handler != null;

    public THandler Handler => handler ?? throw new InvalidOperationException($"Nothing is registered that serves '{Name}'");

    public virtual void SetHandler(object handler) => this.handler = (THandler)handler;
}

interface IHandlerSlot
{
    void SetHandler(object handler);
}
