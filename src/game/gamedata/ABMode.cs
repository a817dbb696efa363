namespace Varnlake;

/// <summary>A/B tests: groups of players who get different variants of the game.</summary>
public enum ABChannelType { NOAB = -1, channelA = 0, channelB = 1, channelC = 2 }

/// <summary>The player's group, as the platform has it. Nothing is kept here.</summary>
[ModelRegister("Varnlake", autoSyn: false)]
public sealed class ABMode : DataManagerBase
{
    public ABChannelType channelType = ABChannelType.channelA;

    public override void OnInit()
    {
        if (AppInfoManager.Instance.IsInstallVersion()) channelType = (ABChannelType)AppInfoManager.Instance.GetAppChannelId();
        else AppInfoManager.Instance.SetAppChannelId((int)ABChannelType.NOAB);
    }

    public override void OnSave() { }
    public override void OnRelease() { }
}
