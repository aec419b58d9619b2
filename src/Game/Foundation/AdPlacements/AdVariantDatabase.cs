/*
 * Holds the ad placements; AdVariantReference resolves its id through the inherited Get.
 */
using QVN.Core;

public sealed class AdVariantDatabase : BaseScriptableTypeDatabase<AdVariant>;
