// One scene belongs to one thread, and the fonts are shared by the whole process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
