public sealed partial class FTUEManager
{
    // The lifecycle of a step: set up, start, complete.
    public sealed partial class FTUEEvent
    {
        /// <summary>Whether the start has been requested. Keeps a step from starting twice or after completion.</summary>
        private bool isStarting;

        /// <summary>Waits for the step's start condition.</summary>
        public void SetUpEvent()
        {
            // A skipped step is passed like a finished one: MoveToNextOnBoarding makes the next
            // step current and calls its SetUpEvent within the same call, so several skipped steps
            // in a row nest.
            if (skipIfReviewMode && SDKManager.Manager.reviewMode)
            {
                EngineLog.Info($"Skipping event in review mode, review mode: {SDKManager.Manager.reviewMode}");
                MoveToNextOnBoarding();
                CompleteEvent();
                return;
            }

            SetConditionListener(onBoardingStartCondition, varToTrackStartCondition, Setup, CheckMoneyStartCondtion, on: true);
            // Without a start condition nothing would ever call Setup, so the step starts at once,
            // apart from its delay.
            if (onBoardingStartCondition == varType.NONE)
                Setup();
            EngineLog.Info($"setup event: {eventName} isTrackingEvent? {instance!.isTrackingevent}");
        }

        /// <summary>Starts the step after its delay.</summary>
        public void Setup()
        {
            if (isStarting)
                return;
            isStarting = true;
            instance!.After(eventStartDelay, Start);
        }

        /// <summary>
        /// Undoes what SetUpEvent and Start did. AdvanceStep calls it before raising the saved
        /// index, so the index still refers to this step. Clearing isStarting also makes a Start
        /// that is still waiting out its delay return without effect.
        /// </summary>
        public void CompleteEvent()
        {
            isStarting = false;
            SetConditionListener(callbackType, varToTrack, MoveToNextOnBoarding, CheckMoney, on: false);
            SetConditionListener(onBoardingStartCondition, varToTrackStartCondition, Setup, CheckMoneyStartCondtion, on: false);
            var manager = instance!;
            GameClock.Resume(manager);
            pauseGame = false;
            manager.InstructionObject.OrNull()?.SetActive(false);
            manager.pointerObjectUI.OrNull()?.Object.SetActive(false);
            EngineLog.Info("turned off Helpers");
            // Objects that the next step hides too stay hidden, so they do not flash up between
            // the steps. If this step hides A and B and the next hides B, only A is shown again.
            // After the last step there is no next one, and all come back.
            var staysHidden = manager.StepAt(currentOnboardingSection + 1)?.objectsToDeactivate ?? [];
            foreach (var item in objectsToDeactivate.Except(staysHidden))
                item.SetActive(true);
            onOnboardingEventComplete.Invoke();
        }

        private void Start()
        {
            // The delay may outlast the step: by now the tutorial may have ended, or the step may
            // have been completed or replaced as the current one.
            var manager = instance!;
            if (!isOnboarding || !isStarting || manager.Current != this)
                return;
            // The completion condition is listened to only from here on, so meeting it before the
            // step has started does not advance the tutorial.
            SetConditionListener(callbackType, varToTrack, MoveToNextOnBoarding, CheckMoney, on: true);
            if (pauseGame)
                Pause(manager);
            ShowHints(manager);
            objectsToDeactivate.ForEach(static item => item.SetActive(false));
            onOnboardingEventStart.Invoke();
            EngineLog.Info($"started event:{eventName}");
            manager.isTrackingevent = true;
        }

        private void Pause(FTUEManager manager)
        {
            lastTimeScale = Clock.Scale;
            GameClock.Stop(manager);
            // A step with a completion condition stays paused until that is met. With NONE nothing
            // else would end the pause, so a timer of timeToPauseFor does.
            if (callbackType != varType.NONE)
                return;
            manager.After(
                timeToPauseFor,
                () =>
                {
                    // If the tutorial has already moved on, the timer must not advance the step
                    // that is now current.
                    if (manager.Current != this)
                        return;
                    CompleteEvent();
                    MoveToNextOnBoarding();
                }
            );
        }

        private void ShowHints(FTUEManager manager)
        {
            manager.PlaceUiPointer();
            if (manager.InstructionObject.OrNull() is not { } box)
                return;
            if (manager.instructionText != null && UiInstruction.Length > 0)
                manager.instructionText.Text = UiInstruction;
            // An empty instruction hides the box and leaves the label's old text in place.
            box.SetActive(UiInstruction.Length > 0);
        }
    }
}
