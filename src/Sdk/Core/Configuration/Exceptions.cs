/*
 * Throws a reported error or only logs it, depending on a per-host flag that follows a
 * configuration property. Initialize starts watching that property, Deinitialize stops, and Throw
 * reads the flag. Errors are thrown until Initialize has run.
 */
using Driftrow.Engine;

namespace Norvella;

/// <summary>Reports programming errors: throws them, or only logs them if the configuration turns throwing off.</summary>
public static class Exceptions
{
    public const string throwExceptionsPropertyPath = "throwExceptions";

    private static readonly PerHost<State> current = new(() => new State());

    /// <summary>Raised with an error that was logged instead of thrown.</summary>
    public static event Action<Exception>? WouldThrow
    {
        add => current.Value.WouldThrow += value;
        remove => current.Value.WouldThrow -= value;
    }

    /// <param name="diagnostics">The "diagnostics" subtree of the configuration; with null, errors are always thrown.</param>
    public static void Initialize(PropertyTree? diagnostics) =>
        current.Value.Watch(
            diagnostics == null ? new SmartProperty<string>("true") : diagnostics.GetProperty(throwExceptionsPropertyPath, "true")
        );

    public static void Deinitialize() => current.Value.Watch(null);

    public static void Throw(Exception error)
    {
        // With throwing off this method returns normally, so code after a call to it can still
        // run.
        if (current.Value.ThrowExceptions)
            throw error;
        current.Value.RaiseWouldThrow(error);
        EngineLog.Error($"Exception has not been thrown! {error.Message}");
    }

    private sealed class State
    {
        private SmartProperty<string>? throwExceptionsProperty;

        public event Action<Exception>? WouldThrow;

        public bool ThrowExceptions { get; private set; } = true;

        public void Watch(SmartProperty<string>? property)
        {
            // Detaching from the former property first leaves a single source for the flag when
            // Initialize runs again.
            if (throwExceptionsProperty != null)
                throwExceptionsProperty.ValueChanged -= OnValueChanged;
            throwExceptionsProperty = property;
            // The flag keeps its last value after Deinitialize and does not return to true.
            if (property == null)
                return;
            property.ValueChanged += OnValueChanged;
            // Applies the current value at once, without waiting for a change.
            OnValueChanged(property.Value);
        }

        public void RaiseWouldThrow(Exception error) => WouldThrow?.Invoke(error);

        /// <summary>
        /// "True" in any letter case turns throwing on; null, "1" or "yes" turns it off.
        /// </summary>
        private void OnValueChanged(string? value) => ThrowExceptions = string.Equals(value, "true", StringComparison.OrdinalIgnoreCase);
    }
}
