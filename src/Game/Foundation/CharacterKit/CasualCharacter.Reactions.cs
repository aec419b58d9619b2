using System.Collections;

// Sad and happy reactions.
public sealed partial class CasualCharacter
{
    private const int SadVariants = 13;
    private const int HappyVariants = 2;
    private const float CryTime = 2;

    /// <param name="crying">Whether to show tears. If so, the callback runs after two seconds at the latest.</param>
    /// <param name="callback">Runs once, at the end of the reaction.</param>
    public void DoSadReaction(bool crying, Action? callback)
    {
        this.callback = callback;
        React(crying ? cryingExpressions : sadExpressions, crying ? 1 : SadVariants, crying ? "Crying" : "Sad");
        if (!crying)
            return;
        isCrying = true;
        if (tears != null)
        {
            tears.SetActive(true);
            StartRoutine(FadeTears(tears, 0, 1));
        }

        if (callback != null)
            StartRoutine(EndCrying(callback));
    }

    public void DoHappyReaction(Action? callback)
    {
        this.callback = callback;
        React(happyExpressions, HappyVariants, "Happy");
    }

    private void React(List<string> faces, int variants, string trigger)
    {
        SetExpresion(faces.RandomItem() ?? "");
        anim?.SetInt("Animation", Chance.Next(0, variants));
        anim?.SetTrigger(trigger);
    }

    private static IEnumerator FadeTears(SceneObject tears, float from, float to)
    {
        if (tears.GetInChildren<MeshRenderer>() is not { } renderer)
            yield break;
        var material = renderer.Material = renderer.Material.Copy();
        for (var t = 0f; t < 1; )
        {
            t += Clock.Delta / CryTime;
            material.SetFloat(Material.Clip, float.Lerp(from, to, Math.Clamp(t, 0, 1)));
            yield return Wait.EndOfFrame;
        }
    }

    /// <summary>Runs the callback after the crying time, unless it has already run or another reaction has replaced it.</summary>
    private IEnumerator EndCrying(Action pendingCallback)
    {
        yield return Wait.RealSeconds(CryTime);
        if (callback == pendingCallback)
            OnAnimationFinished();
    }
}
