namespace Varnlake;

/// <summary>Chooses the goods of a level and brings their models into the scene.</summary>
public sealed class ModelLoad : Component
{
    /// <summary>Holds every good that is on no rack.</summary>
    public Node? Container;

    readonly List<ModelItem> itemList = [];

    /// <summary>Of all goods, as the layout of the level wants it.</summary>
    public float modelSize { get; private set; } = 1;

    /// <summary>Sets that the level began with.</summary>
    public int createTypeCount { get; private set; }

    /// <summary>Chooses goods and, once all of them are there, has them dealt.</summary>
    /// <param name="racks">Of the level.</param>
    public void LoadMatch(int racks)
    {
        var left = Game.Resumed;
        var goods = left == null ? Choose(racks) : [.. left.Goods.Select(ModelItem.Of)];
        modelSize = Player.CurrentBuildConfig.modelSize is > 0 and var size ? (float)size : 1;
        Bring(goods, () => HandOver(goods, racks));
    }

    /// <summary>Models for goods that have none yet.</summary>
    /// <param name="then">Called when all have come, unless the level is over by then. Some may be missing.</param>
    internal void Bring(IReadOnlyCollection<ModelItem> goods, Action then)
    {
        var (cycle, awaited) = (Game.GameCycle, goods.Count);
        if (awaited == 0) then();
        foreach (var good in goods)
            ResourcesManager.Instance.GetResourceByBundleName(
                LoadResourceType.Prefab, "Item/" + good.Kind, model => Take(model, good), () => Take(null, good));

        void Take(Node? model, ModelItem good)
        {
            if (cycle != Game.GameCycle || !this.Exists())
            {
                ResourcesManager.Instance.RecycleResource(model);
                return;
            }
            if (model != null) Dress(model, good);
            if (--awaited == 0) then();
        }
    }

    static List<ModelItem> Choose(int racks)
    {
        var (level, shop) = (Player.CurrentLevelConfig, Game.modelShopModel);
        var choice = new GoodsChoice(Tables, level, level.ChanceOr(Game.DealChance))
        {
            // What is new is first seen on the road, where it explains itself.
            PlayerLevel = Player.IsStep ? Math.Max(1, Player.Level - 1) : Player.Level,
            Bought = shop.HasBuyModelList(),
            JustBought = shop.addList,
            Riddles = level.Riddles.Select(id => Tables.dicModelType.GetValueOrDefault(id)?.property ?? []),
        };
        return Player.IsFirstLevel ? choice.MakeFirstLevel() : choice.Make(racks);
    }

    void Dress(Node model, ModelItem good)
    {
        (model.Layer, model.LocalScale) = (Const.Layer_NormalItem, Vector3.One);
        model.SetParent(Container);
        model.Add(good);
        model.Add(new GoodMotion { Whole = modelSize });
        good.InitEgg();
        itemList.Add(good);
    }

    /// <summary>Where a model is missing the level goes without that kind: half a set could never be cleared.</summary>
    void HandOver(List<ModelItem> goods, int racks)
    {
        var missing = goods.Where(good => !good.IsAttached).Select(good => good.Kind).Distinct().ToList();
        foreach (var kind in missing) CLog.Error($"No model for [{kind}].");
        foreach (var good in goods.Where(good => good.IsAttached && missing.Contains(good.Kind))) GiveBack(good);
        goods.RemoveAll(good => missing.Contains(good.Kind));
        if (goods.Count == 0)
        {
            StartFailure.Show(() => LoadMatch(racks));
            return;
        }
        createTypeCount = Game.Resumed?.sets ?? goods.GroupBy(good => good.Kind).Sum(alike => alike.Count() / alike.First().CreateCount);
        BoxContent.Instance!.AddAllItemToSlot(goods);
    }

    // ---- back to the pool

    /// <summary>The model waits for its next use; the good is over.</summary>
    public static void GiveBack(ModelItem good)
    {
        if (!good.IsAttached) return;
        var model = good.Node;
        model.StopTweens();
        good.SetOutLine(false);
        good.ResetOutLook();
        good.Motion.Remove();
        good.Remove();
        ResourcesManager.Instance.RecycleResource(model);
    }

    /// <summary>Those that are on no rack any more, though one may still see them go.</summary>
    internal void GiveClearedBack()
    {
        foreach (var good in itemList.Where(static good => good.slot == null)) GiveBack(good);
        itemList.RemoveAll(static good => !good.IsAttached);
    }

    public void GiveAllBack()
    {
        foreach (var good in itemList) GiveBack(good);
        itemList.Clear();
        ResourcesManager.Instance.ClearResourcesDic();
    }
}
