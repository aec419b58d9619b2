/*
 * Names an app state by key and tells when it exits.
 */
namespace Norvella;

public interface IState
{
    event Action? Exited;

    string Key { get; }
}
