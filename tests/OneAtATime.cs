// The app keeps one set of process-wide state, so the tests of one assembly take turns.
[assembly: Xunit.CollectionBehavior(DisableTestParallelization = true)]
