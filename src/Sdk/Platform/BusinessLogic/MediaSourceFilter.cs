using Norvella.Firebase;

namespace Norvella.BusinessLogic;

/// <summary>Decides by two remote lists whether the revenue events of an install's media source are sent.</summary>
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
