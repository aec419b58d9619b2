/*
 * Chooses what EmbeddedSquare does once a click has been started.
 */
namespace Norvella.CrossPromo;

public enum EmbeddedSquareBehaviourOnClick
{
    DoNothing = 0,
    ShowNextVideo = 1,
    Hide = 2,
}
