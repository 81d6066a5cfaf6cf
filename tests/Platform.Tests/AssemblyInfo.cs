// The loop and its services are one per process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
