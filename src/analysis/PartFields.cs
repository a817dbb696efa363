using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Varnlake.Analysis;

/// <summary>
/// Fields with [Part] are filled by the window framework before any code of the window runs. The compiler can't know, and would
/// warn that nothing ever sets them.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class PartFields : DiagnosticSuppressor
{
    const string Why = "The window framework fills parts.";

    static readonly SuppressionDescriptor NeverNull = new("PART001", "CS8618", Why), Assigned = new("PART002", "CS0649", Why);

    public override ImmutableArray<SuppressionDescriptor> SupportedSuppressions => [NeverNull, Assigned];

    public override void ReportSuppressions(SuppressionAnalysisContext context)
    {
        foreach (var warning in context.ReportedDiagnostics)
            if (IsPart(warning, context))
                context.ReportSuppression(Suppression.Create(warning.Id == NeverNull.SuppressedDiagnosticId ? NeverNull : Assigned, warning));
    }

    static bool IsPart(Diagnostic warning, SuppressionAnalysisContext context)
    {
        // A class with constructors of its own is told at the constructor; the field is named beside it.
        var place = warning.AdditionalLocations.FirstOrDefault() ?? warning.Location;
        if (place.SourceTree is not { } file) return false;
        var field = file.GetRoot(context.CancellationToken).FindNode(place.SourceSpan);
        var symbol = context.GetSemanticModel(file).GetDeclaredSymbol(field, context.CancellationToken);
        return symbol != null && symbol.GetAttributes().Any(one => one.AttributeClass?.Name == "PartAttribute");
    }
}
