using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Names;

/// <summary>Finds the names that a project's code asks for: what it gives to parameters marked with ContentName.</summary>
public sealed class CodeReader
{
    public static readonly MetadataReference[] References =
    [
        .. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES"))
            .Split(Path.PathSeparator)
            .Select(path => MetadataReference.CreateFromFile(path)),
    ];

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
                ReadNode(node, model);
        }
    }

    void ReadNode(SyntaxNode node, SemanticModel model)
    {
        switch (node)
        {
            case InvocationExpressionSyntax call when model.GetSymbolInfo(call).Symbol is IMethodSymbol method:
                ReadCall(call, method, model);
                break;
            case BaseObjectCreationExpressionSyntax { ArgumentList.Arguments: [var first, ..] } creation
                when model.GetTypeInfo(creation).Type?.Name == "SceneObject":
                Made.AddRange(Names("object", first.Expression, null, model));
                break;
            case AssignmentExpressionSyntax assignment:
                ReadAssignment(assignment, model);
                break;
            case MemberAccessExpressionSyntax { Name.Identifier.Text: "Name" } read
                when model.GetSymbolInfo(read).Symbol is { ContainingType.Name: "ClipEvent" }:
                foreach (var expected in ComparedWith(read))
                    Ask("event", expected, null, model);
                break;
        }
    }

    void ReadAssignment(AssignmentExpressionSyntax assignment, SemanticModel model)
    {
        var target = model.GetSymbolInfo(assignment.Left).Symbol;
        if (target is IPropertySymbol { Name: "Name", ContainingType.Name: "SceneObject" })
            Made.AddRange(Names("object", assignment.Right, null, model));
        else if (KindOf(target) is { } kind)
            Ask(kind, assignment.Right, null, model);
    }

    void ReadCall(InvocationExpressionSyntax call, IMethodSymbol method, SemanticModel model)
    {
        for (var i = 0; i < method.Parameters.Length; i++)
        {
            var parameter = method.Parameters[i];
            if (KindOf(parameter) is not { } kind)
                continue;
            var arguments = call.ArgumentList.Arguments;
            var given = arguments.FirstOrDefault(a => a.NameColon?.Name.Identifier.Text == parameter.Name)
                ?? arguments.ElementAtOrDefault(i);
            if (given != null)
                Ask(kind, given.Expression, kind == "operation" ? Callee(call, method, model) : OwnScript(call, model), model);
        }
    }

    static string KindOf(ISymbol symbol)
    {
        var mark = symbol?.GetAttributes().FirstOrDefault(attribute => attribute.AttributeClass?.Name == "ContentNameAttribute");
        return (string)mark?.ConstructorArguments[0].Value;
    }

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

    /// <summary>The values that an expression is compared with, by == or by patterns.</summary>
    static IEnumerable<ExpressionSyntax> ComparedWith(ExpressionSyntax value) => value.Parent switch
    {
        BinaryExpressionSyntax sides => [sides.Left == value ? sides.Right : sides.Left],
        IsPatternExpressionSyntax test => Constants(test.Pattern),
        SwitchExpressionSyntax choice => choice.Arms.SelectMany(arm => Constants(arm.Pattern)),
        SwitchStatementSyntax choice => choice.Sections
            .SelectMany(section => section.Labels)
            .SelectMany(label => label is CaseSwitchLabelSyntax plain ? [plain.Value] : Constants(label)),
        _ => [],
    };

    static IEnumerable<ExpressionSyntax> Constants(SyntaxNode pattern) =>
        pattern.DescendantNodesAndSelf().OfType<ConstantPatternSyntax>().Select(constant => constant.Expression);

    /// <summary>The class whose own object is asked, as in Object.Child("Bar").</summary>
    static string OwnScript(InvocationExpressionSyntax call, SemanticModel model)
    {
        var on = (call.Expression as MemberAccessExpressionSyntax)?.Expression;
        var isOwn = on is IdentifierNameSyntax { Identifier.Text: "Object" }
            || on is MemberAccessExpressionSyntax { Expression: ThisExpressionSyntax, Name.Identifier.Text: "Object" }
            || call.ArgumentList.Arguments is [{ Expression: ThisExpressionSyntax or IdentifierNameSyntax { Identifier.Text: "Object" } },
                ..];
        return isOwn ? model.GetEnclosingSymbol(call.SpanStart)?.ContainingType?.Name : null;
    }

    /// <summary>Every text that the expression can have, as far as the source shows; an asterisk stands for an unknown part.</summary>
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
            InterpolatedStringExpressionSyntax mixed => [string.Concat(mixed.Contents.Select(content => Part(content, model)))],
            _ => [],
        };
    }

    static string Part(InterpolatedStringContentSyntax content, SemanticModel model) =>
        content is InterpolatedStringTextSyntax text ? text.TextToken.ValueText : Part(((InterpolationSyntax)content).Expression, model);

    static string Part(ExpressionSyntax expression, SemanticModel model) =>
        Texts(expression, model).ToArray() is [var one] ? one : "*";

    static bool IsIn(string path, string folder, string name) =>
        Path.GetRelativePath(folder, path).Split(Path.DirectorySeparatorChar).Contains(name);
}
