/*
 * Classifies exhibits; the catalogue writes one contact sheet per kind present.
 */
namespace Driftrow.Gallery;

internal enum ExhibitKind
{
    Scene,
    Interface,
    Model,
    Animation,
}
