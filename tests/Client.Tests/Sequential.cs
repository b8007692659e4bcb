// One scene belongs to one thread, and the tuning values are shared by the whole process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
