/*
 * Wires handlers to nodes and controls by two routes. The overloads for nodes assign a delegate
 * field on the listener fetched for that node, and those for components forward to them through
 * the component's node. The overloads for controls add to the control's own signal instead, so
 * wiring the same control twice runs both handlers. Clicks on a Button also pass a double-click
 * check and are announced to the rest of the game by a global message.
 */
namespace GameFrame;

/// <summary>The short ways by which windows wire their parts, fill their pictures and change their looks.</summary>
public static partial class UIExtension
{
    // ---- on anything that takes hits: one handler each, a new one replaces the old

    public static void AddClick(this Node node, Action action) => EventListener.Get(node).onClick = _ => action();

    /// <param name="node">To be clicked.</param>
    /// <param name="action">Gets the thing below and what the pointer did.</param>
    /// <param name="arg">Handed on as it is now.</param>
    public static void AddClick(this Node node, PointerDataArgDelegate action, object? arg = null) =>
        EventListener.Get(node).onClick = e => action(arg, e);

    /// <summary>
    /// The closure keeps the value of this call, so a loop may pass its counter: nodes wired with
    /// 0, 1 and 2 report 0, 1 and 2, not the last value.
    /// </summary>
    public static void AddClick<T1>(this Node node, Action<T1> action, T1 arg) =>
        EventListener.Get(node).onClick = _ => action(arg);

    public static void AddClick<T1, T2>(this Node node, Action<T1, T2> action, T1 first, T2 second) =>
        EventListener.Get(node).onClick = _ => action(first, second);

    /// <summary>
    /// The static type decides which overload runs. A variable typed Button takes the non-generic
    /// one for buttons further down; typed as Component it comes here, and its clicks send no
    /// message and skip the double-click check.
    /// </summary>
    public static void AddClick<T>(this T part, Action action) where T : Component => part.Node.AddClick(action);

    public static void AddClick<T, T1>(this T part, Action<T1> action, T1 arg) where T : Component =>
        part.Node.AddClick(action, arg);

    public static void AddClick<T, T1, T2>(this T part, Action<T1, T2> action, T1 first, T2 second) where T : Component =>
        part.Node.AddClick(action, first, second);

    public static void AddClick<T>(this T part, PointerDataArgDelegate action, object? arg) where T : Component =>
        part.Node.AddClick(action, arg);

    /// <summary>
    /// Down, up, enter and exit each have their own field beside the click, so setting one leaves
    /// the others in place.
    /// </summary>
    public static void AddDown(this Node node, Action action) => EventListener.Get(node).onDown = _ => action();
    public static void AddUp(this Node node, Action action) => EventListener.Get(node).onUp = _ => action();
    public static void AddEnter(this Node node, Action action) => EventListener.Get(node).onEnter = _ => action();
    public static void AddEnter<T>(this T part, Action action) where T : Component => part.Node.AddEnter(action);
    public static void AddExit(this Node node, Action action) => EventListener.Get(node).onExit = _ => action();
    public static void AddExit<T>(this T part, Action action) where T : Component => part.Node.AddExit(action);
    public static void AddDragEnd(this Node node, Action action) => DragEventListener.Get(node).onEndDrag = _ => action();

    // ---- on controls: handlers add up

    public static void AddClick(this Button button, Action action) => button.Clicked.Add(() =>
    {
        // Leaves before both the action and the message, so a click that is held back is not
        // announced either.
        if (RunningGame.Get<DoubleClick>().IsSecondHalf(button)) return;
        action();
        // Sent after the action, so receivers find what the action has changed. It belongs to the
        // handler, not to the click: two handlers that both run send it twice.
        MsgDispatcher.SendMessage(GlobalEventType.GF_UIButtonClick, button);
    });

    public static void AddChange(this Dropdown list, Action<int> action) => list.Changed.Add(action);
    public static void AddChange(this Toggle toggle, Action<bool, Toggle> action) =>
        toggle.Changed.Add(isOn => action(isOn, toggle));
    public static void AddChange(this ScrollView view, Action<Vector2> action) => view.Changed.Add(action);
    public static void AddChange(this Slider slider, Action<float> action) => slider.Changed.Add(action);
    public static void AddChange(this InputField field, Action<string> action) => field.Changed.Add(action);
}
