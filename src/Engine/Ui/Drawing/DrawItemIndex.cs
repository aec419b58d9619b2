namespace Driftrow.Engine.Ui;

/// <summary>Where a step's picture holds what an element showed; steps count from 1.</summary>
internal readonly record struct DrawItemIndex(int Step, int First, int Count, int Clip);
