namespace GameFrame.AI;

/// <summary>A conversation as it is sent, oldest first.</summary>
public sealed class AIPostData
{
    public List<MessagesData> messages = [];

    public sealed class MessagesData
    {
        public string role = "", content = "";
    }
}

/// <summary>What the service answers.</summary>
public sealed class AIRespondData
{
    public string? id, @object, model;
    public long created;
    public List<CompletionChoice>? choices;
    public Usage? usage;
}

public sealed class CompletionChoice
{
    public int index;
    public string? finish_reason;
    public Message? message;
}

public sealed class Message
{
    public string? role, content;
}

public sealed class Usage
{
    public int completion_tokens, prompt_tokens, total_tokens;
}
