using Driftrow.Engine;
using Driftrow.Engine.Storage;

namespace Norvella.WebConfigurator;

/// <summary>The stored flag that asks the configuration service for the testers' diffs.</summary>
public sealed class TesterModeController
{
    private const string PrefsKey = "remoteConfigTesterMode";

    private static readonly PerHost<bool?> Cached = new();

    public bool IsTesterModeEnabled
    {
        get => Cached.Value ??= Preferences.GetInt(PrefsKey) == 1;
        set
        {
            Cached.Value = value;
            Preferences.SetInt(PrefsKey, value ? 1 : 0);
        }
    }
}
