/*
 * Shows the balance in whole units and counts from the old value to the new one. OnRefresh, which
 * also runs on enabling if a user record is present, starts countBalance while the object is
 * active and stores the new balance at once as the next starting point. A failed login replaces
 * the text until a count overwrites it.
 */
using System.Collections;

namespace KyrraSDK.UI;

/// <summary>A label that shows the player's balance and animates it to each new value.</summary>
public sealed class KyrraUIBalance : ServerDataListener<User>
{
    private const float CountSeconds = 1.5f;

    public Label balanceText = null!;
    public double lastBalance;

    private Routine? counting;

    public override void OnRefresh(User data)
    {
        EngineLog.Detail("Got user");
        // The same balance often arrives twice in a row, which must not interrupt the animation.
        var isAlreadyCounting = counting is { IsDone: false } && data.balance == lastBalance;
        if (Object.IsActive && !isAlreadyCounting)
        {
            // A new value that arrives during a count starts from the last target, not from the
            // number on screen: during 100 to 200, a balance of 300 counts from 200.
            StopRoutine(counting);
            counting = StartRoutine(countBalance(lastBalance, data.balance));
        }

        lastBalance = data.balance;
    }

    public IEnumerator countBalance(double old, double newBalance)
    {
        for (var elapsed = 0f; elapsed < CountSeconds; elapsed += Clock.Delta)
        {
            // From 100 to 250, an elapsed time of 0.75 gives 100 + 150 * 0.5 = 175.
            ShowRoundedDown((float)old + (((float)newBalance - (float)old) * (elapsed / CountSeconds)));
            yield return null;
        }

        // Compares whole parts, as the label shows them: 10.2 to 10.9 brings no cheer, 10.9 to
        // 11.1 does.
        if (Math.Floor(old) != Math.Floor(newBalance))
            KyrraUIAvatar.PlayAnim(CharacterAnimationStates.CHEER);
        // The loop ends before the fraction reaches 1, so the final balance is written here.
        ShowRoundedDown(Data?.balance ?? newBalance);
    }

    public void OnFailedLogin() => balanceText.Text = "log in!";

    protected override void OnCreated()
    {
        PlayerAPI.onFailedLogin += OnFailedLogin;
        balanceText.Text = "loading...";
        base.OnCreated();
    }

    protected override void OnEnabled()
    {
        if (UserDataManager.GetCurrentData<User>() is { } user)
            OnRefresh(user);
        base.OnEnabled();
    }

    protected override void OnDestroyed() => PlayerAPI.onFailedLogin -= OnFailedLogin;

    private void ShowRoundedDown(double balance) => balanceText.Text = $"{Math.Floor(balance)}";
}
