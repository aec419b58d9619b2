using System.Collections;

/// <summary>The casting net: catches debris while it is hauled, then converts the pieces to money one by one.</summary>
public sealed class FishingNet : Component
{
    private const float TextScale = 0.55f;
    private const float TextSpacing = 1.15f;

    private static readonly PerHost<double> netMoney = new();

    /// <summary>The caught pieces, in the order of catching.</summary>
    public readonly List<DebrisInfo> rewards = [];

    public Transform model = null!;
    public int maxCapacity;
    public int currentCapacity;

    /// <summary>Shows the number of pieces while the net is hauled.</summary>
    [SetAtRuntime]
    public Label moneyText = null!;

    [SetAtRuntime]
    public Label totalMoney = null!;

    /// <summary>The delay in seconds between two pieces while the catch is counted.</summary>
    public float counterDelay;

    public double countedMoney;
    public float totalDelay;
    public bool isCollecting;
    public Animator anim = null!;

    /// <summary>The value of the current game's catch.</summary>
    public static double money
    {
        get => netMoney.Value;
        set => netMoney.Value = value;
    }

    public bool IsFull => currentCapacity >= maxCapacity;

    /// <summary>Whether the net is in the thrower's hand: false from the throw until <see cref="DoReset"/>, also after the haul.</summary>
    internal bool IsHeld { get; set; } = true;

    /// <summary>How many pieces of the catch have been converted to money.</summary>
    internal int CountedPieces { get; private set; }

    /// <summary>Sets the net's scale and capacity. The net holds five pieces more than the given capacity.</summary>
    public void SetSize(float scale, float capacity)
    {
        model.LocalScale = new Vector3(scale);
        maxCapacity = (int)MathF.Round(capacity + 5);
    }

    public void AddMoney(double amount, SceneObject piece)
    {
        rewards.Add(new DebrisInfo(amount, piece));
        money += amount;
        moneyText.Text = $"{rewards.Count}";
    }

    public void DoReset()
    {
        rewards.Clear();
        IsHeld = true;
        isCollecting = false;
        currentCapacity = 0;
        money = 0;
        countedMoney = 0;
        totalMoney.Text = "";
        moneyText.Text = "";
        anim.SetBool("Open", false);
    }

    /// <summary>Counts the catch, and raises <see cref="NetThrowCharacter.onFinished"/> a second after the last piece.</summary>
    public void CountMoney()
    {
        // Stop catching: a later piece would never be counted, but would change the total.
        isCollecting = false;
        CountedPieces = 0;
        foreach (var (index, caught) in rewards.Index())
            StartRoutine(CountPiece(caught, index));
        totalDelay = (counterDelay * rewards.Count) + 1;
        StartRoutine(FinishCount());
    }

    // Subscribed only while enabled: the events are static, and the net on the other float must not react to them.
    protected override void OnEnabled()
    {
        NetThrowCharacter.onThrowBegin.Add(Open);
        NetThrowCharacter.onNetLand.Add(BeginCollecting);
        NetThrowCharacter.OnBeginCount.Add(CountMoney);
    }

    protected override void OnDisabled()
    {
        NetThrowCharacter.onThrowBegin.Remove(Open);
        NetThrowCharacter.onNetLand.Remove(BeginCollecting);
        NetThrowCharacter.OnBeginCount.Remove(CountMoney);
    }

    protected override void OnContactEnter(Contact contact) => Catch(contact);

    // Debris that is already under the net when it lands entered the trigger during the flight, before catching began.
    protected override void OnContactStay(Contact contact) => Catch(contact);

    private void Open() => anim.SetBool("Open", true);

    private void BeginCollecting() => isCollecting = true;

    private void Catch(Contact contact)
    {
        if (!isCollecting || IsFull || contact.Object.GetInParents<NetDebris>() is not { collected: false } piece)
            return;

        AddMoney(piece.Collect(Transform), piece.Object);
        currentCapacity++;
    }

    private IEnumerator FinishCount()
    {
        yield return Wait.RealSeconds(totalDelay);

        // The pieces are counted in game time, which lags behind real time after a long frame.
        while (CountedPieces < rewards.Count)
            yield return null;
        NetThrowCharacter.onFinished.Invoke();
    }

    private IEnumerator CountPiece(DebrisInfo caught, int index)
    {
        yield return Wait.Seconds(counterDelay * index);
        caught.IsBeingCounted = true;
        caught.gObject.OrNull()?.Transform.Position = Transform.Position + Vector3.UnitY;
        yield return Wait.Seconds(0.5f);

        var reward = CatchPayout.PerPiece(rewards.Count);

        // Spread the texts over three columns, so that they do not overlap.
        var column = Transform.Right * (TextSpacing * ((index % 3) - 1));
        FXManager.MakeFloatingText(
            Currency.Format(reward),
            Transform.Position + (Vector3.UnitY * 1.2f) + column,
            TextScale,
            Color.Hex(0xFFE45C)
        );
        countedMoney += reward;
        CountedPieces++;
        Scenes.Destroy(caught.gObject);
        money = countedMoney;
        totalMoney.Text = Currency.Format(countedMoney, 2, useSymbol: true);
    }

    /// <summary>A caught piece and its unit value.</summary>
    public sealed record DebrisInfo(double amount, SceneObject gObject)
    {
        /// <summary>Whether the piece has left the net to be converted to money.</summary>
        internal bool IsBeingCounted { get; set; }
    }
}
