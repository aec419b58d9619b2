using Driftrow.Engine;
using Driftrow.Engine.Json;
using Driftrow.Engine.Native;

namespace Driftrow.StandIns.Consent;

/// <summary>
/// Asks the player which services may use their data, and stores the choices. Every call gets exactly one reply, even if the dialog fails,
/// because attribution and ads wait for it without a timeout.
/// </summary>
public sealed class ConsentPlatform
{
    private readonly Phone phone;
    private readonly PhoneStorage storage;
    private string currentRuleSet = "";

    internal ConsentPlatform(Phone phone, PhoneStorage storage)
    {
        this.phone = phone;
        this.storage = storage;
        DialogView = AnswerFromSettings;
    }

    /// <summary>
    /// Shows the dialog, on the main thread. The default handler accepts or denies all as the settings say; tests set their own.
    /// </summary>
    public Action<ConsentDialog> DialogView { get; set; }

    public ConsentPlatform GetInstance() => this;

    /// <summary>Shows the consent dialog if a choice is missing, the rule set has changed, or the dialog is forced.</summary>
    public void ShowFirstLayerIfNeeded(NativeListener listener, bool pausesGame, int layout, bool isForced)
    {
        var isNeeded =
            storage.ConsentRules != currentRuleSet || phone.Settings.consent.templates.Exists(t => storage.ConsentOf(t.id) == null);
        if (isNeeded || isForced)
            ShowDialog(ConsentLayer.Summary, listener, pausesGame, isNeeded);
        else
            SendConsents(listener, isNeeded: false);
    }

    /// <summary>Opens the full list of services, where the player can change earlier choices.</summary>
    public void ShowSecondLayer(NativeListener listener, bool pausesGame) =>
        ShowDialog(ConsentLayer.Details, listener, pausesGame, isNeeded: false);

    /// <summary>Sets the rule set. The player is asked again if the stored choices were made under a different one.</summary>
    public void Reinitialize(string ruleSet) => currentRuleSet = ruleSet;

    private void ShowDialog(ConsentLayer layer, NativeListener listener, bool pausesGame, bool isNeeded)
    {
        var error = phone.Settings.consent.error;
        if (error.Length > 0)
        {
            NativeReply.After(0, () => listener.InvokeCallback("ResponseFailed", error));
            return;
        }

        var choices = phone.Settings.consent.templates.Select(t => new ConsentChoice(
            t.id,
            t.name,
            t.purpose,
            storage.ConsentOf(t.id) ?? false
        ));
        var dialog = new ConsentDialog(layer, [.. choices], pausesGame);
        dialog.Closed += () =>
        {
            if (dialog.IsAnswered)
                storage.SaveConsents(currentRuleSet, dialog.Choices.Select(c => (c.Template, c.IsGranted)));
            SendConsents(listener, isNeeded);
        };
        MainThread.Post(() =>
        {
            if (!Guard.Run(() => DialogView(dialog), "The consent dialog"))
                dialog.DenyAll();
        });
    }

    private void SendConsents(NativeListener listener, bool isNeeded)
    {
        var answer = JsonNode.NewObject();
        answer["shouldCollectConsent"] = isNeeded;
        answer["consents"] = JsonNode.NewArray(
            phone.Settings.consent.templates.Select(template =>
            {
                var consent = JsonNode.NewObject();
                consent["templateId"] = template.id;
                consent["status"] = storage.ConsentOf(template.id) ?? false;
                return consent;
            })
        );
        var text = answer.ToString();
        NativeReply.After(0, () => listener.InvokeCallback("ResponseReceived", text));
    }

    private void AnswerFromSettings(ConsentDialog dialog)
    {
        if (phone.Settings.consent.grantsWithoutDialog)
            dialog.AcceptAll();
        else
            dialog.DenyAll();
    }
}
