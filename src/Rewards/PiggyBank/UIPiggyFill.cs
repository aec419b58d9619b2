using System.Collections;

namespace KyrraSDK.UI;

/// <summary>Animates an image's fill amount from the last shown level to the piggy bank's current level.</summary>
public sealed class UIPiggyFill : DataListener<PiggyBankGet>
{
    private const float Seconds = 1.5f;

    public Image fill = null!;

    public float lastValue
    {
        get => Preferences.GetFloat("KyrraSDK.PiggyBank.lastValue");
        set => Preferences.SetFloat("KyrraSDK.PiggyBank.lastValue", value);
    }

    public override void OnRefresh(PiggyBankGet data)
    {
        StopAllRoutines();
        // A hidden page is refreshed again when it is shown.
        if (IsActiveAndEnabled)
            StartRoutine(MoveSlider());
    }

    public IEnumerator MoveSlider()
    {
        var (from, to) = (lastValue, Math.Clamp(PiggyBankProgress.FillOf(Data!), 0, 1));
        return Tween.Run(
            Seconds,
            t =>
            {
                fill.FillAmount = float.Lerp(from, to, t);
                if (t >= 1)
                    lastValue = to;
            }
        );
    }
}
