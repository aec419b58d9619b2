using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.World;

/// <summary>Shows "Repair" on a broken tile once its price is paid, so that the player knows what is left to do.</summary>
internal sealed class RepairHint : Component
{
    private RepairWorldSegment station = null!;
    private SceneObject sign = null!;

    public static void Build(RepairWorldSegment station)
    {
        var content = Row(Picture(Icons.Of("hammer"), 72), Text("Repair", Style.Heading).With(static t => t.Wraps = false))
            .WithLook(Style.Pill)
            .Padded((20, 8, 32, 8))
            .Spaced(8);
        var sign = Widget.Sign(station.Transform, new Vector3(0, 0.2f, 0), content).Object;
        sign.Add<RiseOverPlayer>(r => r.Content = content);
        sign.SetActive(false);
        station.Object.Add<RepairHint>(hint =>
        {
            hint.station = station;
            hint.sign = sign;
        });
    }

    protected override void OnFrame() => sign.SetActive(station.paidFor);
}
