namespace Driftrow.Content.Models.Animals;

/// <summary>Right hands and right feet. A hand's origin is the shoulder; a foot's origin is on the ground.</summary>
internal static class Limbs
{
    public static Feature Paw => (mesh, animal) => mesh.Ball(new Vector3(0, -0.2f, 0), new Vector3(0.14f, 0.27f, 0.16f), animal.Fur, 3);

    /// <summary>A heavy arm with a dark hand.</summary>
    public static Feature Arm(float size) =>
        (mesh, animal) =>
        {
            mesh.Ball(new Vector3(0.02f, -0.22f, 0) * size, new Vector3(0.17f, 0.32f, 0.18f) * size, animal.Fur, 3);
            mesh.Ball(new Vector3(0.03f, -0.5f, 0.02f) * size, new Vector3(0.16f, 0.15f, 0.17f) * size, animal.Skin, 3);
        };

    public static Feature Flipper =>
        (mesh, animal) =>
        {
            using (mesh.At(Vector3.Zero, new Vector3(0, 0, 14)))
            {
                mesh.Ball(new Vector3(0.02f, -0.26f, 0), new Vector3(0.07f, 0.34f, 0.19f), animal.Fur.Shade(0.92f), 3);
            }
        };

    /// <summary>A folded wing with tips of another colour.</summary>
    public static Feature Wing(Color tips) =>
        (mesh, animal) =>
        {
            mesh.Ball(new Vector3(0.01f, -0.2f, -0.04f), new Vector3(0.08f, 0.28f, 0.25f), animal.Fur.Shade(0.94f), 3);
            for (var i = 0; i < 3; i++)
            {
                mesh.Ball(new Vector3(0.03f, -0.36f - (i * 0.05f), -0.02f - (i * 0.1f)), new Vector3(0.055f, 0.13f, 0.08f), tips, 2);
            }
        };

    public static Feature Foot =>
        (mesh, animal) => mesh.Ball(new Vector3(0, 0.12f, 0.08f), new Vector3(0.2f, 0.13f, 0.28f), animal.Skin, 3);

    /// <summary>A thick round leg with pale toes, for heavy animals.</summary>
    public static Feature Stump =>
        (mesh, animal) =>
        {
            mesh.Ball(new Vector3(0, 0.14f, 0.03f), new Vector3(0.22f, 0.17f, 0.24f), animal.Fur, 3);
            for (var toe = -1; toe <= 1; toe++)
                mesh.Ball(new Vector3(toe * 0.1f, 0.06f, 0.23f - (toe * toe * 0.025f)), 0.05f, Palette.Cream, 1);
        };

    public static Feature Hoof =>
        (mesh, animal) =>
        {
            mesh.Frustum(Vector3.Zero, bottomRadius: 0.17f, topRadius: 0.14f, height: 0.12f, Palette.Ink, sides: 8);
            mesh.Frustum(new Vector3(0, 0.12f, 0), bottomRadius: 0.14f, topRadius: 0.16f, height: 0.2f, animal.Fur, sides: 8);
        };

    /// <summary>A flat fin, with an ankle that reaches into the body even when the animal leans.</summary>
    public static Feature Fin =>
        (mesh, animal) =>
        {
            mesh.Ball(new Vector3(0.06f, 0.06f, 0.1f), new Vector3(0.2f, 0.06f, 0.28f), animal.Skin, 3);
            mesh.Ball(new Vector3(0, 0.14f, 0), new Vector3(0.13f, 0.14f, 0.14f), animal.Skin, 2);
        };

    /// <summary>A bird's leg with three toes.</summary>
    public static Feature Claw =>
        (mesh, animal) =>
        {
            mesh.Frustum(new Vector3(0, 0.03f, 0), bottomRadius: 0.035f, topRadius: 0.04f, 0.2f + animal.LegLength, animal.Skin, sides: 6);
            for (var toe = -1; toe <= 1; toe++)
            {
                using (mesh.At(0, 0, 0, toe * 32))
                    mesh.Ball(new Vector3(0, 0.035f, 0.12f), new Vector3(0.045f, 0.035f, 0.14f), animal.Skin, 2);
            }
        };
}
