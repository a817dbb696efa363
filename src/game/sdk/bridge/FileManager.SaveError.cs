namespace GameFrame;

// What the player sees when something could not be written. Many files may fail at once: one notice is enough.
public sealed partial class FileManager
{
    const double SecondsBetweenNotices = 3;
    const string SaveDataError = "GF.SaveDataError";

    // Beginning with zero, like the clock it is compared with: the very first frame shows no notice.
    double noNoticeBefore;

    private partial void ShowSaveError()
    {
        var now = Engine.Current.Clock.Time;
        if (now <= noNoticeBefore) return;
        noNoticeBefore = now + SecondsBetweenNotices;
        SDKToolManager.Instance.ShowToast(GameFrameLang.Get(SaveDataError));
    }
}
