namespace Driftrow.StandIns.Consent;

/// <summary>
/// The view model of the consent dialog: its current layer, the choices, and the actions that close it. It closes only once.
/// </summary>
public sealed class ConsentDialog(ConsentLayer layer, IReadOnlyList<ConsentChoice> choices, bool pausesGame)
{
    private readonly ConsentLayer initialLayer = layer;
    private readonly bool[] initialChoices = [.. choices.Select(c => c.IsGranted)];

    /// <summary>Raised when the layer changes.</summary>
    public event Action? Changed;

    /// <summary>Raised once, when the dialog closes.</summary>
    public event Action? Closed;

    public ConsentLayer Layer { get; private set; } = layer;

    public IReadOnlyList<ConsentChoice> Choices { get; } = choices;

    public bool PausesGame { get; } = pausesGame;

    /// <summary>True if the player submitted a decision; false if the dialog was dismissed.</summary>
    public bool IsAnswered { get; private set; }

    public bool IsClosed { get; private set; }

    public void AcceptAll() => SubmitAll(true);

    public void DenyAll() => SubmitAll(false);

    /// <summary>Closes the dialog and submits the current choices.</summary>
    public void Save() => Close(isAnswered: true);

    public void ShowDetails() => Show(ConsentLayer.Details);

    /// <summary>
    /// Handles the back key. In the details it discards changes and returns to the summary, or closes a dialog that was opened at the
    /// details. The summary cannot be dismissed.
    /// </summary>
    public void GoBack()
    {
        if (Layer == ConsentLayer.Summary)
            return;
        for (var i = 0; i < initialChoices.Length; i++)
            Choices[i].IsGranted = initialChoices[i];
        if (initialLayer == ConsentLayer.Summary)
            Show(ConsentLayer.Summary);
        else
            Close(isAnswered: false);
    }

    private void SubmitAll(bool isGranted)
    {
        foreach (var choice in Choices)
            choice.IsGranted = isGranted;
        Close(isAnswered: true);
    }

    private void Show(ConsentLayer layer)
    {
        Layer = layer;
        Changed?.Invoke();
    }

    private void Close(bool isAnswered)
    {
        if (IsClosed)
            return;
        IsClosed = true;
        IsAnswered = isAnswered;
        Closed?.Invoke();
    }
}
