/*
 * Turns the steps of a meal into play. OnFrame passes currentStep to RunStep, which picks a
 * handler by mini-game type; most handlers get their food from FindFood and call NextStep once
 * their work is done. NextStep sets setNextStep, and currentStep stays the finished step until
 * BeginStep replaces it after the pause. Moves that last longer than a frame end in callbacks,
 * with isChopping, isSliding and initSlideGame keeping the handlers from starting them twice.
 */
using static MealManager.Meals;

// The handlers of the meal's steps. The current one runs every frame, also during the pause after its step (setNextStep); a handler that
// must not act in the pause returns at once.
public sealed partial class CookingBuilding
{
    /// <summary>How long the pointer must be held in a boil step.</summary>
    public const float BoilSeconds = 5;

    private const float StrokeSeconds = 0.05f;
    private const float MinSlideSwipe = 0.4f;
    private const float DishSeconds = 3;

    /// <summary>How far the pan must rise within one frame to toss the food.</summary>
    private const float TossThreshold = 0.02f;

    private const float LostFoodHeight = -5;

    /// <summary>The offset from the hand to the middle of the knife's edge.</summary>
    private static readonly Vector3 bladeOffset = Vector3.UnitZ * 0.5f;

    private void RunStep(Steps step)
    {
        switch (step.miniGameType)
        {
            case miniGameTypes.CHOP:
                Chop(step);
                break;
            case miniGameTypes.BOIL:
                Boil(step);
                break;
            case miniGameTypes.SLIDE_POT or miniGameTypes.SLIDE_PAN or miniGameTypes.SLIDE_PLATE:
                Slide(step);
                break;
            case miniGameTypes.COOK:
                Cook(step);
                break;
            case miniGameTypes.PLATE:
                ShowDish();
                break;
        }
    }

    private void Chop(Steps step)
    {
        if (setNextStep)
            return;

        var food = FindFood(step);
        food.Transform.Position = foodChopPos.Position;
        food.Transform.Rotation = food.TemplateRotation;
        Hand.Object.SetActive(true);
        choppingBoard.SetActive(true);
        Knife.SetActive(true);
        if (!initChop)
        {
            SnapTo(Hand, choppingHandPos);
            food.SetBrowning(Food.DoneBlend, Food.DoneBlend);
            initChop = true;
        }

        stepProgressDT = food.cutDT;
        Screen.instructions.Text = "TAP TO CHOP!";
        if (food.NextSlice is not { } slice)
            FinishChopping(food);
        else if (Pointer.WentDown && !isChopping)
            StrikeKnife(food, slice);
    }

    /// <summary>
    /// Plays one stroke of three 0.05-second moves: to a point 0.2 above the cut, down to it, and
    /// up again. isChopping stays true until the last one ends, so that a tap in between starts no
    /// second stroke.
    /// </summary>
    private void StrikeKnife(Food food, Food.Pieces slice)
    {
        isChopping = true;
        // The hand is moved, not the knife, so the offset is subtracted: for a cut at z = 2 the
        // hand goes to z = 1.5.
        var cut = slice.chopPos.Position - bladeOffset;
        knifeReadyPos.Position = cut + (Vector3.UnitY * 0.2f);
        MoveTo(
            Hand,
            knifeReadyPos,
            StrokeSeconds,
            () =>
                SimpleAnimation.AnimatePosition(
                    StrokeSeconds,
                    Hand,
                    cut,
                    () =>
                    {
                        // In the next frame, since this one was already captured for rendering: the food would be missing from it.
                        food.After(0, () => food.Cut(0));
                        onCut.Invoke(slice.chopPos.Position);
                        MoveTo(Hand, knifeReadyPos, StrokeSeconds, () => isChopping = false);
                    }
                )
        );
    }

