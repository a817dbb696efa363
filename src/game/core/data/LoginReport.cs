namespace GameFrame;

/// <summary>
/// Tells the game's makers how the data of a player who logs in gets to the server and back. The layer that makes reports fills it in.
/// </summary>
public static partial class LoginReport
{
    /// <param name="isFocusUpdate">The account has data, and this device is new to it.</param>
    public static partial void ReportLoginStartSynData(long uid, bool isFocusUpdate, bool isNewPlayer);

    /// <summary>Somebody else has played here before.</summary>
    public static partial void ReportLoginSynDataChangeUser(string lastUid);

    public static partial void ReportLoginFocusUpdate();

    /// <summary>What was played without an account gets its first one.</summary>
    public static partial void ReportLoginFocusUpload();

    public static partial void ReportLoginSynDataNeedUpdateData(IEnumerable<string> keys);
    public static partial void ReportLoginSynDataNeedUploadData(IEnumerable<string> keys);
    public static partial void ReportLoginSynDataActionSucess();
}
