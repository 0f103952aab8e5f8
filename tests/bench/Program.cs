/*
 * Finds the figures by reflection, so a new subclass of Figure needs no registration, only a
 * constructor without parameters.
 */
using Bench;
using Figure = Bench.Figure;

// Launch.EmptyProgram starts this program with that argument, so it must return before any other
// work.
if (args is [Launch.Nothing])
    return 0;

// Prints every figure, or those whose names hold the given word.
var word = args.FirstOrDefault() ?? "";
var figures = typeof(Figure).Assembly.GetTypes()
    .Where(type => type.IsSubclassOf(typeof(Figure)) && !type.IsAbstract)
    .Select(type => (Figure)Activator.CreateInstance(type))
    .Where(figure => figure.Name.Contains(word, StringComparison.OrdinalIgnoreCase))
    .OrderBy(figure => figure.Name, StringComparer.Ordinal)
    .ToList();
if (figures.Count == 0)
{
    Console.Error.WriteLine($"No figure is named after \"{word}\".");
    return 1;
}
foreach (var figure in figures)
{
    Console.Write($"{figure.Name,-44} ");
    Console.WriteLine(figure.Measure());
}
return 0;
