namespace Driftrow.Backend.Rewards;

/// <summary>The e-mails that the platform would send. They stay in memory and are shown on a page.</summary>
internal sealed class Mailbox
{
    private const int Capacity = 50;

    private readonly List<Email> emails = [];

    /// <summary>The stored e-mails, newest first.</summary>
    public IReadOnlyList<Email> Emails => emails;

    public void Deliver(Email email)
    {
        emails.Insert(0, email);
        if (emails.Count > Capacity)
            emails.RemoveAt(Capacity);
    }

    public sealed record Email(string To, string Subject, string Text, string? Passcode = null);
}
