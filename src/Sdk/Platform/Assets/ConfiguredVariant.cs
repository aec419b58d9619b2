namespace Norvella.Assets;

/// <summary>A variant together with its resource, which its cache path and log lines need.</summary>
internal readonly record struct ConfiguredVariant(AssetsResource Resource, AssetsResourceVariant Variant)
{
    public bool HasValidPaths => AssetsUtility.HasValidPaths(Resource, Variant);

    public string CachePath => AssetsUtility.GetVariantCachePath(Resource, Variant);

    public bool IsCached => Cache.IsCachedVersionUpToDate(CachePath, Variant.requiredVersion);

    /// <summary>
    /// Moves an up-to-date copy from the cache path that older SDK versions used to the current one, unless that has a copy already.
    /// </summary>
    /// <param name="currentPaths">The current full paths of all variants. What lies there is no copy at an old path.</param>
    public void MoveFromOldPath(IReadOnlySet<string> currentPaths)
    {
        if (IsCached || string.IsNullOrEmpty(Variant.serverRelativePath))
            return;
        var oldPath = AssetsUtility.GetFilePathInCache(Variant.serverRelativePath);
        if (currentPaths.Contains(Cache.GetFullPath(oldPath)) || !Cache.IsCachedVersionUpToDate(oldPath, Variant.requiredVersion))
            return;
        Log.InfoFormat("Moving resource {0} to the new path...", this);
        Cache.MoveFile(oldPath, CachePath);
    }

    public override string ToString() =>
        string.IsNullOrEmpty(Variant.identifier)
            ? $"\"{Resource.identifier}\""
            : $"\"{Resource.identifier}\" variant \"{Variant.identifier}\"";
}
