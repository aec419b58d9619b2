namespace Norvella.TesterGUI;

public interface IProgressBar : IGetViewElement
{
    string Text { get; set; }

    bool RightToLeft { get; set; }

    bool IsWarning { get; set; }

    int Percent { get; set; }

    /// <summary>The progress as a fraction from 0 to 1.</summary>
    float NormalizedValue { get; set; }

    bool IsActive { get; set; }
}
