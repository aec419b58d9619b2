namespace Driftrow.Content.Tables;

/// <summary>A row of talks.csv: one line of a quest's dialogue or thoughts.</summary>
public sealed class TalkRow : TableRow
{
    public enum TalkMoment
    {
        Offer,
        Reminder,
        Farewell,
        Accepted,
        Done,
        Parted,
        Before,
        During,
        After,
    }

    public string Quest { get; set; } = "";

    public TalkMoment Moment { get; set; }

    public string Text { get; set; } = "";

    internal override object Key => (Quest, Moment, Text);
}
