namespace Driftrow.Content.Events;

/// <summary>Splinters fly when the jaws shut.</summary>
internal sealed class SharkJaws : Component
{
    private const int CrumbsABite = 7;

    public Particles Crumbs { get; set; } = null!;

    /// <summary>Called by the clip.</summary>
    public void OnBite()
    {
        if (GetInParents<SharkArrival>() is not { IsThere: true })
            return;
        Crumbs.Emit(CrumbsABite);
    }
}
