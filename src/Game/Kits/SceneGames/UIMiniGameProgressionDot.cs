/// <summary>One stage in a <see cref="UIMiniGameProgressDots"/> row.</summary>
public sealed class UIMiniGameProgressionDot : Component
{
    public SceneObject success = null!;
    public SceneObject fail = null!;

    public void SetComplete(bool succeeded) => (succeeded ? success : fail).SetActive(true);

    /// <summary>
    /// Both markers start hidden, so a new dot shows no result until SetComplete activates the one
    /// that applies.
    /// </summary>
    protected override void OnCreated()
    {
        success.SetActive(false);
        fail.SetActive(false);
    }
}
