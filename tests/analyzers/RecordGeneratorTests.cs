/*
 * Runs RecordGenerator on a record with the fields of one row, then compiles the record together
 * with what was generated. A refused field must give exactly one error; the row with null must
 * build without any.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Analyzers.Tests;

public class RecordGeneratorTests
{
    [Theory]
    [InlineData("public string name;", "#error: 'Probe::name has no size: put [My(size)] before it'")]
    [InlineData("public int[] numbers;", "#error: 'Probe::numbers has no size: put [My(size)] before it'")]
    [InlineData("public bool flag;", "#error: 'Probe::flag not support typeof bool'")]
    [InlineData("[My(2)] public string[] names;", "#error: 'Probe::names not support typeof string[]'")]
    [InlineData("public Probe next;", "#error: 'Probe::next would never end: the record holds itself'")]
    [InlineData("public const int Max = 3; public int number; int hidden; public static bool flag;", null)]
    public void AFieldThatCannotBeSerialisedStopsTheBuild(string fields, string refused)
    {
        var code = $$"""
            using MobrixCommon.VO;
            public partial class Probe : WireRecord { {{fields}} }
            """;
        var compilation = GameCode.Compile(code);

        // Compilations are immutable, so the generated code is found only in the new one, and the
        // errors must be read from there.
        CSharpGeneratorDriver.Create(new RecordGenerator()).RunGeneratorsAndUpdateCompilation(compilation, out var built, out _);

        // The compiler reports an #error directive as "#error: '...'", hence the form of the
        // expected texts.
        var errors = built.GetDiagnostics().Where(d => d.Severity == DiagnosticSeverity.Error).Select(d => d.GetMessage());
        Assert.Equal(refused == null ? [] : [refused], errors);
    }
}
