// The window library and its drawing context belong to one thread at a time.
[assembly: CollectionBehavior(CollectionBehavior.CollectionPerAssembly)]
