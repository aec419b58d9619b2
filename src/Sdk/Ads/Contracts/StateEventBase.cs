/*
 * Stores an ad state for subclasses and reports it to StateChanged. SetState logs and then assigns
 * State, whose setter notifies the subscribers, while SetStateWithoutNotify writes the field
 * directly and leaves them uninformed.
 */
using Norvella.Advertisements.Configuration;

namespace Norvella.Advertisements;

/// <summary>Holds the state of a provider and raises its change event.</summary>
public abstract class StateEventBase : IAdState
{
    private AdState state = AdState.PreInitialization;

    public virtual AdState State
    {
        get => state;
        protected set
        {
            // Stored before the delegate runs, so a subscriber that reads State gets the new
            // value.
            state = value;
            StateChanged?.Invoke(value);
        }
    }

    /// <summary>
    /// This is a plain delegate property, not an event, so assigning with = instead of += drops the
    /// other subscribers.
    /// </summary>
    public virtual Action<AdState>? StateChanged { get; set; }

    protected static AdvertisementsConfigNode ConfigNode => AdvertisementsExtensions.ConfigNode;

    /// <summary>Sets the state and raises the change event, even if the state is unchanged.</summary>
    public void SetState(AdState newState)
    {
        var name = GetType().Name;
        // These three states are logged as warnings even when debugProviderStateChanges is off.
        if (newState is AdState.WillShow or AdState.Showing or AdState.Finished)
        {
            Log.WarningFormat("[Advertisements:{0}] SetState {1} subscribers={2}", name, newState, StateChanged.CountSubscribers());
        }

        if (ConfigNode.debugProviderStateChanges)
        {
            if (newState == state)
                Log.InfoFormat("[Advertisements:{0}] Warning, state was already {1}", name, newState);
            else
                Log.InfoFormat("[Advertisements:{0}] {1} -> setting state {2} ", name, nameof(SetState), newState);
        }

        // If a subscriber throws InvalidOperationException, the new state is kept but later
        // subscribers are not called. Other exception types reach the caller.
        try
        {
            State = newState;
        }
        catch (InvalidOperationException error)
        {
            Log.ErrorFormat("[Advertisements:{0}] Exception captured {1}", name, error.Message);
        }
    }

    public void SetStateWithoutNotify(AdState newState)
    {
        Log.InfoFormat(
            "[Advertisements:{0}] : {1} : {2}: was {3} [silent state change]",
            GetType().Name,
            nameof(SetState),
            newState,
            state
        );
        state = newState;
    }
}
