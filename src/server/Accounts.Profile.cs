namespace Varnlake.Server;

/// <summary>What else belongs to an account, and what others may see of it.</summary>
sealed partial class Accounts
{
    /// <summary>Looks at somebody else's saved game. Nobody finds him who wasn't told his number.</summary>
    async Task<IResponseData> Look(string token, RequestOtherList asked)
    {
        var login = await As(token, _ => new IResponseData());
        return login.code != IResponseData.Success ? login : await rows.Change<Account>(RowOf(asked.uid), other => (other,
            other is null or { isDeleted: true } ? GameServer.Refuse(GameServer.NoSuchThing, "There is no such player.")
            : Reply(new OtherPlayerDataResponse
            {
                uid = asked.uid,
                data = Of(other, asked.keys).ToDictionary(copy => copy.Key, copy => (string?)copy.Value.text),
            })));
    }

    /// <summary>Comes back with every login.</summary>
    Task<IResponseData> Describe(string token, string? text) => As(token, account =>
    {
        account.userExt = text ?? "";
        return new IResponseData();
    });

    /// <summary>Nothing is called kept before it is.</summary>
    Task<IResponseData> HasData(string token) => As(token, account =>
        account.data.Count > 0 ? new IResponseData() : GameServer.Refuse(GameServer.NoSuchThing, "Nothing has been uploaded."));

    /// <summary>What came along when a guest's game was taken over. Accounts go by their numbers, since their names are secret.</summary>
    Task<IResponseData> Attachment(string token) => As(token, account => Reply(new ResponseGetAttachement
    {
        list = account.attachment == "" ? [] : [new UserAttachmentInfo { attachment = account.attachment, userId = $"{UidIn(token)}" }],
    }));
}
