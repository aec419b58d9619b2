/*
 * Plays the cooking game from the first step to the collected boost and checks cutting, frying,
 * sliding, boiling, plating and the camera. Start opens the game and PlayUntil lets scripted moves
 * carry it to a given step, after which a test acts or measures by itself. Station and Current
 * read the running game, so they are of use only after Start. Some tests shorten the first meal or
 * change its food to reach an edge case quickly.
 */
using System.Numerics;
using Driftrow.Content.MiniGames.Cooking;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Playtest.Scripted;
using static MealManager.Meals;
using static RaftMinigame.ID;

namespace Driftrow.Tests.MiniGames;

public sealed class CookingTests : MinigameFixture
{
    private static CookingBuilding Station => CookingBuilding.activeGame!;

    private static Food Current => CookingBuilding.currentFood!;

    /// <summary>
    /// An expired boost counts as 0, so that a negative rest can't distort the difference taken
    /// later.
    /// </summary>
    private static double BoostLeft => Math.Max(0, TimedUpgradeManager.Get("speed")!.remainingTime);

    [Fact]
    public void Two_meals_in_a_row_are_cooked_alike_and_each_pays_its_boost_once()
    {
        foreach (var (button, seconds) in new[] { ("Speed 30 s", 30), ("Speed 120 s", 120) })
        {
            Start();
            var before = BoostLeft;
            PlayUntil(miniGameTypes.BOIL);
            Assert.All(
                Current.parts,
                slice => Assert.InRange(Vector3.Distance(slice.piece.Transform.Position, Station.Pot.Transform.Position), 0, 0.8f)
            );
            App.Drag(ScreenCenter, ScreenCenter, 4.7);
            App.Run(1);
            Assert.False(Station.setNextStep);

            PlayUntil(miniGameTypes.PLATE);
            App.Run(2.5);
            Assert.DoesNotContain(button, App.ScreenText);
            Assert.All(
                Station.foodsInPlay.SelectMany(food => food.GetAllInChildren<MeshRenderer>()),
                part =>
                    Assert.InRange(
                        Vector3.Distance(part.Transform.Position, Station.Plate.Transform.Position),
                        0,
                        CookwareModels.PlateRadius
                    )
            );

            App.Run(1);
            App.ClickOn(button);
            // The click has collected already; this second call must not pay again.
            Station.Collect(false);
            Assert.True(App.RunUntil(() => !GameManager.isMinigameActive));
            // A whole meal lies between the two readings, so a tolerance of 1.1 seconds holds only
            // if a running boost stands still meanwhile.
            Assert.Equal(seconds, BoostLeft - before, 1.1);
            Assert.True(App.RunUntil(() => Ads.TrueForAll(ad => ad.IsClosed)));
            App.Run(0.5);
            Assert.Empty(Scenes.FindAll<Food>());
            Assert.Equal(1, Camera.Main!.Near);
            AssertBackOnRaft();
        }
    }

    [Fact]
    public void The_fish_cooks_only_on_the_side_it_lies_on_and_returns_when_it_is_lost()
    {
        Start();
        App.Run(12);
        // The side that lies on the pan stops counting at 5 although 12 seconds have passed, and
        // the other stays at 0.
        Assert.Equal((0, 5, false), (Current.cookTimeSide1, Current.cookTimeSide2, Current.isCooked));

        Current.Transform.Position += new Vector3(3, 0, 0);
        App.Run(2);
        Assert.InRange(Vector3.Distance(Current.Transform.Position, Station.panFoodPos.Position), 0, 0.3f);

        App.Drag(ScreenCenter, ScreenCenter + new Vector2(0, 120), 0.1);
        App.Run(5);
        // Part of these 5 seconds goes into the flip, so the new side is not quite done and needs
        // up to 2 more.
        Assert.True(Current.IsUpsideDown && !Current.isCooked);
        Assert.True(App.RunUntil(() => Current.isCooked, 2));
    }

    [Fact]
    public void Each_tap_cuts_one_slice_and_only_a_swipe_to_the_right_slides_the_board()
    {
        MealManager.instance!.meals[0].steps.RemoveAt(0);
        Start();
        App.Click(ScreenCenter);
        App.Click(ScreenCenter);
        App.Run(0.5);
        Assert.Single(Current.parts, slice => slice.isCut);
        // Five parts would need four cuts, so the first cut would give 1 / 4.
        Assert.Equal(1f / (Current.parts.Count - 1), Current.cutDT);

        PlayUntil(miniGameTypes.SLIDE_POT);
        // The shares are parts of the window's width. At a width of 540 the last two make 9.7 and
        // 11.9, with the threshold for a slide between them, and the drag to the left must not
        // count.
        foreach (var (share, slides) in new[] { (-0.2f, false), (0.018f, false), (0.022f, true) })
        {
            App.Drag(ScreenCenter, ScreenCenter + new Vector2(ScreenCenter.X * 2 * share, 0));
            Assert.Equal(slides, Station.isSliding);
        }
    }

    [Fact]
    public void The_camera_looks_down_on_the_worktop_throughout_the_meal()
    {
        Start();
        var highestView = Station.Object.Add<HighestView>();
        PlayUntil(miniGameTypes.PLATE);
        App.Run(1);
        // A Forward.Y of -0.5 is a view 30 degrees below the horizon, the flattest one allowed.
        Assert.InRange(highestView.Slope, -1, -0.5f);
    }

    [Fact]
    public void A_meal_of_one_step_with_a_food_of_one_slice_can_be_finished()
    {
        var meal = MealManager.instance!.meals[0];
        meal.steps = [meal.steps[1]];
        Start();
        // With one part there are no cuts to make, and the share cuts / (parts - 1) would be 0 /
        // 0; it must come out as 1.
        Current.parts.RemoveRange(1, Current.parts.Count - 1);
        App.Click(ScreenCenter);
        App.Run(1);
        Assert.Equal((1, 1), (Current.cutDT, UICookMiniGame.instance!.progress.Value));

        // A running boost that is nearly at its cap leaves no room for the video's.
        var video = UICookMiniGame.instance.collectX3Button;
        Assert.True(video.Interactable);
        TimedUpgradeManager.instance!.Add("speed", 550, permanent: false);
        App.Run(1);
        Assert.False(video.Interactable);
        App.ClickOn("Speed 30 s");
        Assert.False(GameManager.isMinigameActive);
    }

    [Fact]
    public void A_one_sided_food_is_done_without_a_flip()
    {
        Start();
        Current.cookType = Food.CookType.ONE_SIDE;
        Current.totalTimeToCook = 2;
        App.Run(1.8);
        Assert.False(Current.isCooked);
        App.Run(0.4);
        Assert.True(Station.setNextStep);
    }

    private void Start()
    {
        // Without this the cooldown of the first meal would hold back the second.
        Game(COOKING).cooldownMinutes = 0;
        Choose(COOKING);
        App.Run(0.5);
    }

    private void PlayUntil(miniGameTypes step)
    {
        // The limit goes by the clock, so a step that can't be finished fails the test instead of
        // hanging it.
        var end = Clock.Time + 60;
        while (Station.currentStep!.miniGameType != step)
        {
            Assert.True(Clock.Time < end, $"Stuck in {Station.currentStep.miniGameType}.");
            if (!DeckGameMoves.FollowInstruction(App))
                App.Step(3);
        }

        App.Step();
    }

    private sealed class HighestView : Component
    {
        public float Slope { get; private set; } = -1;

        protected override void OnFrame() => Slope = Math.Max(Slope, Camera.Main!.Transform.Forward.Y);
    }
}
