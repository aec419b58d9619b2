#pragma warning disable CA1051 // The fields are stored by name.

using System.IO;
using System.Text;
using Driftrow.Engine;
using Driftrow.Engine.Json;
using Driftrow.Engine.Storage;
using Driftrow.StandIns.Accounts;

namespace Driftrow.StandIns;

/// <summary>The persistent data of the simulated services. It has its own file, so it survives clearing the app's preferences.</summary>
internal sealed class PhoneStorage
{
    private readonly string path = Path.Combine(Host.Current.Platform.Folders.UserData, "phone.json");
    private readonly Content content;

    public PhoneStorage()
    {
        content = Load();
        if (content.advertisingId.Length > 0)
            return;
        content.advertisingId = Guid.NewGuid().ToString();
        content.appInstanceId = Guid.NewGuid().ToString("N");
        content.attributionId = $"{Guid.NewGuid():N}";
        Save();
    }

    public string AdvertisingId => content.advertisingId;

    /// <summary>A random id that never leaves the phone.</summary>
    public string InstallationId
    {
        get
        {
            if (content.installationId.Length > 0)
                return content.installationId;
            content.installationId = Guid.NewGuid().ToString("N");
            Save();
            return content.installationId;
        }
    }

    public string AppInstanceId => content.appInstanceId;

    public string AttributionId => content.attributionId;

    /// <summary>The player's id at game services and the social network.</summary>
    public string PlayerId =>
        "p" + Convert.ToHexStringLower(System.Security.Cryptography.SHA256.HashData(Encoding.UTF8.GetBytes(content.appInstanceId)))[..16];

    public AccountRecord Account => content.account;

    public bool IsFirstLaunch
    {
        get => !content.wasLaunched;
        set
        {
            content.wasLaunched = !value;
            Save();
        }
    }

    /// <summary>The other apps that were installed from the store.</summary>
    public IReadOnlyList<string> Packages => content.packages;

    /// <summary>The rule set under which the consent choices were made.</summary>
    public string ConsentRules => content.consentRules;

    /// <summary>Returns the player's consent for a template; null if the player has not been asked.</summary>
    public bool? ConsentOf(string template) => content.consents.Find(c => c.templateId == template)?.status;

    public void SaveConsents(string rules, IEnumerable<(string Template, bool IsGranted)> answers)
    {
        content.consentRules = rules;
        content.consents = answers.Select(a => new Consent { templateId = a.Template, status = a.IsGranted }).ToList();
        Save();
    }

    public void UpdateAccount(Action<AccountRecord> change)
    {
        change(content.account);
        Save();
    }

    public void AddPackage(string bundleId)
    {
        if (content.packages.Contains(bundleId))
            return;
        content.packages = [.. content.packages, bundleId];
        Save();
    }

    private Content Load()
    {
        if (!File.Exists(path))
            return new Content();
        try
        {
            var stored = RecordJson.Read<Content>(File.ReadAllText(path));
            // A null in one of these lists would fail every later request.
            stored.consents.RemoveAll(static consent => consent is null);
            stored.account.achievements.RemoveAll(static entry => entry is null);
            stored.account.scores.RemoveAll(static entry => entry is null);
            return stored;
        }
        catch (FormatException error)
        {
            EngineLog.Warning($"The phone forgot what it knew: {error.Message}");
            return new Content();
        }
    }

    private void Save()
    {
        var text = RecordJson.Write(content, indented: true);
        lock (content)
            SafeFile.WriteIfPossible(path, Encoding.UTF8.GetBytes(text));
    }

    private sealed class Content
    {
        public string advertisingId = "";
        public string installationId = "";
        public string appInstanceId = "";
        public string attributionId = "";
        public bool wasLaunched;
        public AccountRecord account = new();
        public string consentRules = "";
        public List<Consent> consents = [];
        public List<string> packages = [];
    }

    private sealed class Consent
    {
        public string templateId = "";
        public bool status;
    }
}
