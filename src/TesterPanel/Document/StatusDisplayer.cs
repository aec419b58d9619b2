namespace Norvella.TesterGUI;

/// <summary>The status line: a message appears bright green and fades to a faint white.</summary>
public sealed class StatusDisplayer
{
    private const float targetOpacity = 0.4f;
    private const float fadeSpeed = 2;

    /// <summary>The green is far above 1, so it stays saturated during the whole fade.</summary>
    private static readonly Color color = new(0, 9, 0.2f);

    private readonly Label? statusLabel;
    private UiTask? previousItem;
    private float fadePhase;

    public StatusDisplayer(Canvas document)
    {
        if (document.Find<UiElement>(UIObjectNames.StatusBar) is not { } bar)
            return;
        statusLabel = bar.GetInChildren<Label>(includeInactive: true) ?? bar.Put(Controls.Label("", UIStyles.statusText));
    }

    public void DisplayStatus(string text)
    {
        if (!statusLabel.IsAlive())
            return;
        statusLabel.Text = text;
        fadePhase = 0;
        if (previousItem is not { IsRunning: true })
            previousItem = statusLabel.Every(0, Fade).Until(() => fadePhase >= 1);
    }

    private void Fade()
    {
        fadePhase = Math.Min(1, fadePhase + (Clock.Delta * fadeSpeed));
        statusLabel!.Color = Color.Lerp(color, Color.White, fadePhase);
        statusLabel.Alpha = float.Lerp(1, targetOpacity, fadePhase);
    }
}
