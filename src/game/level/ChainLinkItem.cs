namespace Varnlake;

/// <summary>The chains over a locked rack, with a lock that counts the links left.</summary>
public sealed class ChainLinkItem : Component
{
    public Canvas? canvas;

    /// <summary>Opens the rack for a video.</summary>
    public ModelVideoBtn? BtnAD;

    /// <summary>One for each link, in the order in which they break: switched on, it shows how.</summary>
    public List<Node> animList = [];

    /// <summary>The whole chain.</summary>
    public List<Node> showList = [];

    public Node? NumBg;
    public Label? NumTxt;

    Action? watched;
    int broken;

    /// <summary>It hangs by its bow.</summary>
    public Springy Plate => Springy.On(NumBg!, new Vector3(0, 46, 0));

    /// <summary>What one presses to open it; none while there is nothing to press.</summary>
    internal RectNode? Sign => BtnAD!.Node.Active ? (RectNode)BtnAD.Node.ChildAt(0) : null;

    /// <summary>Not to be seen yet.</summary>
    /// <param name="links">That still hold.</param>
    /// <param name="open">Called when a video was watched for it.</param>
    public void Init(int links, Action open)
    {
        if (watched == null) BtnAD!.AddVideoPlayCallBack(OnVideoEnd);
        (watched, broken) = (open, animList.Count - links);
        canvas!.Camera = BoxContent.Instance?.sceneCamera;
        foreach (var part in (Node[])[.. animList, .. showList, NumBg!, BtnAD!.Node]) part.Active = false;
        Plate.Rest();
        Plate.Enabled = true;
        (NumBg!.LocalPosition, NumBg.LocalAngles, NumTxt!.Text) = (Vector3.Zero, Vector3.Zero, $"{links}");
    }

    /// <summary>The next link bursts.</summary>
    /// <returns>How many still hold.</returns>
    public int Break()
    {
        animList[broken++].Active = true;
        var left = animList.Count - broken;
        NumTxt!.Text = $"{left}";
        return left;
    }

    /// <summary>It falls before everything, out of the picture.</summary>
    public void DropLock()
    {
        Plate.Enabled = false;
        var from = NumBg!.LocalPosition;
        NumBg.Animate(_ => 0, (plate, t) =>
        {
            plate.LocalPosition = from + new Vector3(130 * t, 420 * t - 1500 * t * t, -40);
            plate.LocalAngles = new Vector3(0, 0, -210 * t);
        }, 1, .75).Ease(Ease.Linear).Then(() => NumBg.Active = false);
    }

    /// <summary>A touch on the rack is one on the button.</summary>
    public void onClickBtnAD()
    {
        if (BtnAD!.Node.Active && SDKOpenFunction.VideoIsReady.IsOpen()) BtnAD.ClickVideoBtn();
    }

    void OnVideoEnd(bool success)
    {
        if (success) watched?.Invoke();
    }
}
