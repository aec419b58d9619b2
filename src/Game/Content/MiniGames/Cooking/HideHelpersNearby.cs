/*
 * Checks the distance to each helper every frame and switches its renderers off inside the radius
 * and on again outside it or when this component is disabled. The helpers are looked up once per
 * enabling, so later arrivals are not covered until the next one.
 */
namespace Driftrow.Content.MiniGames.Cooking;

/// <summary>Hides animal helpers that cross the kitchen's tile, because they would show through the worktop.</summary>
internal sealed class HideHelpersNearby : Component
{
    private const float HideRadius = 3.2f;

    private readonly Dictionary<Helper, List<Renderer>> hidden = [];
    private List<Helper> helpers = [];

    protected override void OnEnabled() => helpers = Engine.Scenes.FindAll<Helper>();

    protected override void OnDisabled() => helpers.ForEach(Show);

    protected override void OnFrame()
    {
        foreach (var helper in helpers)
        {
            if (helper.IsAlive() && Vector3.Distance(helper.Transform.Position, Transform.Position) < HideRadius)
                Hide(helper);
            else
                Show(helper);
        }
    }

    private void Hide(Helper helper)
    {
        // A second pass would find no enabled renderers and replace the list with an empty one, so
        // Show could not bring the helper back.
        if (hidden.ContainsKey(helper))
            return;

        hidden[helper] = helper.GetAllInChildren<Renderer>(includeInactive: true).FindAll(static part => part.Enabled);
        hidden[helper].ForEach(static part => part.Enabled = false);
    }

    private void Show(Helper helper)
    {
        if (hidden.Remove(helper, out var parts))
            parts.ForEach(static part => part.Enabled = true);
    }
}
