/*
 * Draws a section for each entry of PatternSelectorBase.ParameterDict and keeps it current through
 * events. FillContent subscribes and calls Draw, which builds the sections and stores a redraw
 * action for each unit that has parameters. Refresh reruns those actions, or calls Draw again when
 * the units differ. DrawPlayer subscribes to the players it shows, and Unsubscribe detaches
 * everything when the page is destroyed or found dead.
 */
using System.Globalization;
using Driftrow.Engine;
using Norvella.BusinessLogic;
using Norvella.TesterGUI;

namespace Norvella.Advertisements.Selectors;

/// <summary>The tester page with each unit's selector parameters and its position in the patterns.</summary>
public sealed class PatternSelectorFoldout : ITesterGUIFoldout
{
    private const double SimulatedRevenue = 2;

    private readonly bool showPlayerDefaults = true;
    /// <summary>
    /// The units as last drawn, nulls included, which Refresh compares in order with the current
    /// ones.
    /// </summary>
    private readonly List<IPatternParameterProvider?> drawnUnits = [];
    private readonly List<Action> sections = [];
    /// <summary>
    /// Players whose OnStepChanged calls Refresh, each listed once so that Unsubscribe detaches it
    /// completely.
    /// </summary>
    private readonly List<IPatternPlayer<PatternEntry>> watchedPlayers = [];
    private IElementFactory? factory;

    public string Name => "Pattern Selector";

    public void FillContent(IElementFactory factory)
    {
        // The same instance can be filled again, and without this Refresh would be attached twice.
        Unsubscribe();
        this.factory = factory;
        PatternSelectorBase.parameterDictUpdated += Refresh;
        factory.Destroyed += Unsubscribe;
        Draw();
    }

    private void Unsubscribe()
    {
        // Removing a handler that is not attached does nothing, so this method can run at any time
        // and repeatedly.
        PatternSelectorBase.parameterDictUpdated -= Refresh;
        watchedPlayers.ForEach(player => player.OnStepChanged -= Refresh);
        watchedPlayers.Clear();
    }

    /// <summary>
    /// Redraws the page. If the units are unchanged, only their sections are refilled, so that expanded sections stay open.
    /// </summary>
    private void Refresh()
    {
        // The static event can still fire when the content is gone, so a dead page detaches itself
        // here instead of drawing.
        if (factory?.Content.IsAlive() != true)
            Unsubscribe();
        else if (drawnUnits.SequenceEqual(PatternSelectorBase.ParameterDict.Values))
            sections.ForEach(draw => draw());
        else
            Draw();
    }

    private void Draw()
    {
        var page = factory!;
        var units = PatternSelectorBase.ParameterDict;
        page.Clear();
        sections.Clear();
        drawnUnits.Clear();
        // The values are copied because a reference to the live dictionary would always equal
        // itself, and Refresh would miss added or removed units.
        drawnUnits.AddRange(units.Values);
        page.AddLabel(units.Count > 0 ? "Loaded Patterns:" : "No patterns loaded");
        if (units.Count == 0)
            page.AddLabel("This can happen when no ad units were prepared (list populates when an ad unit starts to load.");
        foreach (var (adUnit, parameters) in units)
        {
            var section = page.AddSubFactory(adUnit.ToString());
            // A unit without parameters gets a fixed label and no redraw action. Once it has
            // parameters, the comparison in Refresh fails and the whole page is drawn again.
            if (parameters == null)
                section.AddLabel("Pattern config provider is null");
            else
                sections.Add(() => DrawUnit(section, parameters));
        }

        // The first fill uses the same actions as later refreshes. Each clears its section first,
        // so labels do not pile up.
        sections.ForEach(draw => draw());
        if (units.Count > 0 && Core.GetService<BusinessLogicService>() is { } businessLogic)
            DrawPurchaseButtons(page, businessLogic);
    }

    private void DrawPurchaseButtons(IElementFactory page, BusinessLogicService businessLogic)
    {
        page.AddLabel("Simulate payer");
        page.AddButton(
            "Simulate Purchase",
            () =>
            {
                businessLogic.TrackCustomPurchase(SimulatedRevenue, "TEST", "TEST_simulated_purchase");
                page.LogResult($"This user has just spent {SimulatedRevenue}usd");
            }
        );
        page.AddButton(
            "Clear Purchase Status",
            () =>
            {
                businessLogic.IapRevenueTracking.ClearPurchaseStatus();
                Refresh();
                page.LogResult("Paying user flag cleared.");
            }
        );
    }

    private void DrawUnit(IElementFactory section, IPatternParameterProvider unit)
    {
        section.Clear();
        section.AddValueLabel("Timeout", $"{unit.TimeoutMs}ms");
        section.AddValueLabel("Current Pattern Player", $"{unit.CurrentPlayer?.Name} pattern");
        section.AddValueLabel("DefaultPattern", unit.DefaultPatternString);
        section.AddValueLabel("Payer Pattern Mechanism On", unit.PayerPatternOn.ToString());
        section.AddValueLabel("Is Paying user", unit.DidUserBuySomething.ToString());
        if (unit.PayerPatternOn)
            section.AddValueLabel("Payer Pattern", unit.PayerPatternString);
        section.AddValueLabel("Ecpm Mechanism On", unit.EcpmOn.ToString());
        if (unit.EcpmOn)
            section.AddValueLabel("Ecpm threshold", unit.EcpmThreshold.ToString("G7", CultureInfo.InvariantCulture));
        section.AddValueLabel("Persistence across sessions", unit.PersistData.ToString());
        DrawPlayer(section, unit, unit.DefaultPatternPlayer, unit.DefaultPatternString);
        if (unit.PayerPatternOn)
            DrawPlayer(section, unit, unit.PayerPatternPlayer, unit.PayerPatternString);
    }

    private void DrawPlayer(IElementFactory section, IPatternParameterProvider unit, IPatternPlayer<PatternEntry>? player, string? pattern)
    {
        if (!showPlayerDefaults || player == null)
            return;
        // Square brackets around the name mark the player in use, which is matched by name and not
        // by reference.
        var (open, close) = unit.CurrentPlayer?.Name == player.Name ? ("[", "]") : ("", "");
        // With pattern "ABC" and index 1 this gives "A [B] C " with the B in green. An index
        // outside the text highlights nothing, and a null pattern gives no steps.
        var steps = (pattern ?? "").Select((step, index) => index == player.Index ? $"[<color=green>{step}</color>] " : $"{step} ");
        section.AddLabel($"{open}Pattern {player.Name}{close} Index: {player.Index} loop: {player.Loop} ");
        section.AddLabel($"{string.Concat(steps)} {player.CurrentStep}").IsRich = true;
        section.AddButton("Advance Player", player.AdvanceStep);
        // Each refresh draws the same player again. Without this check its handler would be added
        // every time, and one step would trigger several redraws.
        if (watchedPlayers.Contains(player))
            return;
        watchedPlayers.Add(player);
        player.OnStepChanged += Refresh;
    }
}
