using System.Collections;

/// <summary>A character with interchangeable clothing, facial expressions and reactions.</summary>
public sealed class CasualCharacter : Component
{
    private const int SadVariants = 13;
    private const int HappyVariants = 2;
    private const float CryTime = 2;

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

    public sealed class BodyPart
    {
        public string name = "";
        public SceneObject part = null!;
    }

    public sealed class Expression
    {
        public string name = "";
        public Texture texture = null!;
    }

    /// <summary>The chosen part of each kind; empty for none.</summary>
    public sealed class Style
    {
        public string hair = "";
        public string hat = "";
        public string shirt = "";
        public string pants = "";
        public string shoes = "";
        public string outfit = "";
    }
}
