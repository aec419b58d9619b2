/// <summary>A character with interchangeable clothing, facial expressions and reactions.</summary>
public sealed partial class CasualCharacter : Component
{
    public Transform? hairAuto;
    public Transform? hatsAuto;
    public Transform? shirtsAuto;
    public Transform? pantsAuto;
    public Transform? shoesAuto;
    public Transform? outfitsAuto;
    public List<BodyPart> hair = [];
    public List<BodyPart> hats = [];
    public List<BodyPart> shirts = [];
    public List<BodyPart> pants = [];
    public List<BodyPart> shoes = [];
    public List<BodyPart> outfits = [];
    public Style style = new();
    public List<Expression> expressions = [];
    public Renderer? expressionPlate;
    public SceneObject? tears;
    public List<string> sadExpressions = ["angry1", "angry2", "angry3", "shock1", "shock2"];
    public List<string> cryingExpressions = ["cry1", "cry2", "cry3"];
    public List<string> happyExpressions = ["laugh1", "laugh2"];

    private Animator? anim;
    private Action? callback;
    private Material? faceMaterial;

    public bool isCrying { get; set; }

    /// <summary>Shows the part of each kind that the style names, and no other.</summary>
    public void RefreshStyle()
    {
        ShowOnly(hair, style.hair);
        ShowOnly(hats, style.hat);
        ShowOnly(shirts, style.shirt);
        ShowOnly(pants, style.pants);
        ShowOnly(shoes, style.shoes);
        ShowOnly(outfits, style.outfit);
    }

    /// <summary>Fills each part list from the children of its root transform.</summary>
    public void AutoFill()
    {
        hair = GetChildParts(hairAuto);
        hats = GetChildParts(hatsAuto);
        shirts = GetChildParts(shirtsAuto);
        pants = GetChildParts(pantsAuto);
        shoes = GetChildParts(shoesAuto);
        outfits = GetChildParts(outfitsAuto);
    }

    public void SetExpresion(string id)
    {
        if (expressionPlate is not MeshRenderer plate || expressions.Find(entry => entry.name == id) is not { } expression)
            return;
        // Copy the material, since other characters may share the original.
        if (faceMaterial == null || plate.Material != faceMaterial)
        {
            faceMaterial = plate.Material.Copy();
            plate.Material = faceMaterial;
        }
        faceMaterial.Texture = expression.texture;
    }

    public void Idle()
    {
        anim?.CrossFade("Idle", 0.5f);
        tears?.SetActive(false);
        isCrying = false;
    }

    public void HappyJump() => PlayAnimation("Joyful Jump");

    public void PlayAnimation(string sequence) => anim?.Play(sequence, at: 0);

    /// <summary>Called by an animation event at the end of a reaction.</summary>
    public void OnAnimationFinished() => Callback.RunOnce(ref callback);

    protected override void OnCreated() => anim = Get<Animator>();

    private static void ShowOnly(List<BodyPart> parts, string choice) => parts.ForEach(item => item.part.SetActive(item.name == choice));

    /// <summary>
    /// The children of a root as body parts, excluding the hair root, which may be nested under another root such as the hats.
    /// </summary>
    private List<BodyPart> GetChildParts(Transform? root) =>
        [
            .. from part in root?.Children.ToArray() ?? []
            where part != hairAuto
            select new BodyPart { name = part.Object.Name, part = part.Object },
        ];
}
