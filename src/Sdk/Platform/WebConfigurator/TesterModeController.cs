using Driftrow.Engine;
using Driftrow.Engine.Storage;

namespace Norvella.WebConfigurator;

/// <summary>Stores the tester mode flag, which makes the configuration service return the diffs meant for testers.</summary>
public sealed class TesterModeController
{
    private const string PrefsKey = "remoteConfigTesterMode";

    private static readonly PerHost<bool?> cached = new();

    public bool IsTesterModeEnabled
    {
        get => cached.Value ??= Preferences.GetInt(PrefsKey) == 1;
        set
        {
            cached.Value = value;
            Preferences.SetInt(PrefsKey, value ? 1 : 0);
        }
    }
}
