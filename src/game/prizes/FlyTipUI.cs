using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>Amounts that rise from where they were won and fade.</summary>
public sealed class FlyTipUI : BaseUI
{
    const double Life = 1.3;

    /// <summary>Several in a row don't cover each other.</summary>
    static readonly float[] offsets = [0, 1.2f, -1.2f, 2.4f, -2.4f];

    [Part] Label Count;

    readonly Queue<(string Content, Vector3 Pos)> pending = [];
    bool isShowing;
    int tipCount;

    public FlyTipUI() => UINode = EUINode.UIMessage;

    protected override void OnCreate()
    {
        Count.Node.Active = false;
        ShowPending();
    }

    /// <summary>At a point of the world.</summary>
    public void AddCount(string content, float x, float y, float z)
    {
        pending.Enqueue((content, new Vector3(x, y, z)));
        if (viewObject != null) ShowPending();
    }

    void ShowPending()
    {
        if (!isShowing) Run(OneEachFrame());
    }

    IEnumerator OneEachFrame()
    {
        isShowing = true;
        while (pending.TryDequeue(out var tip))
        {
            Show(tip.Content, tip.Pos + new Vector3(offsets[tipCount++ % offsets.Length], 0, 0));
            yield return null;
        }
        isShowing = false;
    }

    void Show(string content, Vector3 place)
    {
        var tip = Count.Node.Copy(Root);
        (tip.Active, tip.Position) = (true, place);
        var label = tip.Get<Label>()!;
        label.Text = content;
        // It ducks, then rises.
        new Sequence(tip)
            .Insert(0.1, tip.MoveWorldTo(place - new Vector3(0, 0.1f, 0), 0.2))
            .Insert(0.3, tip.MoveWorldTo(place + new Vector3(0, 2.1f, 0), 1).Ease(Ease.Linear))
            .Insert(1, label.FadeTo(0, 0.3))
            .Insert(Life, tip.Destroy);
    }
}
