namespace GameFrame;

public sealed partial class GameDataVersionMgr
{
    internal static partial IDataServer Server => HttpManager.Instance;
}
