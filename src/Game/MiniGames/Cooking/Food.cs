/// <summary>A food of the cooking game: it is cut into slices, or fried while it touches a pan.</summary>
public sealed class Food : Component
{
    /// <summary>The material blend value of a fully cooked side.</summary>
    public const float DoneBlend = 0.665f;

    private const float DisplayHeight = 0.4f;
    private const float TossSeconds = 2;

    public ResourceManager.Type type;
    public bool isCooked;
    public bool isCooking;

    /// <summary>The progress display, shown while the food is in the pan.</summary>
    public SceneObject? cookingUI;

    public Image? fillImage;
    public CookType cookType;

    /// <summary>The uncut food's collider and model.</summary>
    public SceneObject collider = null!;

    public RigidBody rb = null!;

    /// <summary>The material of the upper half, which cooks while the food is upside down.</summary>
    public Material? cooked_M_Side_1;

    public Material? cooked_M_Side_2;
    public List<Pieces> parts = [];
    public float cookTimeSide1;
    public float cookTimeSide2;
    public bool cookedSide1;
    public bool cookedSide2;
    public bool isJumping;

    /// <summary>Cooking progress from 0 to 1.</summary>
    public float cookDT;

    /// <summary>Cutting progress; it reaches 1 with the second-to-last cut.</summary>
    public float cutDT;

    public float totalTimeToCook;

    public enum CookType
    {
        BOTH_SIDES = 0,
        ONE_SIDE = 1,
    }

    /// <summary>The slice that the next cut takes off; null when all are cut.</summary>
    public Pieces? NextSlice => parts.Find(static part => !part.isCut);

    public bool IsUpsideDown => Transform.Up.Y < 0;

    /// <summary>The rotation that the food was built with.</summary>
    public Quaternion TemplateRotation { get; private set; }

    /// <summary>Cuts the next slice off after a delay in seconds of real time, and returns it.</summary>
    public Pieces? Cut(float delay)
    {
        if (NextSlice is not { } slice)
            return null;

        collider.SetActive(false);
        foreach (var part in parts)
            part.piece.Object.SetActive(true);
        rb.IsKinematic = true;
        this.After(delay, () => Release(slice));
        return slice;
    }

    /// <summary>Tosses the uncut food so that it turns over.</summary>
    public void Jump()
    {
        if (isJumping)
            return;

        isJumping = true;
        if (collider.ActiveSelf)
        {
            rb.Push(new Vector3(0, 4, 0));
            rb.AngularVelocity = new Vector3(0, 0, 4);
        }

        this.After(TossSeconds, () => isJumping = false);
    }

    public void SetBrowning(float side1, float side2)
    {
        cooked_M_Side_1?.SetFloat(Material.Blend, side1);
        cooked_M_Side_2?.SetFloat(Material.Blend, side2);
    }

    protected override void OnCreated()
    {
        TemplateRotation = Transform.Rotation;
        SetBrowning(0, 0);
        cookingUI?.SetActive(false);
    }

    protected override void OnContactStay(Contact contact)
    {
        cookingUI?.Transform.Position = Transform.Position + (Vector3.UnitY * DisplayHeight);
        if (!IsPan(contact))
            return;

        isCooking = true;
        var fill = cookType == CookType.ONE_SIDE ? CookOneSide() : CookLowerSide();
        fillImage?.FillAmount = fill;
        cookingUI?.SetActive(!isCooked);
    }

    protected override void OnContactLeave(Contact contact)
    {
        if (IsPan(contact))
            cookingUI?.SetActive(false);
    }

    private static bool IsPan(Contact contact) => contact.Object.Name.Contains("pan", StringComparison.OrdinalIgnoreCase);

    private void Release(Pieces slice)
    {
        slice.piece.IsKinematic = false;
        slice.piece.Wake();
        slice.piece.Push(Transform.Forward * -0.5f);
        slice.piece.AngularVelocity = new Vector3(4, 0, 0);
        slice.isCut = true;
        cutDT = parts.Count(static part => part.isCut) / (float)Math.Max(1, parts.Count - 1);
    }

    /// <returns>The fill of the progress display.</returns>
    private float CookOneSide()
    {
        cookTimeSide1 += Clock.Delta;
        isCooked = totalTimeToCook <= cookTimeSide1;
        cookDT = cookTimeSide1 / totalTimeToCook;
        SetBrowning(cookDT, cookDT);
        return cookDT;
    }

    /// <returns>The fill of the progress display.</returns>
    private float CookLowerSide()
    {
        var half = totalTimeToCook * 0.5f;
        ref var time = ref IsUpsideDown ? ref cookTimeSide1 : ref cookTimeSide2;
        time = Math.Min(half, time + Clock.Delta);
        cookedSide1 = cookTimeSide1 >= half;
        cookedSide2 = cookTimeSide2 >= half;
        isCooked = cookedSide1 && cookedSide2;
        cookDT = (cookTimeSide1 + cookTimeSide2) / totalTimeToCook;
        SetBrowning(cookTimeSide1 / half * DoneBlend, cookTimeSide2 / half * DoneBlend);
        return time / half;
    }

    /// <summary>One slice.</summary>
    public sealed class Pieces
    {
        public RigidBody piece = null!;

        /// <summary>The position at which the knife cuts this slice off.</summary>
        public Transform chopPos = null!;

        public bool isCut;
    }
}
