/// <summary>Opens the boost shop to whoever steps in.</summary>
public sealed class TriggerBoostMenu : Component
{
    // TODO
}
