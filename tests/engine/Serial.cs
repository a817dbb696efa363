// The log is one for the whole program, and tests read it.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
