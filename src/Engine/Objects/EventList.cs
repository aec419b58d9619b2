namespace Driftrow.Engine;

public sealed class EventList : EventListBase<Action>
{
    public void Invoke() => Each(call => call());
}

public sealed class EventList<T> : EventListBase<Action<T>>
{
    public void Invoke(T value) => Each(call => call(value));
}
