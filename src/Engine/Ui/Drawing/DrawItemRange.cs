namespace Driftrow.Engine.Ui;

/// <summary>The range of an element's items in the <see cref="UiFrame"/> of a step. Steps count from 1.</summary>
internal readonly record struct DrawItemRange(int Step, int First, int Count, int Clip);
