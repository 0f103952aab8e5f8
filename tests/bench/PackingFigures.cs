/*
 * Runs the packer as a process three times on the same content and states each time as a multiple
 * of an empty program's start, which makes machines comparable. The order matters: the first run
 * fills the cache that the second uses, and the second leaves the output that the third finds
 * unchanged.
 */
namespace Bench;

/// <summary>Packing all content: with an empty cache, as after a small change, and when nothing has changed.</summary>
sealed class PackingFigures : Figure
{
    /// <summary>
    /// Relative, like the content's path below, so the working folder must be the one that holds
    /// both.
    /// </summary>
    const string Packer = "out/play/packer/packer";

    public override string Name => "content: packed cold, warm, unchanged";

    public override string Measure()
    {
        var folder = Directory.CreateTempSubdirectory("packing").FullName;
        try
        {
            var output = Path.Combine(folder, "out");
            string[] words = ["pack", "--with", "tests/showcase/content", "--out", output, "--cache", Path.Combine(folder, "cache")];
            var cold = Launch.Milliseconds(Packer, words);
            // Without its stamp the output no longer counts as up to date, so the packer works
            // again, but with a full cache.
            File.Delete(Path.Combine(output, "stamp"));
            var warm = Launch.Milliseconds(Packer, words);
            var unchanged = Launch.Milliseconds(Packer, words);
            var plain = Launch.EmptyProgram();
            return $"{cold / plain,6:0} x, {warm / plain:0} x and {unchanged / plain:0.0} x an empty program   "
                + $"{cold / 1000:0.0} s, {warm / 1000:0.0} s, {unchanged:0} ms   {Size("cache"):0} MB of pictures and sounds";
        }
        finally
        {
            Directory.Delete(folder, true);
        }

        double Size(string part) =>
            new DirectoryInfo(Path.Combine(folder, part)).EnumerateFiles("*", SearchOption.AllDirectories).Sum(f => f.Length) / 1e6;
    }
}
