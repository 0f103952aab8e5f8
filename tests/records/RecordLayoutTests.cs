using System.Globalization;
using System.Reflection;
using MobrixCommon.Util;
using MobrixCommon.VO;

namespace Records.Tests;

/// <summary>
/// Servers and the host count on each record's size and on the order of its fields. A new record needs a row in the text file of
/// its game: its name, its bytes and its fields; what begins with a space goes on with the row before. Where two games use one name,
/// the row begins with as much of the namespace as tells them apart.
/// </summary>
public class RecordLayoutTests
{
    static readonly Type[] records = Directory.GetFiles(AppContext.BaseDirectory, "*.dll")
        .Select(Assembly.LoadFrom)
        .Where(assembly => assembly.GetReferencedAssemblies().Append(assembly.GetName()).Any(name => name.Name == "Framework"))
        .SelectMany(assembly => assembly.GetTypes())
        .Where(type => type.IsSubclassOf(typeof(WireRecord)) && !type.IsAbstract)
        .ToArray();

    static readonly string[][] rows = Directory.GetFiles(AppContext.BaseDirectory, "*.txt")
        .SelectMany(file => File.ReadAllText(file).Replace("\n ", " ").Split('\n'))
        .Where(line => line.Length > 0)
        .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        .ToArray();

    public static IEnumerable<object[]> Rows => rows.Select(row => new object[] { row[0], row[1], row[2..] });

    static bool IsNamed(Type record, string name) => $".{record.FullName}".EndsWith("." + name, StringComparison.Ordinal);

    [Theory, MemberData(nameof(Rows))]
    public void FieldsLieInTheirOrder(string name, string size, string[] fields)
    {
        var record = Assert.Single(records, type => IsNamed(type, name));

        Assert.Equal(int.Parse(size, CultureInfo.InvariantCulture), Bytes(New(record)).Length);
        var places = FieldsOf(record).ToDictionary(field => field.Name, field => PlaceOf(record, field));
        Assert.Equal(fields, places.OrderBy(field => field.Value).Select(field => field.Key));
    }

    [Fact]
    public void EveryRecordHasARow() =>
        Assert.Equal([], records.Where(record => !rows.Any(row => IsNamed(record, row[0]))).Select(record => record.FullName));

    static WireRecord New(Type record) => (WireRecord)Activator.CreateInstance(record);

    static FieldInfo[] FieldsOf(Type record) => record.GetFields(BindingFlags.Instance | BindingFlags.Public);

    static byte[] Bytes(WireRecord record) => XConvert.ToByte(record) ?? [];

    /// <summary>The field's offset: the first byte that changes when only this field is filled.</summary>
    static int PlaceOf(Type record, FieldInfo field)
    {
        var filled = New(record);
        field.SetValue(filled, Fill(field.FieldType, field.GetValue(filled)));
        return Bytes(New(record)).AsSpan().CommonPrefixLength(Bytes(filled));
    }

    /// <param name="empty">The field's value in a new record, which already has its arrays and nested records.</param>
    static object Fill(Type type, object empty)
    {
        if (type == typeof(string))
            return "x";
        if (empty is WireRecord nested)
        {
            foreach (var field in FieldsOf(type))
                field.SetValue(nested, Fill(field.FieldType, field.GetValue(nested)));
            return nested;
        }
        if (empty is Array { Length: > 0 } list)
        {
            list.SetValue(Fill(type.GetElementType(), list.GetValue(0)), 0);
            return list;
        }
        return type == typeof(bool) ? true : Convert.ChangeType(1, type, CultureInfo.InvariantCulture);
    }
}
