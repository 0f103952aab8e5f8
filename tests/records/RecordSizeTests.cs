using System.Globalization;
using System.Reflection;
using MobrixCommon.Util;
using MobrixCommon.VO;

namespace Records.Tests;

/// <summary>
/// Servers and the host count on these sizes. A new record needs a row: its name and its bytes, in the text file of its game.
/// Where two games use one name, the row begins with as much of the namespace as tells them apart.
/// </summary>
public class RecordSizeTests
{
    static readonly Type[] records = Directory.GetFiles(AppContext.BaseDirectory, "*.dll")
        .Select(Assembly.LoadFrom)
        .Where(assembly => assembly.GetReferencedAssemblies().Append(assembly.GetName()).Any(name => name.Name == "Framework"))
        .SelectMany(assembly => assembly.GetTypes())
        .Where(type => type.IsSubclassOf(typeof(WireRecord)) && !type.IsAbstract)
        .ToArray();

    static readonly (string Name, int Size)[] rows = Directory.GetFiles(AppContext.BaseDirectory, "*.txt")
        .SelectMany(File.ReadLines)
        .Where(line => line.Length > 0)
        .Select(line => line.Split(' '))
        .Select(row => (row[0], int.Parse(row[1], CultureInfo.InvariantCulture)))
        .ToArray();

    public static IEnumerable<object[]> Sizes => rows.Select(row => new object[] { row.Name, row.Size });

    static bool IsNamed(Type record, string name) => $".{record.FullName}".EndsWith("." + name, StringComparison.Ordinal);

    [Theory, MemberData(nameof(Sizes))]
    public void EncodesToItsSize(string name, int size)
    {
        var record = Assert.Single(records, type => IsNamed(type, name));

        Assert.Equal(size, XConvert.ToByte((WireRecord)Activator.CreateInstance(record)).Length);
    }

    [Fact]
    public void EveryRecordHasARow() =>
        Assert.Equal([], records.Where(record => !rows.Any(row => IsNamed(record, row.Name))).Select(record => record.FullName));
}
