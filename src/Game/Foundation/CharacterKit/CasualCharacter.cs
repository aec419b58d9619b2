/// <summary>A figure to dress up, with a face and reactions.</summary>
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

    public bool isCrying { get; set; }

    public void RefreshStyle() { } // TODO

    public void AutoFill() { } // TODO

    public void SetExpresion(string id) { } // TODO

    public void DoSadReaction(bool crying, Action? callback) { } // TODO

    public void DoHappyReaction(Action? callback) { } // TODO

    public void Idle() { } // TODO

    public void HappyJump() { } // TODO

    public void PlayAnimation(string sequence) { } // TODO

    public void OnAnimationFinished() { } // TODO
}
