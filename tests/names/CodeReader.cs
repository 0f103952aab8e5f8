using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Names;

/// <summary>Finds the names that a project's code asks for: what it gives to parameters marked with ContentName.</summary>
public sealed class CodeReader
{
    public static readonly MetadataReference[] References =
        [.. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")).Split(Path.PathSeparator).Select(path => MetadataReference.CreateFromFile(path))];

    public List<Asked> Asked { get; } = [];

    /// <summary>Objects that code makes and names itself.</summary>
    public List<Asked> Made { get; } = [];

    public void ReadProject(string folder, string root)
    {
        var files = Directory.EnumerateFiles(folder, "*.cs", SearchOption.AllDirectories)
            .Where(path => !IsIn(path, folder, "bin") && !IsIn(path, folder, "obj"))
            .Concat(Directory.EnumerateFiles(folder, "*.GlobalUsings.g.cs", SearchOption.AllDirectories).Take(1));
        Read(files.Select(path => CSharpSyntaxTree.ParseText(File.ReadAllText(path), path: Path.GetRelativePath(root, path))));
    }

    public void Read(IEnumerable<SyntaxTree> trees)
    {
        var compilation = CSharpCompilation.Create("code", trees, References, new(OutputKind.DynamicallyLinkedLibrary));
        foreach (var tree in compilation.SyntaxTrees)
        {
            var model = compilation.GetSemanticModel(tree);
            foreach (var node in tree.GetRoot().DescendantNodes())
            {
                if (node is InvocationExpressionSyntax call && model.GetSymbolInfo(call).Symbol is IMethodSymbol method)
                    ReadCall(call, method, model);
                else if (node is BaseObjectCreationExpressionSyntax { ArgumentList.Arguments: [var first, ..] } made && model.GetTypeInfo(made).Type?.Name == "SceneObject")
                    Made.AddRange(Names("object", first.Expression, null, model));
                else if (node is AssignmentExpressionSyntax set && model.GetSymbolInfo(set.Left).Symbol is IPropertySymbol { Name: "Name", ContainingType.Name: "SceneObject" })
                    Made.AddRange(Names("object", set.Right, null, model));
                else if (node is AssignmentExpressionSyntax given && KindOf(model.GetSymbolInfo(given.Left).Symbol) is { } kind)
                    Ask(kind, given.Right, null, model);
                else if (node is MemberAccessExpressionSyntax { Name.Identifier.Text: "Name" } read && model.GetSymbolInfo(read).Symbol is { ContainingType.Name: "ClipEvent" })
                    foreach (var expected in ComparedWith(read))
                        Ask("event", expected, null, model);
            }
        }
    }

    void ReadCall(InvocationExpressionSyntax call, IMethodSymbol method, SemanticModel model)
    {
        for (var i = 0; i < method.Parameters.Length; i++)
        {
            var parameter = method.Parameters[i];
            if (KindOf(parameter) is not { } kind)
                continue;
            var given = call.ArgumentList.Arguments.FirstOrDefault(a => a.NameColon?.Name.Identifier.Text == parameter.Name) ?? call.ArgumentList.Arguments.ElementAtOrDefault(i);
            if (given != null)
                Ask(kind, given.Expression, kind == "operation" ? Callee(call, method, model) : OwnScript(call, model), model);
        }
    }

    static string KindOf(ISymbol symbol) =>
        (string)symbol?.GetAttributes().FirstOrDefault(a => a.AttributeClass?.Name == "ContentNameAttribute")?.ConstructorArguments[0].Value;

    /// <summary>A script's delayed calls and routines are its own operations; other calls by name may reach any script.</summary>
    static string Callee(InvocationExpressionSyntax call, IMethodSymbol method, SemanticModel model) =>
        method.ContainingType.Name != "Script" ? null
        : call.Expression is MemberAccessExpressionSyntax member ? model.GetTypeInfo(member.Expression).Type?.Name
        : model.GetEnclosingSymbol(call.SpanStart)?.ContainingType?.Name;

    void Ask(string kind, ExpressionSyntax name, string script, SemanticModel model) => Asked.AddRange(Names(kind, name, script, model));

    /// <summary>An empty name asks for nothing.</summary>
    static IEnumerable<Asked> Names(string kind, ExpressionSyntax name, string script, SemanticModel model)
    {
        var line = name.SyntaxTree.GetLineSpan(name.Span);
        var place = $"{line.Path}({line.StartLinePosition.Line + 1})";
        return Texts(name, model).Where(text => text != "").Select(text => new Asked(kind, text, place, script));
    }

    /// <summary>What a value is looked at for, by == or by patterns.</summary>
    static IEnumerable<ExpressionSyntax> ComparedWith(ExpressionSyntax value) => value.Parent switch
    {
        BinaryExpressionSyntax sides => [sides.Left == value ? sides.Right : sides.Left],
        IsPatternExpressionSyntax test => Constants(test.Pattern),
        SwitchExpressionSyntax choice => choice.Arms.SelectMany(arm => Constants(arm.Pattern)),
        SwitchStatementSyntax choice => choice.Sections.SelectMany(section => section.Labels).SelectMany(label => label is CaseSwitchLabelSyntax plain ? [plain.Value] : Constants(label)),
        _ => [],
    };

    static IEnumerable<ExpressionSyntax> Constants(SyntaxNode pattern) => pattern.DescendantNodesAndSelf().OfType<ConstantPatternSyntax>().Select(constant => constant.Expression);

    /// <summary>The class whose own object is asked, as in Object.Child("Bar").</summary>
    static string OwnScript(InvocationExpressionSyntax call, SemanticModel model)
    {
        var on = (call.Expression as MemberAccessExpressionSyntax)?.Expression;
        var isOwn = on is IdentifierNameSyntax { Identifier.Text: "Object" } or MemberAccessExpressionSyntax { Expression: ThisExpressionSyntax, Name.Identifier.Text: "Object" }
            || call.ArgumentList.Arguments is [{ Expression: ThisExpressionSyntax or IdentifierNameSyntax { Identifier.Text: "Object" } }, ..];
        return isOwn ? model.GetEnclosingSymbol(call.SpanStart)?.ContainingType?.Name : null;
    }

    /// <summary>Every text that the expression can be, as far as it stands there.</summary>
    static IEnumerable<string> Texts(ExpressionSyntax expression, SemanticModel model)
    {
        if (model.GetConstantValue(expression) is { HasValue: true, Value: string text })
            return [text];
        return expression switch
        {
            ParenthesizedExpressionSyntax inner => Texts(inner.Expression, model),
            ConditionalExpressionSyntax choice => Texts(choice.WhenTrue, model).Concat(Texts(choice.WhenFalse, model)),
            SwitchExpressionSyntax choice => choice.Arms.SelectMany(arm => Texts(arm.Expression, model)),
            BinaryExpressionSyntax { RawKind: (int)SyntaxKind.AddExpression } sum => [Part(sum.Left, model) + Part(sum.Right, model)],
            InterpolatedStringExpressionSyntax mixed => [string.Concat(mixed.Contents.Select(c => c is InterpolatedStringTextSyntax t ? t.TextToken.ValueText : Part(((InterpolationSyntax)c).Expression, model)))],
            _ => [],
        };
    }

    static string Part(ExpressionSyntax expression, SemanticModel model) =>
        Texts(expression, model).ToArray() is [var one] ? one : "*";

    static bool IsIn(string path, string folder, string name) =>
        Path.GetRelativePath(folder, path).Split(Path.DirectorySeparatorChar).Contains(name);
}
