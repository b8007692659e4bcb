// The client keeps its hub in static fields: one game at a time. Only what plays in processes or assemblies of its own has a collection.
[assembly: CollectionBehavior(CollectionBehavior.CollectionPerAssembly)]
