/*
 * Adds no members to AssetsConfigNode, so both types share the same key and settings.
 */
namespace Norvella.Assets;

[Obsolete("Use AssetsConfigNode.")]
public sealed class AssetsConfig : AssetsConfigNode;
