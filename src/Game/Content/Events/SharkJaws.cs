namespace Driftrow.Content.Events;

/// <summary>Emits splinters whenever the shark bites.</summary>
internal sealed class SharkJaws : Component
{
    private const int CrumbsABite = 7;

    public Particles Crumbs { get; set; } = null!;

    /// <summary>Called by the bite clip when the jaws close.</summary>
    public void OnBite()
    {
        if (GetInParents<SharkArrival>() is not { IsThere: true })
            return;
        Crumbs.Emit(CrumbsABite);
    }
}
