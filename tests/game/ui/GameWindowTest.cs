using Varnlake.Content;
using Varnlake.Tests.Level;

namespace Varnlake.Tests.UI;

/// <summary>A window in the game as it is shipped, in English: its tables, and a player who has just begun.</summary>
public abstract class GameWindowTest : WindowTest
{
    private protected void BeginGame(params IEnumerable<(string Bundle, byte[] File)> views)
    {
        Begin(views);
        ReadTables();
        SampleGame.LoadPlayer();
        DataManagerPool.Instance.AddModel(new DailySignMode());
        new Node("tools").Add<MyCustomTool>();
        Started<LangModule>().SetLocalLangLibrary(LocalELangLibrary.EN, ELangType.EN);
    }

    /// <summary>Of a row or card.</summary>
    protected static Node Part(Node item, string name) => item.Get<UIOutlet>()!.OutletInfos.Find(part => part.Name == name)!.Object!;

    protected static Node FirstOnSale(BaseUI store, string list) => Cards(store, list).First(card => Part(card, "BtnBuy").Active);

    /// <summary>Somebody is in a hurry. After the first time the button may be gone.</summary>
    protected void ClickThrice(Node button)
    {
        for (var i = 0; i < 3 && button.Exists(); i++) Click(button);
    }
}
