using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Varnlake.Analysis;

/// <summary>
/// Keeps the floors of the game apart, and its events from each other. Code that uses a class, or a member of a partial class, of a
/// floor above its own or of another event ends the build.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class Floors : DiagnosticAnalyzer
{
    const string Game = "/src/game/", Events = "events/";

    /// <summary>What all events have in common.</summary>
    const string Server = Events + "server";

    /// <summary>The folders of the game, from the ground up. Those of one floor may use each other.</summary>
    static readonly string[][] All =
    [
        ["core"],
        ["resources"],
        ["ui"],
        ["sdk"],
        ["net"],
        ["debugger"],
        ["gamedata"],
        ["prizes"],
        ["level", "level_windows", "menu_windows", "events"],
        ["start"],
    ];

    static readonly DiagnosticDescriptor Upward = new("FLOOR001", "Nothing uses what stands above or beside it",
        "'{0}' belongs to {1}, of which this file must not know: move one of them, or declare a partial member or an interface that it fills in",
        "Layers", DiagnosticSeverity.Error, isEnabledByDefault: true);

    static readonly DiagnosticDescriptor Homeless = new("FLOOR002", "Every folder of the game stands on a floor",
        "The folder '{0}' stands on no floor: name it in Floors.cs", "Layers", DiagnosticSeverity.Error, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [Upward, Homeless];

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterSemanticModelAction(Check);
    }

    static void Check(SemanticModelAnalysisContext context)
    {
        var model = context.SemanticModel;
        if (FolderOf(model.SyntaxTree) is not { } own) return;
        var root = model.SyntaxTree.GetRoot(context.CancellationToken);
        if (FloorOf(own) < 0) context.ReportDiagnostic(Diagnostic.Create(Homeless, root.GetLocation(), own));
        else
            foreach (var name in root.DescendantNodes().OfType<SimpleNameSyntax>())
                if (model.GetSymbolInfo(name, context.CancellationToken).Symbol is { } used && Forbidden(used, own) is { } home)
                    context.ReportDiagnostic(Diagnostic.Create(Upward, name.GetLocation(), name.Identifier.Text, home));
    }

    /// <summary>The folder that declares it, unless one that may be used does so too.</summary>
    static string? Forbidden(ISymbol used, string own)
    {
        if (used is INamespaceSymbol or ILocalSymbol or IParameterSymbol) return null;
        // Members that the compiler adds, such as a constructor without arguments, stand in no file.
        while (used.IsImplicitlyDeclared && used.ContainingType is { } type) used = type;
        string? home = null;
        foreach (var part in used.OriginalDefinition.DeclaringSyntaxReferences)
        {
            if (FolderOf(part.SyntaxTree) is not { } folder || MayUse(own, folder)) return null;
            home ??= folder;
        }
        return home;
    }

    static bool MayUse(string own, string other) =>
        FloorOf(other) <= FloorOf(own) && !(IsEvent(own) && IsEvent(other) && EventOf(own) != EventOf(other));

    static bool IsEvent(string folder) => folder.StartsWith(Events, StringComparison.Ordinal) && folder != Server;

    /// <summary>Its folder, which may have others in it.</summary>
    static string EventOf(string folder) => folder.Split('/')[1];

    static int FloorOf(string folder) => Array.FindIndex(All, floor => floor.Contains(folder.Split('/')[0]));

    /// <summary>Below the game's own, such as "events/car_race". None for a file that isn't the game's.</summary>
    static string? FolderOf(SyntaxTree file)
    {
        var path = file.FilePath.Replace('\\', '/');
        // The project itself may lie in a folder of that name.
        var start = path.LastIndexOf(Game, StringComparison.Ordinal) + Game.Length;
        var end = path.LastIndexOf('/');
        return start < Game.Length || end < start ? null : path.Substring(start, end - start);
    }
}
