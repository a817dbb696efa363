namespace Varnlake.Server;

/// <summary>
/// Where a server keeps what it knows: a text for each name. Nothing else is asked of a store, so that it may be a file beside the game
/// or a database behind many servers.
/// </summary>
public interface IRows
{
    /// <param name="name">Each is changed by one at a time.</param>
    /// <param name="change">Gets the newest text, none at first, and gives the one to be kept; none deletes it.</param>
    /// <returns>Done when the new text can't get lost any more.</returns>
    Task Change(string name, Func<string?, string?> change);
}

static class RowRecords
{
    /// <summary>The same with records. What the answer needs is taken from the record while it is the newest.</summary>
    public static async Task<IResponseData> Change<T>(this IRows rows, string name, Func<T?, (T? Kept, IResponseData Answer)> change)
        where T : class
    {
        IResponseData? answer = null;
        await rows.Change(name, text =>
        {
            (var kept, answer) = change(text == null ? null : JsonText.ReadObject<T>(text));
            return kept == null ? null : JsonText.Write(kept);
        });
        return answer!;
    }
}
