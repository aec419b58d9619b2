namespace Driftrow.Engine;

/// <summary>The callbacks that a component type overrides, so that the loop calls only those.</summary>
[Flags]
internal enum CallbackKinds
{
    None = 0,
    Frame = 1,
    LateFrame = 2,
    Physics = 4,
    ContactStay = 8,
    Contacts = 16,
    Started = 32,
}
