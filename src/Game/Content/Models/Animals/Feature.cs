namespace Driftrow.Content.Models.Animals;

/// <summary>Draws one feature of an animal into one of its parts.</summary>
public delegate void Feature(MeshBuilder mesh, AnimalLook animal);
