/*
 * Builds a "FULL" badge on a sign over a helper and decides in each late frame whether that badge
 * may show. Helpers are compared in the order of Helper.helpers, and the badge gives way to an
 * active sign of an earlier helper nearby.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.World;

/// <summary>The "FULL" sign above a helper whose warehouse is full. Of helpers that stand close together, only one shows it.</summary>
internal sealed class FullSign : Component
{
    private const float Height = 2.1f;
    private const float ShareDistance = 2;

    private Helper owner = null!;
    private UiElement badge = null!;

    private bool IsShownNearby
    {
        get
        {
            foreach (var other in Helper.helpers)
            {
                // Stopping at the owner makes the choice one-sided. Of two close helpers, the
                // first finds nobody before it and shows its badge, while the second finds the
                // first and hides its own; without the break, both would hide.
                if (other == owner)
                    break;
                if (
                    other.fullUIPrompt is { IsActive: true }
                    && Vector3.Distance(other.Transform.Position, owner.Transform.Position) < ShareDistance
                )
                    return true;
            }

            return false;
        }
    }

    public static SceneObject Build(Transform helper)
    {
        var badge = Row(Text("FULL", Style.OnBadge).With(static t => t.Wraps = false)).WithLook(Style.Badge).Padded((24, 8));
        var sign = Widget.Sign(helper, new Vector3(0, Height, 0), badge).Object;
        sign.Add<FadeOverPlayer>();
        return sign.Add<FullSign>(s => s.badge = badge).Object;
    }

    protected override void OnCreated() => owner = GetInParents<Helper>()!;

    /// <summary>
    /// Switches only the badge. The sign object, which IsShownNearby tests on other helpers, keeps
    /// its own active state.
    /// </summary>
    protected override void OnLateFrame() => badge.Object.SetActive(!IsShownNearby);
}
