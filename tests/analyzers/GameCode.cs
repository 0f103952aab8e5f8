using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Analyzers.Tests;

static class GameCode
{
    /// <summary>Compiles the source as a game's project, against all assemblies of this test.</summary>
    public static CSharpCompilation Compile(string code)
    {
        var assemblies = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")).Split(Path.PathSeparator);
        var references = assemblies.Select(path => MetadataReference.CreateFromFile(path));
        return CSharpCompilation.Create("Game", [CSharpSyntaxTree.ParseText(code)], references, new(OutputKind.DynamicallyLinkedLibrary));
    }
}
