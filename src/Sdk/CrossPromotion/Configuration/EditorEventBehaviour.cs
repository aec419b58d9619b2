/*
 * Chooses whether ads in the editor report success, failure or nothing.
 */
namespace Norvella.CrossPromo;

public enum EditorEventBehaviour
{
    SendSuccessEvents = 0,
    SendFailedEvents = 1,
    DoNotSendEvents = 2,
}
