using Varnlake.Tests.Core;

namespace Varnlake.Tests.UI;

/// <summary>A list of words in a viewport of 320 by 550, whose rows of 100 by 100 note what they show.</summary>
public abstract class ListTest : InterfaceTest
{
    protected ListTest() => SceneObjectPoolControl.I.OnInit();

    protected Words Data { get; } = new();
    protected RectNode View { get; private set; } = null!;
    protected DynamicList List { get; private set; } = null!;
    protected ScrollView Scroll { get; private set; } = null!;
    protected RectNode Content => List.Rect;

    /// <summary>Rows that can be seen.</summary>
    protected IEnumerable<RectNode> Rows => Content.Children.ToArray().Where(row => row.Active).Cast<RectNode>();

    /// <summary>What they show, from the first element on.</summary>
    protected string Shown => string.Join(" ", Row.All.Where(row => row.IsOn).OrderBy(row => row.Index).Select(row => row.Text));

    protected void Make(
        DynamicList.Direction direction = DynamicList.Direction.Vertical,
        int perLine = 1,
        float[]? spaces = null,
        bool normal = false)
    {
        Row.All.Clear();
        View = Screen.Put(() => new RectNode("view")
        {
            Size = new Vector2(320, 550),
            With = { new RectNode("content") { Size = new Vector2(320, 100) } },
        });
        var content = (RectNode)View.ChildAt(0);
        (content.Anchor, content.Pivot, content.Anchored) = (new Vector2(0, 1), new Vector2(0, 1), Vector2.Zero);
        var template = new RectNode("row", content) { Size = new Vector2(100, 100) };
        template.Add<Label>();
        Scroll = View.Add(new ScrollView { Content = content });
        View.Add<Image>();
        List = content.Add(new DynamicList
        {
            scrollView = Scroll,
            prefabItem = template,
            SpacingSize = new Vector2(10, 10),
            m_direction = direction,
            RowOrColumnCount = perLine,
            SpaceList = spaces ?? [],
            IsNormalList = normal,
        });
        List.InitRendererList<Row, Word>(Data);
    }

    protected void Fill(int count)
    {
        Data.datas.Clear();
        for (var i = 0; i < count; i++) Data.datas.Add(new Word("w" + i));
        Data.UpdateList();
        Engine.Step();
    }

    public sealed class Word(string text) : ISelectData
    {
        public string Text => text;
        public bool Selected { get; set; }
    }

    public sealed class Words : DynamicListProviderSelection<Word>;

    public sealed class Row : DynamicBaseItem, IDynamicRenderSelect, IDynamicHidden
    {
        public static readonly List<Row> All = [];

        Words? words;

        public int Index { get; private set; }
        public string Text { get; private set; } = "";
        public int Renders { get; private set; }
        public bool LooksSelected { get; private set; }
        public bool WasHidden { get; private set; }
        public bool FailsAtTheEnd { get; set; }
        public bool IsOn => viewObject.Exists() && viewObject.Active;
        public Vector2 Place => viewRect!.Anchored;

        public override void OnProvider(IDynamicListProvider provider)
        {
            words = (Words)provider;
            All.Add(this);
        }

        public override void OnRenderer(int index)
        {
            (Index, Text) = (index, words!.GetData(index).Text);
            viewObject!.Get<Label>()!.Text = Text;
            Renders++;
        }

        public void OnSelect() => LooksSelected = true;
        public void OnDeSelect() => LooksSelected = false;

        public void OnHidden()
        {
            WasHidden = true;
            if (FailsAtTheEnd) throw new InvalidOperationException();
        }
    }
}
