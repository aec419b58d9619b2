/*
 * Describes one game of the store's catalog, and decodes its icon from the resource named after
 * its bundle id, or gives null without one.
 */
#pragma warning disable CA1051 // The fields are read by name.

using Driftrow.Engine.Graphics;
using Driftrow.Engine.Resources;

namespace Driftrow.StandIns.Store;

/// <summary>A game that the phone's store offers.</summary>
public sealed class StoreListing
{
    public string bundleId = "";
    public string name = "";
    public string genre = "";
    public string slogan = "";

    public Texture? LoadIcon() => ResourceStore.Bytes($"StandIns/store/{bundleId}") is { } file ? Texture.Decode(file) : null;
}
