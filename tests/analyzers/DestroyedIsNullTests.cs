/*
 * Puts one line at a time into a method of a script, compiles it and runs the analyzer
 * DestroyedIsNull over the result. Each row names the text that the analyzer must quote in its
 * message, or null where it must stay silent.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Analyzers.Tests;

public class DestroyedIsNullTests
{
    [Theory]
    [InlineData("var x = o?.Name;", "?.")]
    [InlineData("var x = script ?? new Panel();", "??")]
    [InlineData("script ??= new Panel();", "??=")]
    [InlineData("var x = o is null;", "is null")]
    [InlineData("if (script is not null) return;", "is null")]
    [InlineData("if (o.Get<Panel>() is { } found) return;", "is { }")]
    [InlineData("var x = o switch { null => 1, _ => 2 };", "is null")]
    [InlineData("if (o == null || script != null) return;", null)]
    [InlineData("var x = text?.Length ?? 0;", null)]
    [InlineData("if (text is null || o is { Name: \"A\" }) return;", null)]
    public async Task OnlyComparisonsThatKnowDestroyedObjectsPass(string line, string refused)
    {
        var code = $$"""
            using Engine;
            public class Panel : Script { void Go(SceneObject o, Panel script, string text) { {{line}} } }
            """;
        var compilation = GameCode.Compile(code);
        // Without this check, a row that expects null could pass merely because its line did not
        // compile.
        Assert.Empty(compilation.GetDiagnostics().Where(d => d.Severity == DiagnosticSeverity.Error));
        var found = await compilation.WithAnalyzers([new DestroyedIsNull()]).GetAnalyzerDiagnosticsAsync();
        // The text between the first two apostrophes of a message. Comparing whole lists also
        // refuses a second message for the same line.
        var quoted = found.Select(diagnostic => diagnostic.GetMessage().Split('\'')[1]);
        Assert.Equal(refused == null ? [] : [refused], quoted);
    }
}
