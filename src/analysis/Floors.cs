using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Varnlake.Analysis;

/// <summary>
/// Keeps the layers apart: the game's core is what all its other folders stand on. Code there that uses a class, or a member of a
/// partial class, of another folder of the game ends the build.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class Floors : DiagnosticAnalyzer
{
    const string Game = "/src/game/", Core = Game + "core/";

    static readonly DiagnosticDescriptor Upward = new("FLOOR001", "The core stands alone",
        "'{0}' belongs to {1}, which stands on the core: declare an interface or a partial member that it fills in", "Layers",
        DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Upward];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterSemanticModelAction(Check);
    }

    static void Check(SemanticModelAnalysisContext context)
    {
        var model = context.SemanticModel;
        if (!Path(model.SyntaxTree).Contains(Core)) return;
        foreach (var name in model.SyntaxTree.GetRoot(context.CancellationToken).DescendantNodes().OfType<SimpleNameSyntax>())
            if (model.GetSymbolInfo(name, context.CancellationToken).Symbol is { } used && HomeAbove(used) is { } home)
                context.ReportDiagnostic(Diagnostic.Create(Upward, name.GetLocation(), name.Identifier.Text, home));
    }

    /// <summary>The folder that declares it, unless the core does so too.</summary>
    static string? HomeAbove(ISymbol used)
    {
        if (used is INamespaceSymbol) return null;
        // Members that the compiler adds, such as a constructor without arguments, stand in no file.
        while (used.IsImplicitlyDeclared && used.ContainingType is { } type) used = type;
        var files = used.OriginalDefinition.DeclaringSyntaxReferences.Select(one => Path(one.SyntaxTree)).ToList();
        if (files.Any(one => one.Contains(Core))) return null;
        var file = files.FirstOrDefault(one => one.Contains(Game));
        return file?.Substring(file.IndexOf(Game) + 1, file.LastIndexOf('/') - file.IndexOf(Game));
    }

    static string Path(SyntaxTree file) => file.FilePath.Replace('\\', '/');
}
