/// <summary>
/// A gauge whose needle sweeps through sections. Each tap records the section's multiplier; after the last tap their mean is reported.
/// </summary>
public sealed class UIPowerBarCircle : Component
{
    public Sections currentSection;
    public int numberOfClicksNeeded;

    /// <summary>Playback speed of the needle's animation.</summary>
    public float moveSpeed;
    /// <summary>
    /// A section may have several rows or none, and a tap records the multiplier of each matching
    /// row.
    /// </summary>
    public List<MultiplierAmount> multipliers = [];
    public List<float> clickedMultipliers = [];
    public Animator animator = null!;

    /// <summary>The number of taps left in this round.</summary>
    public int clickNumber;
    public bool completed;

    /// <summary>
    /// Field and property initializers run before the constructor body, so onComplete already
    /// exists here.
    /// </summary>
    public UIPowerBarCircle() => onComplete.AddPersistent(static mean => EngineLog.Info($"Click Power Bar = {mean}"));

    public enum Sections
    {
        RED = 0,
        ORANGE = 1,
        YELLOW = 2,
        GREEN = 3,
    }

    public static UIPowerBarCircle? instance => SceneSingleton<UIPowerBarCircle>.Current;

    public EventList<float> onComplete { get; } = new();

    /// <summary>
    /// Called through UIPowerBarIndicator as the needle moves; a tap is scored by the section that
    /// was set last.
    /// </summary>
    public void SetSection(Sections section) => currentSection = section;

    public string GetPowerText() =>
        currentSection switch
        {
            Sections.RED => "OK!",
            Sections.ORANGE => "GOOD!",
            Sections.YELLOW => "GREAT!",
            Sections.GREEN => "PERFECT!",
            _ => "",
        };

    /// <summary>Starts a new round, with the needle moving.</summary>
    public void DoReset()
    {
        clickNumber = numberOfClicksNeeded;
        completed = false;
        clickedMultipliers.Clear();
        animator.Speed = moveSpeed;
    }

    protected override void OnCreated() => SceneSingleton<UIPowerBarCircle>.Current = this;

    protected override void OnEnabled() => DoReset();

    protected override void OnStarted()
    {
        clickNumber = numberOfClicksNeeded;
        animator.Speed = moveSpeed;
    }

    protected override void OnFrame()
    {
        if (!completed && Pointer.WentDown)
            AddMultiplier();
    }

    private void AddMultiplier()
    {
        // A section without a row adds nothing, yet the tap still counts against clickNumber and
        // the mean covers only the recorded values.
        clickedMultipliers.AddRange(multipliers.Where(row => row.section == currentSection).Select(static row => row.multiplier));
        HapticUtil.Haptic(HapticKind.MediumImpact);
        // The count drops before the test, so with numberOfClicksNeeded at 0 the first tap still
        // ends the round (-1 <= 0).
        if (--clickNumber <= 0)
            Complete();
    }

    private void Complete()
    {
        // Set before the event is raised, so that a listener may call DoReset without its new
        // round being marked completed or its needle stopped afterwards.
        completed = true;
        animator.Speed = 0;
        // Average throws on an empty list, hence the 0. Taps worth 1, 2 and 3 report 2.
        onComplete.Invoke(clickedMultipliers.Count == 0 ? 0 : clickedMultipliers.Average());
    }

    public sealed class MultiplierAmount
    {
        public Sections section;
        public float multiplier;
    }
}
