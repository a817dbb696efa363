using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// The shout after the last match. What it shows does not go with it: the next window takes the stars and the ribbon over where they
/// are, and the paper falls on for a while.
/// </summary>
public sealed class SuccessBeforeUI : BaseUI
{
    const float Shouting = 1.5f, ConfettiFalls = 1.2f;

    [Part] Button BtnDirect;
    [Part] WinHead Top;
    [Part] Node Ribbon;
    [Part] CanvasGroup Confetti;

    protected override void OnCreate()
    {
        Top.StandLow();
        var story = Entrance();
        Top.Shout(story, LastMatch);
        story.Insert(WinHead.Fanfare, () =>
        {
            Ribbon.Active = true;
            PlaySound(AudioParams.CaiDai);
        });
        BtnDirect.AddClick(Close);
        After(Shouting, Close);
    }

    /// <summary>Where the player still looks.</summary>
    Vector2 LastMatch => BoxContent.Instance is { } room ? room.CalWorldPositionToLocalRect(Root, room.LastMatch) : Vector2.Zero;

    /// <summary>A touch and the end of the time may come together.</summary>
    protected override void Close()
    {
        if (IsLeaving) return;
        ClickSound();
        base.Close();
    }

    protected override void CloseBefore()
    {
        if (viewObject.Exists()) viewObject.Need<CanvasGroup>().TakesHits = false;
    }

    protected override IEnumerator ClearAway()
    {
        // By the next frame the window that follows has been asked for.
        yield return null;
        var next = Module.UIList.Values.OfType<WinUI>().FirstOrDefault();
        if (next != null) yield return next.AwaitIEnumerator();
        if (!viewObject.Exists()) yield break;
        // Not every window has them. In its place they go as softly as it comes.
        if (next != null) Top.Node.Active = false;
        else Top.Node.Need<CanvasGroup>().FadeTo(0, .16).RealTime();
        Confetti.FadeTo(0, ConfettiFalls);
        yield return Wait.Seconds(ConfettiFalls);
    }
}
