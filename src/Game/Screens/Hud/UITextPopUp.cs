/// <summary>Shows short messages one after another.</summary>
public sealed class UITextPopUp : Component
{
    public Template textTemplate = null!;
    public readonly List<string> TextQueue = [];

    public static UITextPopUp? instance => SceneSingle<UITextPopUp>.Current;

    public static void QueueText(string text) { } // TODO

    protected override void OnCreated() => SceneSingle<UITextPopUp>.Current = this;
}
