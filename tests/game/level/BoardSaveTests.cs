/*
 * Checks that a Board can be saved and restored without a difference that a player would notice.
 * Two tests run through all levels of the shared Trial in parallel: PlayWildly brings a board into
 * some odd state, then either a second board is restored from its save and both get the same
 * moves, or the board itself is taken back by one move. Draw compares the states and News the
 * events since the last look. The other tests use small drawn boards or bare text for open
 * questions, old saves and saves that don't fit.
 */
using Varnlake.Content;

namespace Varnlake.Tests.Level;

/// <summary>A level that is left half-played goes on from there as if nothing had been.</summary>
public sealed class BoardSaveTests
{
    const int Games = 4;

    static readonly Trial Trial = Begin();

    /// <summary>How many goods come up at a time is chance, which nobody writes down.</summary>
    static Trial Begin()
    {
        // The tables are changed here, once, before the parallel tests share them. With chance
        // left in, two boards would drift apart, as GoOn gives the second one a random source of
        // its own.
        var trial = new Trial(Places.Package(new Problems()));
        foreach (var pops in trial.Tables.dicPushRate.Values) pops.percentage = [0, 0];
        return trial;
    }

    [Fact]
    public void Another_board_answers_like_the_one_that_was_saved() => Parallel.ForEach(Trial.Levels, level =>
    {
        for (var seed = 0; seed < Games; seed++)
        {
            // Deal and players depend only on the level and the seed, so a failure can be
            // repeated.
            var (random, board) = (new Random(seed), Trial.Deal(level, seed));
            PlayWildly(board, random);
            if (board.IsWon) continue;
            var other = GoOn(board);
            Assert.Equal(Draw(board), Draw(other));
            var player = new CarefulPlayer(board, random)
            {
                Hand = (good, to) =>
                {
                    // Both counterparts are looked up before either board moves, because Find goes
                    // by positions, which the drop changes.
                    var (same, rack) = (Find(other, board, good), other.slotList[board.slotList.IndexOf(to)]);
                    Both(one => _ = one == board ? board.Drop(good, to) : other.Drop(same, rack));
                },
            };
            for (var turn = 0; !board.IsWon; turn++)
            {
                // Where there is no move, or the player finds none, both boards take a set
                // instead, so that the game still comes to an end.
                if (!board.HasMove || !player.Turn()) Both(static one => one.TakeSets(1));
                // The extras come at different intervals, ticks at turns 0, 3, 6, sticking at 6,
                // 13, 20 and a new slot at 8, 17, 26, so that they meet in changing combinations.
                if (turn % 3 == 0)
                    foreach (var rack in board.slotList) Both(one => one.Tick(one.slotList[board.slotList.IndexOf(rack)]));
                if (turn % 7 == 6) Both(static one => one.Stick(1));
                if (turn % 9 == 8) Both(static one => one.AddSlot());
                if (turn > 300) Assert.Fail($"{level.GetType().Name} {level.id} does not end");
            }

            void Both(Action<Board> move)
            {
                move(board);
                move(other);
                // News also empties the events, so each comparison covers just the move that was
                // made.
                Assert.Equal(News(board), News(other));
                Assert.Equal(Draw(board), Draw(other));
            }
        }
    });

    /// <summary>Sets that it has cleared come back as new goods, all others are the same ones.</summary>
    [Fact]
    public void The_same_board_goes_back_to_before_a_move() => Parallel.ForEach(Trial.Levels, level =>
    {
        for (var seed = 0; seed < Games; seed++)
        {
            var (random, board) = (new Random(seed), Trial.Deal(level, seed));
            PlayWildly(board, random);
            // All three are taken before the move. The list of goods has to be a copy, as it is
            // later paired by position with the goods of the save.
            var (save, goods, before) = (board.Save(), board.itemList.ToList(), Draw(board));
            // The move itself is made within this condition, and only on a board that is not yet
            // won.
            if (board.IsWon || !new CarefulPlayer(board, random).Turn() || board.IsWon) continue;
            Assert.True(board.Restore(save, goods.Zip(save.Goods, (good, saved) => good.slot == null ? ModelItem.Of(saved) : good)));
            Assert.Equal(before, Draw(board));
        }
    });

