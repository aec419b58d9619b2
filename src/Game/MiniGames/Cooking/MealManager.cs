/// <summary>Holds the meals that a cooking station can cook.</summary>
public sealed class MealManager : Component
{
    public List<Meals> meals = [];

    public static MealManager? instance => SceneSingleton<MealManager>.Current;

    protected override void OnCreated() => SceneSingleton<MealManager>.Current = this;

    /// <summary>A meal and its cooking steps, in order.</summary>
    public sealed class Meals
    {
        public string mealName = "";

        /// <summary>The meal's ingredients, for information only: cooking neither requires nor consumes them.</summary>
        public List<Ingredients> requiredIngredients = [];

        public List<Steps> steps = [];

        public enum miniGameTypes
        {
            CHOP = 0,
            BOIL = 1,
            SLIDE_POT = 2,
            SLIDE_PAN = 3,
            SLIDE_PLATE = 4,
            COOK = 5,
            PLATE = 6,
        }

        public sealed class Ingredients
        {
            public ResourceManager.Type ingredient;
            public int count;
        }

        public sealed class Steps
        {
            public miniGameTypes miniGameType;
            public ResourceManager.Type ingredientForStep;
            public FoodTemplate foodModel = null!;

            /// <summary>In a <see cref="miniGameTypes.COOK"/> step, the food starts in the pan.</summary>
            public bool isInstant;

            public Sprite? UiIcon;
        }
    }
}
