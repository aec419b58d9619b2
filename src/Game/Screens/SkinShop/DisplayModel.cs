/// <summary>A character on the stage of the shop.</summary>
public sealed class DisplayModel : Component
{
    public void PlayAnim() => Play("Victory");

    public void StopAnims() => Play("Idle");

    private void Play(string state) => GetAllInChildren<Animator>().Find(static animator => animator.IsActiveAndEnabled)?.Play(state);
}
