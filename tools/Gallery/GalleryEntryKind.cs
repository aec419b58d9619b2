/*
 * Classifies gallery entries; declaration order lists interface recipes before model recipes.
 */
namespace Driftrow.Gallery;

internal enum GalleryEntryKind
{
    Scene,
    Interface,
    Model,
    Animation,
}
