/*
 * Binds the inherited listener list to delegates with no argument or one; the argument travels as
 * state, so the static lambdas capture nothing.
 */
namespace Driftrow.Engine;

public sealed class EventList : EventListBase<Action>
{
    public void Invoke() => InvokeEach(static (call, _) => call(), 0);
}

public sealed class EventList<T> : EventListBase<Action<T>>
{
    public void Invoke(T value) => InvokeEach(static (call, argument) => call(argument), value);
}
