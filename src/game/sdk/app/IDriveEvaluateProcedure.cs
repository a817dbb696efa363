using System.Collections;
using GameFrame;
using static GameFrame.SdkDefine.EvaluateDefine;

namespace KVNSDK.Evaluate;

/// <summary>Rating with a reward: the game brings the window and the reward, this is the way between them.</summary>
public abstract class IDriveEvaluateProcedure
{
    /// <summary>For the store's page to be there before the reward is.</summary>
    const float RewardDelay = 5;

    protected EvaluateStyle evaluateStyle = EvaluateStyle.new3Point4;

    /// <summary>As many stars lead to the store and earn the reward.</summary>
    protected int goodStarNum = 4;

    bool isChoised;

    /// <param name="type">One of the two with a reward; any other changes nothing.</param>
    public void StartDriveEvaluate(string type)
    {
        if (type == EvaluateType3p4) (evaluateStyle, goodStarNum) = (EvaluateStyle.new3Point4, 4);
        else if (type == EvaluateType3p5) (evaluateStyle, goodStarNum) = (EvaluateStyle.new3Point5, 5);
        OpenDirveEvaluateUI();
    }

    /// <summary>Counts once.</summary>
    public void OnUserChoise(int starNum)
    {
        if (isChoised) return;
        isChoised = true;
        ReportManager.Instance.ReportEvent("jilihaoping", starNum + "X", 0);
        if (starNum >= goodStarNum)
        {
            AppUserManager.Instance.ShowEvaluate();
            // Outlives the window.
            UpdateManager.Instance.StartCoroutine(WaitSendReward());
        }
        CloseDirveEvaluateUI();
        GlobalData.SaveIsShowEvaluate(1);
        UserDataPrefs.OnSave();
    }

    protected abstract void OpenDirveEvaluateUI();
    protected abstract void SendReward();
    protected abstract void CloseDirveEvaluateUI();

    IEnumerator WaitSendReward()
    {
        yield return Wait.RealSeconds(RewardDelay);
        SendReward();
    }
}
