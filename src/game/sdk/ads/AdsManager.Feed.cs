using System.Collections;

namespace GameFrame;

// Adverts that the platform draws over a place in a window. There is one at a time.
public sealed partial class AdsManager
{
    const int InformationFlowscene = 2, InformationFlowID = 99, None = -1, Taken = 3;

    /// <summary>Red, green and blue.</summary>
    readonly int[] TitleColor = new int[3], ActionBackgroundColor = new int[3], ActionColor = new int[3];

    FeedPlace? LstInformationFlowRoot;
    int currInformationFlowId = None;

    /// <summary>Finds the parts of the place by their names.</summary>
    /// <returns>Its number; -1 when the platform has none.</returns>
    public int ShowInformationFlow(RectNode InformationFlowRoot) =>
        Place(new FeedPlace(InformationFlowRoot, isNew: false), InformationFlowscene);

    /// <summary>The same for a place whose parts are outlets.</summary>
    public int ShowInformationFlowNew(RectNode InformationFlowRoot, int SceneId) =>
        Place(new FeedPlace(InformationFlowRoot, isNew: true), SceneId);

    /// <param name="id">Only tells whether there is one: the one that is there goes.</param>
    public void RemoveInformationFlow(int id)
    {
        if (id < 0) return;
        CLog.AdsLog($"Ads:InformationFlow====移除信息流[{currInformationFlowId}]");
        RemoveAdsWidgetStatic(currInformationFlowId);
        currInformationFlowId = None;
    }

    public void SetInformationFlowUIColor(
        int titleColorR, int titleColorG, int titleColorB,
        int actionBackgroundColorR, int actionBackgroundColorG, int actionBackgroundColorB,
        int actionColorR, int actionColorG, int actionColorB)
    {
        Set(TitleColor, titleColorR, titleColorG, titleColorB);
        Set(ActionBackgroundColor, actionBackgroundColorR, actionBackgroundColorG, actionBackgroundColorB);
        Set(ActionColor, actionColorR, actionColorG, actionColorB);

        static void Set(int[] color, int red, int green, int blue) => (color[0], color[1], color[2]) = (red, green, blue);
    }

    /// <summary>Left edge, distance from the top of the screen, width and height, in whole pixels.</summary>
    /// <param name="Points">Top left, bottom left, top right, bottom right, counted from the lower left.</param>
    public int[] CalculationPlatformRect(Vector2[] Points) =>
    [
        (int)Points[0].X, (int)(Engine.Screen.Height - Points[0].Y), (int)(Points[2].X - Points[0].X), (int)(Points[0].Y - Points[1].Y),
    ];

    /// <summary>The platform's pixels have moved: the advert goes and comes again.</summary>
    public void NotifyScreenSizeChanged()
    {
        if (currInformationFlowId < 0 || LstInformationFlowRoot?.Root.Exists() != true)
            CLog.AdsLog("Ads:InformationFlow====信息流还没有显示，不用处理分辨率变化导致信息流错位问题");
        else StartCoroutine(PlaceAgain(LstInformationFlowRoot.Root));
    }

    IEnumerator PlaceAgain(RectNode root)
    {
        yield return Wait.Seconds(.2);
        if (!root.Exists()) yield break;
        var screen = Engine.Screen;
        CLog.AdsLog("Ads:InformationFlow====屏幕分辨率发生变化,关闭信息流。重新打开一次 "
            + $"Screen.height[{screen.Height}] Screen.width[{screen.Width}]");
        RemoveInformationFlow(currInformationFlowId);
        ShowInformationFlow(root);
    }

    int Place(FeedPlace place, int scene)
    {
        LstInformationFlowRoot = place;
        place.EndWaiting();
        var status = GetAdsStatusStatic(scene, InformationFlowID);
        CLog.AdsLog($"Ads:信息流状态====={status}");
        place.Show(status);
        if (status == 0) return None;
        var (root, picture, footer) = (RectOf(place.Root), RectOf(place.PictureRect), RectOf(place.FooterRect));
        foreach (var part in new[] { picture, footer }) (part[0], part[1]) = (part[0] - root[0], part[1] - root[1]);
        return currInformationFlowId =
            ShowAdsStatic(scene, InformationFlowID, root, picture, footer, TitleColor, ActionBackgroundColor, ActionColor);
    }

    int[] RectOf(RectNode part) =>
        CalculationPlatformRect(part.GetRect4ScreenPointPoint(GameFrameEntry.GetModule<UIModule>().UICamera!));

    /// <summary>Called by the platform: with 3 the advert gives the place back.</summary>
    internal void requestGameOverBigAdsCallback(string data)
    {
        CLog.AdsLog("Ads:requestGameOverBigAdsCallback" + data);
        if (currInformationFlowId < 0 || LstInformationFlowRoot?.Root.Exists() != true)
        {
            CLog.AdsLog("Ads:请求移除信息流失败，信息流ID为小于0");
            return;
        }
        if (Util.NumberOf(data, "result") != Taken)
        {
            LstInformationFlowRoot.EndWaiting();
            return;
        }
        LstInformationFlowRoot.Show(0);
        RemoveAdsWidgetStatic(currInformationFlowId);
    }
}
