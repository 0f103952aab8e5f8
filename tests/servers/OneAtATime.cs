// The framework keeps its registries, scene data and log in process-wide stores.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
