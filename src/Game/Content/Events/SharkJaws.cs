namespace Driftrow.Content.Events;

/// <summary>Emits splinters whenever the shark bites.</summary>
internal sealed class SharkJaws : Component
{
    private const int SplintersPerBite = 7;

    public Particles Splinters { get; set; } = null!;

    /// <summary>Called by the bite clip when the jaws close.</summary>
    public void OnBite()
    {
        if (GetInParents<SharkArrival>() is not { HasSurfaced: true })
            return;
        Splinters.Emit(SplintersPerBite);
    }
}
