namespace Driftrow.StandIns.Consent;

/// <summary>
/// The consent question as a view shows it: one of two layers, the choices, and the ways to end it. It ends once.
/// </summary>
public sealed class ConsentDialog(ConsentLayer layer, IReadOnlyList<ConsentChoice> choices, bool pausesGame)
{
    private readonly ConsentLayer first = layer;
    private readonly bool[] before = [.. choices.Select(c => c.IsGranted)];

    /// <summary>Raised when the layer changes.</summary>
    public event Action? Changed;

    /// <summary>Raised once, when the dialog is to disappear.</summary>
    public event Action? Closed;

    public ConsentLayer Layer { get; private set; } = layer;

    public IReadOnlyList<ConsentChoice> Choices { get; } = choices;

    public bool PausesGame { get; } = pausesGame;

    /// <summary>Whether the player decided, rather than left things as they were.</summary>
    public bool IsAnswered { get; private set; }

    public bool IsClosed { get; private set; }

    public void AcceptAll() => Set(true);

    public void DenyAll() => Set(false);

    /// <summary>Ends the dialog with the switches as they stand.</summary>
    public void Save() => End(isAnswered: true);

    public void ShowDetails() => Show(ConsentLayer.Details);

    /// <summary>
    /// The back key: from the details to the question, or out of details that the player opened to change their mind. The
    /// question itself wants an answer.
    /// </summary>
    public void GoBack()
    {
        if (Layer == ConsentLayer.Summary)
            return;
        for (var i = 0; i < before.Length; i++)
            Choices[i].IsGranted = before[i];
        if (first == ConsentLayer.Summary)
            Show(ConsentLayer.Summary);
        else
            End(isAnswered: false);
    }

    private void Set(bool isGranted)
    {
        foreach (var choice in Choices)
            choice.IsGranted = isGranted;
        End(isAnswered: true);
    }

    private void Show(ConsentLayer layer)
    {
        Layer = layer;
        Changed?.Invoke();
    }

    private void End(bool isAnswered)
    {
        if (IsClosed)
            return;
        IsClosed = true;
        IsAnswered = isAnswered;
        Closed?.Invoke();
    }
}