    /// <summary>So that something of everything has happened, and part of it not to its end.</summary>
    static void PlayWildly(Board board, Random random)
    {
        var player = new CarelessPlayer(board, random);
        for (var turns = random.Next(40); turns > 0 && !board.IsWon; turns--)
        {
            if (!board.HasMove || !player.Turn()) board.Refresh();
            if (random.Next(12) == 0) board.Stick(2);
            foreach (var rack in board.slotList.Where(_ => random.Next(3) == 0)) board.Tick(rack);
            if (random.Next(20) == 0) board.TimeSlotRevive(goesOn: random.Next(2) == 0);
        }
        // These events happened on one board only and would otherwise turn up in its first News.
        board.Events.Clear();
    }

    /// <summary>On other racks, by way of the text that is kept.</summary>
    static Board GoOn(Board left)
    {
        // Going through text shows that nothing gets lost in writing and reading, which handing
        // over the save object would hide.
        var save = JsonText.ReadObject<LevelSave>(JsonText.Write(left.Save()))!;
        var racks = Trial.Tables.dicSceneMap[left.Level.buildID].Info.ConvertAll(place => RackTemplates.Unseen(place.datas[0]));
        var board = new Board(Trial.Tables, left.Level, racks, new RandomSource(new Random(0)));
        Assert.True(board.Restore(save, save.Goods.Select(ModelItem.Of)));
        return board;
    }

    /// <summary>
    /// The good must lie on a rack; its counterpart has the same rack number and the same place
    /// among that rack's goods.
    /// </summary>
    static ModelItem Find(Board other, Board board, ModelItem good)
    {
        var rack = board.slotList.IndexOf(good.slot!);
        return other.slotList[rack].AllGoods.ElementAt(board.slotList[rack].AllGoods.ToList().IndexOf(good));
    }

    static string Draw(Board board) => JsonText.Write(board.Save()) + board.IsWon + board.HasMove;

    static string News(Board board)
    {
        var news = string.Join(' ', board.Events.Select(happened => happened.GetType().Name));
        board.Events.Clear();
        return news;
    }

    /// <summary>Or the player could neither go on nor give up.</summary>
    [Fact]
    public void Questions_that_nobody_has_answered_are_asked_again()
    {
        Assert.Equal("NoMoveLeft", Ask("abc def gh.", new LvAConfig()));
        Assert.Equal("NoStepLeft", Ask("abc ...", new LvAConfig { stepCount = 1 }, static board => board.UseStep()));
        Assert.Equal("ClockTicked", Ask("abc ...", new LvAConfig(),
            static board => (board.slotList[0].timeSlot, board.slotList[0].timeStarted) = (true, true)));
        // One of two steps is used, so one is left and nothing is asked; with a stepCount of 1 the
        // same step brings the question above.
        Assert.Equal("", Ask("abc ...", new LvAConfig { stepCount = 2 }, static board => board.UseStep()));

        static string Ask(string racks, LvAConfig level, Action<Board>? before = null)
        {
            // The second board has the same racks but no goods: "abc def gh." becomes "... ...
            // ...". What it asks can therefore come only from the save.
            var (left, board) = (new DrawnBoard(racks, level), new DrawnBoard(string.Concat(racks.Select(c => c == ' ' ? c : '.')), level));
            before?.Invoke(left.Board);
            Assert.True(board.Board.Restore(left.Board.Save(), left.Board.Save().Goods.Select(ModelItem.Of)));
            board.Board.AskAgain();
            return board.News();
        }
    }

    /// <summary>A level that an older version has left half-played must not begin with all its time again.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Saves_of_older_versions_tell_whether_the_player_could_play(bool hasBegun)
    {
        var old = JsonText.ReadObject<LevelSave>($$"""{"coming":[],"hasBegun":{{(hasBegun ? "true" : "false")}},"time":7}""")!;
        // The old flag decides over the list: with hasBegun true, coming is null although the text
        // has an empty list, and with false the list stays.
        Assert.Equal((hasBegun, 7), (old.coming == null, old.time));
        var now = JsonText.ReadObject<LevelSave>(JsonText.Write(old))!;
        // Writing the save anew must keep this difference.
        Assert.Equal(hasBegun, now.coming == null);
    }

    /// <summary>Of a level that has got other racks, or whose text was tampered with.</summary>
    [Theory]
    [InlineData("aa. b..", "aa. b.. ..."), InlineData("abc ...", "ab ..."), InlineData("w-.a ...", "... ...")]
    public void A_save_that_does_not_fit_is_refused(string saved, string racks)
    {
        // The first case has two racks against three, the second a rack of three places against
        // one of two.
        var save = new DrawnBoard(saved).Board.Save();
        Assert.False(new DrawnBoard(racks).Board.Restore(save, save.Goods.Select(ModelItem.Of)));
    }
}
