using System.Collections;

namespace Varnlake;

// The way of a level: racks, goods, deal, and again.
public sealed partial class BoxContent
{
    Board? board;
    BoardView? view;

    /// <summary>Racks that have come for the level, each at its place in the layout; none where one is missing.</summary>
    BoxItem?[] arriving = [];

    /// <summary>In which cycle goods were dealt last.</summary>
    int placementCycle = -1;

    /// <summary>The level that is being played; none until its goods are there.</summary>
    public Board? Board => placementCycle == Game.GameCycle ? board : null;

    public BoardView? View => view;

    void Restart()
    {
        Clear();
        var layout = Player.CurrentBuildConfig;
        LayOut(layout);
        DressLevel();
        LoadRacks(layout);
    }

    /// <summary>Everything that is still to come ends with its board.</summary>
    void Clear()
    {
        RackControl!.Restart();
        view?.End();
        ResetBoosters();
        ResetMoves();
        AssetLoad!.GiveAllBack();
        foreach (var rack in board?.slotList ?? arriving.OfType<BoxItem>()) ResourcesManager.Instance.RecycleResource(rack.Node);
        (board, view, arriving) = (null, null, []);
    }

    // ---- racks

    void LoadRacks(SceneMapConfig layout)
    {
        var (cycle, left) = (Game.GameCycle, layout.Info.Count);
        var racks = arriving = new BoxItem?[left];
        for (var i = 0; i < racks.Length; i++)
        {
            var place = i;
            ResourcesManager.Instance.GetResourceByBundleName(
                LoadResourceType.Prefab, "Box/base_" + layout.Info[i].datas[0], rack => Take(rack), () => Take(null));

            void Take(Node? rack)
            {
                if (cycle != Game.GameCycle || !this.Exists())
                {
                    ResourcesManager.Instance.RecycleResource(rack);
                    return;
                }
                racks[place] = rack?.Get<BoxItem>();
                if (--left == 0) PutUp(racks);
            }
        }
    }

    void PutUp(BoxItem?[] racks)
    {
        if (racks.All(static rack => rack == null))
        {
            StartFailure.Show(Restart);
            return;
        }
        var level = Player.CurrentLevelConfig;
        arriving = [];
        board = new Board(Tables, level, racks, level.ChanceOr(Game.DealChance)) { HideSlot = HideSlot };
        foreach (var rack in board.slotList) rack.Node.SetParent(slotParent);
        view = new BoardView(board, this);
        HangSigns(signs);
        StartCoroutine(ChooseGoods(board));
    }

    /// <summary>A frame later: this one has the racks to draw.</summary>
    IEnumerator ChooseGoods(Board put)
    {
        yield return null;
        if (board == put) AssetLoad!.LoadMatch(put.slotList.Count);
    }

    // ---- goods

    /// <summary>Their models have come: the level can begin.</summary>
    public void AddAllItemToSlot(List<ModelItem> goods)
    {
        var isFirst = Player.IsFirstLevel && Player.GetDesignMode();
        if (Game.Resumed is { } left)
        {
            if (!PutBack(left, goods)) return;
            TakeUpMove(left, goods);
        }
        else if (isFirst) board!.DealFirstLevel(goods);
        else board!.Deal(goods, Player.HardGrade);
        (placementCycle, Player.calcHardGrade) = (Game.GameCycle, board!.calcHardGrade);
        view!.ShowAll();
        view.Await();
        if (isFirst) foreach (var good in goods) good.Node.Layer = Const.Layer_Wall;
        MsgDispatcher.SendMessage(GameEvent.InitCollectBg, board.totalCount * 3);
        if (Game.Resumed != null) MsgDispatcher.SendMessage(GameEvent.SetCollectBg, totalCount, AssetLoad!.createTypeCount);
        if (Player.FirstIn)
        {
            Player.FirstIn = false;
            Windows.Close<UI.MainMenu.LoadUI>();
        }
        BeginPlay();
        LeadFirstLevel();
    }
}
