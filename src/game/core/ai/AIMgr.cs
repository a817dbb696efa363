namespace GameFrame.AI;

/// <summary>Keeps all conversations.</summary>
public sealed class AIMgr : Component, IEachFrame
{
    readonly List<AIChat> chats = [];

    static ref AIMgr? instance => ref RunningGame.Slot<AIMgr>();

    public static AIMgr Instance => Persistent.Need(ref instance, "AIMgr");

    public AIChat CreateAIChat()
    {
        var chat = new AIChat();
        chats.Add(chat);
        return chat;
    }

    public void CloseChat(AIChat chat)
    {
        chats.Remove(chat);
        chat.Dispose();
    }

    public void EachFrame()
    {
        for (var i = 0; i < chats.Count; i++) chats[i].Update();
    }

    protected override void OnCreated()
    {
        if (instance.Exists() && instance != this)
        {
            Log.Warning("场景里面有多个AIMgr，删除后创建的一个");
            Node.Destroy();
            return;
        }
        instance = this;
        Engine.Scenes.Keep(Node);
    }

    protected override void OnDestroyed()
    {
        foreach (var chat in chats) chat.Dispose();
    }
}
