// The log, the scene and the rule engine's limits exist once per process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
