/// <summary>Builds a <see cref="Food"/> of a known kind.</summary>
public sealed record FoodTemplate(ResourceManager.Type type, Template Template)
{
    public Food Build(Vector3 position) =>
        Template.Build<Food>(
            null,
            food =>
            {
                food.type = type;
                food.Transform.Position = position;
            }
        );
}
