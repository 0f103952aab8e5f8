using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Analyzers;

/// <summary>
/// A destroyed scene object or component equals null, but only == knows that. What asks for the bare reference
/// would go on with a dead object, so it is refused everywhere but in the engine itself.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class DestroyedIsNull : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor rule = new(
        "HALL001", "Destroyed objects must count as null", "'{0}' takes a destroyed {1} for a living one; compare with == null or != null",
        "Correctness", DiagnosticSeverity.Error, true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [rule];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(start =>
        {
            var name = start.Compilation.AssemblyName ?? "";
            if (name == "packer" || name == "Engine" || name.StartsWith("Engine."))
                return;
            var bases = new[] { start.Compilation.GetTypeByMetadataName("Engine.SceneObject"), start.Compilation.GetTypeByMetadataName("Engine.Component") };
            if (bases[0] == null)
                return;
            start.RegisterSyntaxNodeAction(node => Check(node, bases),
                SyntaxKind.ConditionalAccessExpression, SyntaxKind.CoalesceExpression, SyntaxKind.CoalesceAssignmentExpression,
                SyntaxKind.ConstantPattern, SyntaxKind.RecursivePattern);
        });
    }

    static void Check(SyntaxNodeAnalysisContext context, INamedTypeSymbol[] bases)
    {
        var (type, sign) = context.Node switch
        {
            ConditionalAccessExpressionSyntax access => (TypeOf(access.Expression), "?."),
            BinaryExpressionSyntax binary => (TypeOf(binary.Left), "??"),
            AssignmentExpressionSyntax assignment => (TypeOf(assignment.Left), "??="),
            ConstantPatternSyntax { Expression.RawKind: (int)SyntaxKind.NullLiteralExpression } => (Matched(), "is null"),
            RecursivePatternSyntax { Type: null, PositionalPatternClause: null, PropertyPatternClause.Subpatterns.Count: 0 } => (Matched(), "is { }"),
            _ => (null, null),
        };
        if (Derives(type, bases))
            context.ReportDiagnostic(Diagnostic.Create(rule, context.Node.GetLocation(), sign, type.Name));

        ITypeSymbol TypeOf(ExpressionSyntax expression) => context.SemanticModel.GetTypeInfo(expression, context.CancellationToken).Type;

        ITypeSymbol Matched() => (context.SemanticModel.GetOperation(context.Node, context.CancellationToken) as Microsoft.CodeAnalysis.Operations.IPatternOperation)?.InputType;
    }

    static bool Derives(ITypeSymbol type, INamedTypeSymbol[] bases)
    {
        if (type is ITypeParameterSymbol parameter)
        {
            foreach (var constraint in parameter.ConstraintTypes)
                if (Derives(constraint, bases))
                    return true;
            return false;
        }
        for (; type != null; type = type.BaseType)
            foreach (var one in bases)
                if (SymbolEqualityComparer.Default.Equals(type, one))
                    return true;
        return false;
    }
}
