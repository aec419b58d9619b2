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
    private readonly PhoneMemory memory;
    private string rules = "";

    internal ConsentPlatform(Phone phone, PhoneMemory memory)
    {
        this.phone = phone;
        this.memory = memory;
        Dialog = AnswerAsSet;
    }

    /// <summary>
    /// Shows the dialog, on the main thread. The default handler accepts or denies all as the settings say; tests set their own.
    /// </summary>
    public Action<ConsentDialog> Dialog { get; set; }

    public ConsentPlatform GetInstance() => this;

    /// <summary>Shows the consent dialog if a choice is missing, the rule set has changed, or the dialog is forced.</summary>
    public void ShowFirstLayerIfNeeded(NativeListener listener, bool pausesGame, int layout, bool isForced)
    {
        var isNeeded = memory.ConsentRules != rules || phone.Settings.consent.templates.Exists(t => memory.ConsentOf(t.id) == null);
        if (isNeeded || isForced)
            Ask(ConsentLayer.Summary, listener, pausesGame, isNeeded);
        else
            Tell(listener, isNeeded: false);
    }

    /// <summary>Opens the full list of services, where the player can change earlier choices.</summary>
    public void ShowSecondLayer(NativeListener listener, bool pausesGame) =>
        Ask(ConsentLayer.Details, listener, pausesGame, isNeeded: false);

    /// <summary>Sets the rule set. The player is asked again if the stored choices were made under a different one.</summary>
    public void Reinitialize(string ruleSet) => rules = ruleSet;

    private void Ask(ConsentLayer layer, NativeListener listener, bool pausesGame, bool isNeeded)
    {
        var error = phone.Settings.consent.error;
        if (error.Length > 0)
        {
            NativeReply.After(0, () => listener.Answer("ResponseFailed", error));
            return;
        }

        var choices = phone.Settings.consent.templates.Select(t => new ConsentChoice(
            t.id,
            t.name,
            t.purpose,
            memory.ConsentOf(t.id) ?? false
        ));
        var dialog = new ConsentDialog(layer, [.. choices], pausesGame);
        dialog.Closed += () =>
        {
            if (dialog.IsAnswered)
                memory.KeepConsents(rules, dialog.Choices.Select(c => (c.Template, c.IsGranted)));
            Tell(listener, isNeeded);
        };
        MainThread.Post(() =>
        {
            if (!Guard.Run(() => Dialog(dialog), "The consent dialog"))
                dialog.DenyAll();
        });
    }

    private void Tell(NativeListener listener, bool isNeeded)
    {
        var answer = JsonNode.NewObject();
        answer["shouldCollectConsent"] = isNeeded;
        answer["consents"] = JsonNode.NewArray(
            phone.Settings.consent.templates.Select(template =>
            {
                var consent = JsonNode.NewObject();
                consent["templateId"] = template.id;
                consent["status"] = memory.ConsentOf(template.id) ?? false;
                return consent;
            })
        );
        var text = answer.ToString();
        NativeReply.After(0, () => listener.Answer("ResponseReceived", text));
    }

    private void AnswerAsSet(ConsentDialog dialog)
    {
        if (phone.Settings.consent.grantsWithoutDialog)
            dialog.AcceptAll();
        else
            dialog.DenyAll();
    }
}