    private void FinishChopping(Food food)
    {
        foreach (var part in food.parts)
        {
            part.piece.UsesContinuousCollision = true;
            part.piece.Wake();
        }

        SimpleAnimation.AnimatePosition(0.3f, Hand, handReturnPos);
        Knife.SetActive(false);
        initChop = false;
        NextStep();
    }

    /// <summary>Counts how long the pointer is held, also during the pause.</summary>
    private void Boil(Steps step)
    {
        FindFood(step);
        if (Pointer.IsHeld)
            cookTime += Clock.Delta;
        // Stays true throughout the pause, but NextStep returns while setNextStep is set, so the
        // step index rises only once.
        if (cookTime >= BoilSeconds)
            NextStep();
    }

    /// <summary>
    /// Sets the slide up in one frame and then waits for OnSlideSwipe; initSlideGame keeps the
    /// handler from being added again in each frame.
    /// </summary>
    private void Slide(Steps step)
    {
        if (setNextStep)
            return;

        FindFood(step);
        stepProgressDT = 0;
        if (initSlideGame)
            return;

        Pot.SetActive(step.miniGameType == miniGameTypes.SLIDE_POT);
        Pan.SetActive(step.miniGameType == miniGameTypes.SLIDE_PAN);
        // Must be set before the target is chosen, which depends on Plate.ActiveSelf.
        Plate.SetActive(step.miniGameType == miniGameTypes.SLIDE_PLATE);

        // Pot and pan share the burner.
        targetSlidePos = Plate.ActiveSelf ? choppingBoardSlidePlatePos : choppingBoardSlidePanPos;
        Screen.instructions.Text = "SWIPE RIGHT TO SLIDE!";
        swipeManager.swipeType = DeltaSwipeManager.Swipe.HORIZONTAL;
        swipeManager.onSwipe.Add(OnSlideSwipe);
        initSlideGame = true;
    }

    /// <summary>
    /// Starts the slide on a swipe of at least 0.4: values of 0.3 or -0.8 are ignored, 0.5 counts.
    /// The handler then removes itself, so one setup takes one swipe.
    /// </summary>
    private void OnSlideSwipe(float dt)
    {
        if (dt < MinSlideSwipe || isSliding || setNextStep)
            return;

        var food = currentFood!;
        swipeManager.onSwipe.Remove(OnSlideSwipe);
        // Parented to the board and kinematic, the slices ride along with it instead of being
        // moved by physics.
        AttachSlices(food, choppingBoard.Transform, isKinematic: true);
        MoveTo(choppingBoard.Transform, targetSlidePos!, 1, () => DropSlices(food));
        isSliding = true;
        SoundManager.PlayClip("slide");
    }

    /// <summary>
    /// Releases the slices at the target and gives them three seconds to settle before the step
    /// ends. The board is hidden after 1.5 seconds, so its later way back to the spawn position is
    /// not seen.
    /// </summary>
    private void DropSlices(Food food)
    {
        AttachSlices(food, food.Transform, isKinematic: false);
        this.After(1.5f, () => choppingBoard.SetActive(false));
        this.After(
            3,
            () =>
            {
                initSlideGame = false;
                isSliding = false;
                MoveTo(choppingBoard.Transform, choppingBoardSpawnPos, 0.5f);
                stepProgressDT = 1;
                NextStep();
            }
        );
    }

    private static void AttachSlices(Food food, Transform parent, bool isKinematic)
    {
        foreach (var part in food.parts.Where(static part => part.piece.IsAlive()))
        {
            part.piece.Transform.SetParent(parent);
            part.piece.IsKinematic = isKinematic;
        }
    }

