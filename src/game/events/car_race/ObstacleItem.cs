namespace Varnlake.UI.MainMenu;

/// <summary>Somebody's lane in the car race, with the chest that his place brings.</summary>
public sealed class ObstacleItem : BaseItem
{
    const int Goal = ActMode.RaceLevels;
    const float Hop = 26, Margin = 40;

    [Part] Image Bg, RankIcon, AreaIcon, AreaOutline;
    [Part] Label Name, CarLevel;
    [Part] RectNode Car, startPos, endPos, Cones, RewardBg, RewardItem;
    [Part] Node WinTag;
    [Part("SortIcon_", 3, 1)] Node[] SortIcons;
    [Part] Button BtnBox;

    /// <summary>A bright rim, or dark letters would drown in the tile.</summary>
    static readonly TextStyle OnGreen = TextStyle.Paper with { Line = Color.Parse("FFF6E3"), Outline = .1f };

    readonly List<GiftItem> tip = [];
    readonly int ring = DataHelpTool.Range(0, 3);
    BarrierPlayer racer = null!;
    Color ink;
    int overcome;

    internal RectNode Place => Root;

    protected override void OnCreate()
    {
        RewardBg.Active = Car.Active = false;
        ink = Name.Color;
        OnClick(BtnBox, ToggleRewardTip);
    }

    /// <summary>Called again when the race has gone on.</summary>
    public void Init(BarrierPlayer racer)
    {
        this.racer = racer;
        ShowPerson(ActMode.PersonOf(racer));
        Car.Get<Image>()!.SetSprite(racer.isPlayer ? "playerred" : "playerblue", "obstacle");
        CarLevel.Text = racer.currentLevel.ToString();
        var (isUnderway, hasPrize) = (racer.currentLevel is > 0 and < Goal, racer.rank < SortIcons.Length);
        for (var place = 0; place < SortIcons.Length; place++) SortIcons[place].Active = isUnderway && racer.rank == place;
        BtnBox.Node.Active = hasPrize;
        if (hasPrize)
        {
            RankIcon.ShowMedal(racer.rank + 1);
            BtnBox.Node.Get<Image>()!.SetSprite($"boxgift_{racer.rank + 1}", "obstacle");
            ShowPlaceReward();
        }
        After(.1f, PlayCarMove, gameTime: false);
    }

    void ShowPerson(SortPerson person)
    {
        Name.Text = person.name;
        AreaIcon.ShowFlag(person.area);
        AreaOutline.SetSprite("cycle_" + (racer.isPlayer ? 0 : ring), "success");
        Bg.SetSprite(racer.isPlayer ? "slot_green" : "slot_white", "obstacle");
        (Name.Style, Name.Color) = racer.isPlayer ? (OnGreen, Color.Black) : (TextStyle.Paper, ink);
    }

    // ---- what the place brings

    void ShowPlaceReward()
    {
        tip.Dispose();
        foreach (var prize in Events.GetGift(Player.GetBarrierChestConfig, racer.rank)?.ActivityReward ?? [])
        {
            var item = Add<GiftItem>(RewardItem);
            item.Show(prize);
            item.Place.Find("JiaHao")!.Active = tip.Count > 0;
            tip.Add(item);
        }
        RewardItem.Active = false;
        RewardBg.Width = Margin + tip.Count * RewardItem.Width;
    }

    void ToggleRewardTip()
    {
        RewardBg.Active = !RewardBg.Active;
        if (RewardBg.Active) RewardBg.Pop(.2);
    }

    // ---- on the road

    /// <summary>From where it stood, over the obstacles that have been overcome. Whoever is through stands on the finish line.</summary>
    void PlayCarMove()
    {
        var (start, end) = (startPos.Anchored.X, endPos.Anchored.X);
        if (!Car.Active) Car.Anchored = Car.Anchored with { X = start };
        Car.Active = true;
        Car.StopTweens();
        var isThrough = racer.currentLevel >= Goal;
        var to = start + (end - start) * Math.Clamp(racer.currentLevel, 0, Goal) / Goal;
        var ground = startPos.Anchored.Y;
        Car.Animate(car => ((RectNode)car).Anchored.X, (car, x) => Drive(x, ground), to, 1).Then(() => Arrive(isThrough));
    }

    void Arrive(bool isThrough)
    {
        if (!isThrough || racer.rank >= SortIcons.Length) return;
        WinTag.Active = true;
        WinTag.Pop();
        if (racer.isPlayer) PlaySound(AudioParams.Reward);
    }

    void Drive(float x, float ground)
    {
        var (start, end) = (startPos.Anchored.X, endPos.Anchored.X);
        var levels = (x - start) / (end - start) * Goal;
        Car.Anchored = new Vector2(x, ground + Hop * MathF.Abs(MathF.Sin(levels * MathF.PI)));
        while (overcome < Cones.ChildCount && overcome < levels - .5f)
        {
            Fell(Cones.ChildAt(overcome++));
            if (racer.isPlayer) PlaySound(AudioParams.SelectItem);
        }
    }

    /// <summary>It tips over and is gone.</summary>
    static void Fell(Node cone)
    {
        cone.TurnTo(new Vector3(0, 0, -80), .25);
        cone.Get<Image>()!.FadeTo(0, .3);
    }
}
