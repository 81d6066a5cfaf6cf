// The loop and the game's services are one per process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
