namespace Driftrow.Backend.Rewards;

/// <summary>The e-mails that the platform would send. They stay in memory and are shown on a page.</summary>
internal sealed class Mailbox
{
    private const int Capacity = 50;

    private readonly List<Letter> letters = [];

    /// <summary>The stored e-mails, newest first.</summary>
    public IReadOnlyList<Letter> Letters => letters;

    public void Deliver(Letter letter)
    {
        letters.Insert(0, letter);
        if (letters.Count > Capacity)
            letters.RemoveAt(Capacity);
    }

    public sealed record Letter(string To, string Subject, string Text, string? Passcode = null);
}
