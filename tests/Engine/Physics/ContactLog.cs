/*
 * Serves the contact tests as a component that notes the objects it touched. Unlike a static log,
 * its lines belong to one instance, so both sides of a contact can be read apart.
 */
using Driftrow.Engine;

namespace Driftrow.Tests.Physics;

/// <summary>Writes down whom it touched.</summary>
public sealed class ContactLog : Component
{
    private readonly List<string> lines = [];

    public Action<string>? Hook { get; set; }

    public string Take()
    {
        var text = string.Join(", ", lines);
        lines.Clear();
        return text;
    }

    protected override void OnStarted() => Note("started", Object.Name);

    protected override void OnContactEnter(Contact contact) => Note("enter", contact.Object.Name);

    protected override void OnContactStay(Contact contact) => Note("stay", contact.Object.Name);

    protected override void OnContactLeave(Contact contact) => Note("leave", contact.Object.Name);

    private void Note(string what, string whom)
    {
        // Started goes to the hook alone, which keeps the text to contacts.
        if (what != "started")
            lines.Add($"{what} {whom}");
        Hook?.Invoke(what);
    }
}
