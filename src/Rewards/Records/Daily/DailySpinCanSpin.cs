/// <summary>Whether the daily spin is available.</summary>
public class DailySpinCanSpin : ServerGet
{
    public bool canSpin;
    public bool onBoarded;

    /// <summary>Hours until the next spin.</summary>
    public double timeLeft;

    /// <summary>
    /// The local time from which timeLeft counts down.
    /// </summary>
    public DateTime lastUpdated;
    public Action? Event;

    /// <summary>Hours until the next spin. Setting it starts the countdown.</summary>
    public double TimeLeft
    {
        get => timeLeft;
        set
        {
            timeLeft = value;
            lastUpdated = Clock.Now;
        }
    }

    public override string GetRequestURL() => "userDailySpin/canSpin";

    /// <summary>
    /// Decoding fills the field timeLeft without going through the setter of TimeLeft, so the
    /// countdown's start has to be set here.
    /// </summary>
    public override void OnCreated() => lastUpdated = Clock.Now;

    /// <summary>
    /// With timeLeft 1.5, a call 30 minutes after lastUpdated gives "Wait For 01:00:00". The call
    /// can change lastUpdated, because Remaining moves a start in the future to now.
    /// </summary>
    public string Get_TimeString() => $@"Wait For {Countdown.Remaining(ref lastUpdated, timeLeft):hh\:mm\:ss}";

    public bool Get_CanSpin() => canSpin;

    public bool Get_CannotSpin() => !canSpin;

    /// <summary>
    /// Tests the hours as they were last set, not what remains of them: 0.5 gives true, 1 gives
    /// false.
    /// </summary>
    public bool Get_ShouldRefresh() => timeLeft < 1;

    /// <summary>
    /// Event is read at the click, so handlers added after this call are reached too.
    /// </summary>
    public void SubscribeButton_Event(Button button) => SubscribeButtonToEvent(button, () => Event?.Invoke());

    public void SubscribeEvent_Event(EventList<DailySpinCanSpin> listeners) => Event += () => listeners.Invoke(this);
}
