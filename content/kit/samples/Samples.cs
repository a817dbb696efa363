namespace Varnlake.Content;

/// <summary>Screens made of nothing but the kit, to judge it by: <c>pictures kit</c> draws them.</summary>
static class Samples
{
    public static readonly IReadOnlyList<(string Name, Func<RectNode> Make)> All =
    [
        ("Pieces", PiecesSample.Make), ("Success", SuccessSample.Make), ("Settings", SettingsSample.Make),
        ("Menu", MenuSample.Make), ("Name", NameSample.Make), ("Lists", ListSample.Make),
    ];
}
