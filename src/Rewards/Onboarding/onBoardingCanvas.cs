/*
 * Shows the instruction of an onboarding step in the text box whose alignment matches the step's.
 * OnboardingStep calls Show through the instance when it lifts its target, and hides the screen
 * when the step ends or its target can't be seen. The current field remembers the last box shown,
 * so that the next step can replace it.
 */
namespace KyrraSDK;

/// <summary>The overlay of the onboarding tour, with the mascot and its text at one of three positions.</summary>
public sealed class onBoardingCanvas : BaseUIScreen
{
    public List<KyryTextAlign> alignments = [];

    private KyryTextAlign? current;

    public static onBoardingCanvas? instance => SceneSingleton<onBoardingCanvas>.Current;

    public void Show(OnboardingStep step)
    {
        Show(false);
        // The next step may use another position, so the old box goes first; if both share one,
        // Show below activates it again.
        current?.Hide();
        foreach (var textAlign in alignments.Where(textAlign => textAlign.alignment == step.textBoxAlign))
        {
            textAlign.textBox.Text = step.instruction;
            textAlign.Show();
            current = textAlign;
        }
    }

    protected override void OnCreated()
    {
        SceneSingleton<onBoardingCanvas>.Current = this;
        base.OnCreated();
        // Keeps the boxes inactive until a step selects one.
        alignments.ForEach(static textAlign => textAlign.Idle());
    }

    /// <summary>The mascot and its text box at one screen position.</summary>
    public sealed class KyryTextAlign
    {
        public TextBoxAlign alignment;
        public Label textBox = null!;
        public SceneObject setup = null!;
        public Animator anim = null!;

        public void Show()
        {
            setup.SetActive(true);
            anim.Speed = 1;
            anim.Play("Show");
        }

        public void Hide() => Deactivate("Hide");

        public void Idle() => Deactivate("Idle");

        private void Deactivate(string state)
        {
            setup.SetActive(false);
            anim.Play(state);
        }
    }
}
