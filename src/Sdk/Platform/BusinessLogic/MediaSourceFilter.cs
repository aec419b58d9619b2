using Norvella.Firebase;

namespace Norvella.BusinessLogic;

/// <summary>A remote whitelist and blacklist of the media sources whose installs send revenue events.</summary>
internal sealed class MediaSourceFilter(string whitelistKey, string blacklistKey)
{
    private HashSet<string> whitelist = [];
    private HashSet<string> blacklist = [];

    public void Read(IReadOnlyDictionary<string, string>? remoteValues)
    {
        whitelist = [.. remoteValues.GetList(whitelistKey)];
        blacklist = [.. remoteValues.GetList(blacklistKey)];
    }

    /// <summary>The blacklist wins; an empty whitelist allows every source.</summary>
    public bool Allows(string source) => !blacklist.Contains(source) && (whitelist.Count == 0 || whitelist.Contains(source));
}
