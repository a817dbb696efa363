namespace Varnlake;

/// <summary>A rack of the shop display, with the sign of the player's look, or of the one that the level wears.</summary>
public sealed class ThemeStoreSlot : Component
{
    protected override void OnCreated()
    {
        if (BoxContent.Instance is not { } field) return;
        if (Node.Find("ThemeCanvas")?.Get<Canvas>() is { } canvas) canvas.Camera = field.sceneCamera;
        var theme = Player.GetLevelConfigByID(Player.Level).theme;
        Apply(theme == "" ? Looks.CurrentWidgetRes : Looks.GetWidgetResByID(Looks.GetThemeOfLevel(theme).widget));
        MsgDispatcher.AddEventListener(GameEvent.OnChangeWidget, OnChangeWidget);
    }

    protected override void OnDestroyed() => MsgDispatcher.RemoveEventListener(GameEvent.OnChangeWidget, OnChangeWidget);

    void OnChangeWidget(object[]? args) => Apply((int[])args![0]);
    void Apply(int[] ids) => ThemeSign.Change(Node, "theme", "widget_", ids);
}
