namespace Varnlake.Content;

/// <summary>Whatever can be won or bought has to be there, or the player would get nothing for it.</summary>
sealed class OfferChecks(Package package, Problems problems)
{
    readonly HashSet<int> gifts = [.. package.Rows<GiftRewardConfig>().Select(gift => gift.Id)];
    readonly HashSet<string> goods = [.. package.Rows<PrefabSizeConfig>().Select(good => good.name)];

    public void Run()
    {
        CheckGifts();
        CheckChests();
        CheckGoods();
        CheckLooks();
        foreach (var offer in package.Rows<InsertInfoConfig>())
            foreach (var words in ((string[])[offer.claim, offer.info, offer.unit]).Where(key => key != ""))
                CheckText<InsertInfoConfig>(offer.id, words);
    }

    void CheckGifts()
    {
        foreach (var gift in package.Rows<GiftRewardConfig>())
            if (gift.ActivityReward.Count == 0 || !gift.ActivityReward.All(IsItem))
                Add<GiftRewardConfig>($"{gift.Id} holds something that can't be given.");
        foreach (var prize in package.Rows<SystemListRewardConfig>())
            if (prize.Rewards is not [{ datas: [GameMode.CoinItem, _] }, ..] || !prize.Rewards.All(IsItem))
                Add<SystemListRewardConfig>($"{prize.id} has to begin with coins; boosters may follow.");
    }

    static bool IsItem(BaseConfig.ListArrayInt item) => item.datas is [var id, > 0]
        && (Enum.IsDefined((PropType)id) || id is GameMode.CoinItem or GameMode.KeyItem or GameMode.HeartItem
            or GameMode.FreeMagnet or GameMode.FreeTime or GameMode.FreeStars);

    void CheckChests()
    {
        var chests = package.Rows<UseItemConfig>().Where(item => item.type != (int)ItemGroup.Prop).ToList();
        if (chests.Count > 0 && gifts.Count == 0)
        {
            Add<GiftRewardConfig>("it needs rows: chests hold them.");
            return;
        }
        foreach (var chest in chests)
            foreach (var gift in chest.propParams.Select(int.Parse).Where(gift => !gifts.Contains(gift)))
                Add<UseItemConfig>($"{chest.id} holds the gift {gift}, which there is not.");
        if (package.Record<SetConfig>() is not { } settings || chests.Count == 0) return;
        foreach (var group in Enum.GetValues<ItemGroup>().Where(group => group != ItemGroup.Prop))
            if (chests.All(chest => chest.type != (int)group)) Add<UseItemConfig>($"it needs a chest of type {(int)group}.");
        foreach (var gift in settings.Signin.Concat(settings.Signin2).Concat(settings.ChampionReward))
            if (!gifts.Contains((int)gift)) Add<SetConfig>($"it promises the gift {gift}, which there is not.");
    }

    /// <summary>A good that a level brings would be bought for nothing.</summary>
    void CheckGoods()
    {
        var unlocked = package.Rows<LvAConfig>().SelectMany(level => level.unlockItems).ToHashSet();
        foreach (var offer in package.Rows<PrefabShopConfig>())
        {
            if (!goods.Contains(offer.name)) Add<PrefabShopConfig>($"{offer.id} sells '{offer.name}', which there is not.");
            if (unlocked.Contains(offer.name))
                problems.Warn(Source<PrefabShopConfig>(), $"{offer.id} sells '{offer.name}', which a level brings.");
            CheckText<PrefabShopConfig>(offer.id, offer.info);
        }
        foreach (var name in goods.Except(unlocked).Except(package.Rows<PrefabShopConfig>().Select(offer => offer.name)))
            problems.Warn(Source<PrefabSizeConfig>(), $"no level brings '{name}', and no shop sells it.");
    }

    void CheckLooks()
    {
        var looks = package.Rows<SkinComboConfig>();
        for (var i = 0; i < looks.Count; i++)
            if (looks[i].id != i) Add<SkinComboConfig>($"look {i} is missing; here is {looks[i].id}.");
        Check<WallPaperConfig>(look => look.wall);
        Check<FloorPaperConfig>(look => look.floor);
        Check<SlotPaperConfig>(look => look.slot);
        Check<BasePaperConfig>(look => look.baseboard);
        Check<WidgetPaperConfig>(look => look.widget);
        Check<EffectPaperConfig>(look => look.effect);
        foreach (var row in package.Rows<EffectPaperConfig>().Where(row => row.res > 0 && Find($"Prefabs/ClothEffect/E_{row.res}") == null))
            Add<EffectPaperConfig>($"{row.id} needs 'E_{row.res}' in content/effects/scene/Drifts.cs.");
        foreach (var row in package.Rows<WidgetPaperConfig>())
            foreach (var sign in row.res.Where(sign => sign > 0 && !HasSprite("cloth", $"attach_{sign}")))
                Add<WidgetPaperConfig>($"{row.id} needs the sign {sign} in content/art/atlases/Skins.cs.");
        foreach (var look in looks.Where(look => !HasSprite("market", $"air_{look.id}")))
            Add<SkinComboConfig>($"{look.id} needs 'air_{look.id}' in content/Market.cs.");

        void Check<T>(Func<SkinComboConfig, int> piece) where T : BaseConfig
        {
            var pieces = package.Rows<T>().Select(row => (int)row.UniqueID).ToHashSet();
            foreach (var look in looks.Where(look => !pieces.Contains(piece(look))))
                Add<SkinComboConfig>($"{look.id} has a piece that {typeof(T).Name} lacks.");
        }
    }

    Piece? Find(string path) => package.Bundles.FirstOrDefault(piece => piece.Path == path);

    bool HasSprite(string atlas, string name) =>
        Find("UIAtlas/" + atlas)?.Assets[0] is SpriteAtlas found && found.Sprites.Any(sprite => sprite.Name == name);

    void CheckText<T>(int id, string key)
    {
        if (!package.Texts.Keys.Contains(key)) Add<T>($"{id} has the text '{key}', which no language has.");
    }

    void Add<T>(string what) => problems.Add(Source<T>(), what);
    static string Source<T>() => $"content/tables/{typeof(T).Name}.json";
}
