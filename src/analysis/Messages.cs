using System.Collections.Concurrent;
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Varnlake.Analysis;

/// <summary>A message that nobody sends, or nobody hears, ends the build: one of its ends was forgotten, or the name is.</summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class Messages : DiagnosticAnalyzer
{
    const string Names = "GameEvent", OpenNames = Names + ".Open.cs";

    static readonly string[] Hearing = ["Listen", "AddEventListener"];

    static readonly DiagnosticDescriptor Loose = new("MESSAGE001", "A message has two ends",
        "Nobody {1} the message '{0}'. Add what is missing, or declare it in " + OpenNames + " if others do that, or take it out.",
        "Messages", DiagnosticSeverity.Error, isEnabledByDefault: true,
        customTags: WellKnownDiagnosticTags.CompilationEnd);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Loose];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(start =>
        {
            var (sent, heard) = (new ConcurrentDictionary<string, bool>(), new ConcurrentDictionary<string, bool>());
            start.RegisterOperationAction(use => Note((IFieldReferenceOperation)use.Operation, sent, heard), OperationKind.FieldReference);
            start.RegisterCompilationEndAction(end =>
            {
                foreach (var name in Declared(end.Compilation))
                {
                    var lack = !sent.ContainsKey(name.Name) ? "sends" : !heard.ContainsKey(name.Name) ? "hears" : null;
                    if (lack != null) end.ReportDiagnostic(Diagnostic.Create(Loose, name.Locations[0], name.Name, lack));
                }
            });
        });
    }

    /// <summary>What is given to any other method is sent by it. A name in a list or a choice may be either.</summary>
    static void Note(IFieldReferenceOperation use, ConcurrentDictionary<string, bool> sent, ConcurrentDictionary<string, bool> heard)
    {
        if (use.Field.ContainingType.Name != Names || use.Parent is INameOfOperation) return;
        var call = use.Parent is IArgumentOperation { Parent: IInvocationOperation found } ? found : null;
        // Whoever only stops listening never began.
        if (call?.TargetMethod.Name == "RemoveEventListener") return;
        var hears = call != null && Hearing.Contains(call.TargetMethod.Name);
        if (!hears) sent[use.Field.Name] = true;
        if (hears || call == null) heard[use.Field.Name] = true;
    }

    static IEnumerable<ISymbol> Declared(Compilation game) =>
        game.GetSymbolsWithName(Names, SymbolFilter.Type).OfType<INamedTypeSymbol>().SelectMany(type => type.GetMembers())
            .Where(name => name is IFieldSymbol && !name.Locations[0].SourceTree!.FilePath.EndsWith(OpenNames, StringComparison.Ordinal));
}
