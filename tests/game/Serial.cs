// The game's services are single instances of the process, so its tests run one after another.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