    /// <summary>Tilts the pan with the joystick. Lifting it tosses the food.</summary>
    private void Cook(Steps step)
    {
        if (setNextStep)
            return;

        // Must be read before FindFood overwrites currentFood; TakePan runs only in a frame where
        // the two differ.
        var previous = currentFood;
        var food = FindFood(step);
        if (food != previous)
            TakePan(food, step.isInstant);

        Pan.SetActive(true);
        stepProgressDT = food.cookDT;
        Screen.instructions.Text = "MOVE PAN TO COOK AND FLIP!";
        TiltPan();
        // Jump ignores further calls for two seconds, so a lift spread over several frames tosses
        // the food once.
        if (panUpDt > TossThreshold)
            food.Jump();
        if (food.Transform.Position.Y < LostFoodHeight)
        {
            // Without this the food would arrive back at the pan with the speed of its fall.
            food.rb.Velocity = Vector3.Zero;
            food.Transform.Position = panFoodPos.Position;
        }
        if (!food.isCooked)
            return;

        NextStep();
        // Waits as long as the step pause, then takes the pan off the hand, which makes the next
        // TakePan pick it up again.
        this.After(
            2,
            () =>
            {
                Pan.Transform.SetParent(panReturnPos.Parent);
                SnapTo(Pan.Transform, panReturnPos);
            }
        );
    }

    private void TakePan(Food food, bool startsInPan)
    {
        Hand.Object.SetActive(true);
        if (Pan.Transform.Parent != Hand)
        {
            SnapTo(Hand, cookingHandPos);
            SnapTo(Pan.Transform, panHandPos);
            Pan.Transform.SetParent(Hand);
        }

        // Reset the last height, so that lifting the pan off its rest does not count as a toss.
        lastPanY = panFoodPos.Position.Y;
        if (!startsInPan)
            return;

        food.Transform.Position = panFoodPos.Position;
        food.rb.IsKinematic = false;
    }

    private void TiltPan()
    {
        var tilt = Angles.ToRotation(joystick.joystickDelta.Y * 20, 180, joystick.joystickDelta.X * 15);
        // Covers 3 * Clock.Delta of the remaining turn, which is 5% per frame at 60 frames per
        // second. The cap of 1 prevents overshooting in frames longer than a third of a second.
        handRb.Transform.Rotation = Quaternion.Lerp(handRb.Transform.Rotation, tilt, Math.Min(1, Clock.Delta * 3));
        panUpDt = panFoodPos.Position.Y - lastPanY;
        lastPanY = panFoodPos.Position.Y;
    }

    /// <summary>
    /// Presents the dish and offers the reward after three seconds. It does not call NextStep, so
    /// no step after this one would be reached.
    /// </summary>
    private void ShowDish()
    {
        Plate.SetActive(true);
        completeParticle.SetActive(true);
        // This handler looks up no food of its own, so it takes the one that the last FindFood
        // call left.
        if (currentFood is { } food)
        {
            food.Transform.SetParent(Plate.Transform);
            foreach (var part in food.parts)
                part.piece.IsKinematic = true;
        }

        Plate.Transform.LocalRotation *= Angles.Yaw(1);
        stepProgressDT = 1;
        finishTimer += Clock.Delta;
        if (finishTimer >= DishSeconds)
            Screen.ShowCollectButton();
    }

    /// <summary>Makes the step's food the current one, and builds it if it is not in play yet.</summary>
    private Food FindFood(Steps step)
    {
        // Matches by type alone, so a CHOP step and a later COOK step of the same type share one
        // food, which keeps its cuts.
        var food = foodsInPlay.Find(candidate => candidate.type == step.foodModel.type);
        if (food == null)
            foodsInPlay.Add(food = step.foodModel.Build(foodChopPos.Position));
        return currentFood = food;
    }

    private static void SnapTo(Transform item, Transform anchor)
    {
        item.Position = anchor.Position;
        item.Rotation = anchor.Rotation;
    }

    /// <summary>
    /// Reads the anchor's pose at the call, so moving the anchor afterwards does not redirect a
    /// running move.
    /// </summary>
    private static void MoveTo(Transform item, Transform anchor, float seconds, Action? onArrival = null) =>
        SimpleAnimation.AnimatePositionRotation(seconds, item, anchor.Position, anchor.Rotation, onArrival);
}
