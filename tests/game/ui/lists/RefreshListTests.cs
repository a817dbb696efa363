/*
 * Gives RefreshList more cells than data, fewer cells, and no data at all, then refreshes the same
 * list with a single letter to see which cells stay active.
 */
using Varnlake.Tests.Core;

namespace Varnlake.Tests.UI;

public sealed class RefreshListTests : GameTest
{
    sealed class Cell : BaseItem
    {
        public Cell(string name) => InstantiateNoNewItem(View = new Node(name));

        public Node View { get; }
        public string Text { get; set; } = "";
    }

    [Theory]
    [InlineData(3, 2, "a* b* -", "")]
    [InlineData(1, 3, "a*", "bc")]
    [InlineData(2, 0, "- -", "")]
    public void Data_is_shared_out_among_the_items(int items, int data, string expected, string created)
    {
        var cells = Enumerable.Range(0, items).Select(i => new Cell("cell" + i)).ToList();
        var made = "";
        UIUtils.RefreshList(cells, "abc"[..data].ToList(), (cell, letter) => cell.Text = letter + "*", letter =>
        {
            // Letters without a cell come here: with one cell and "abc" these are b and c. The new
            // cell joins the very list that was handed over, so the second refresh finds three
            // cells.
            made += letter;
            cells.Add(new Cell("new"));
        });
        var shown = cells[..items].Select(cell => cell.View.Active ? cell.Text : "-");
        Assert.Equal((expected, created), (string.Join(" ", shown), made));
        UIUtils.RefreshList(cells, new List<char> { 'x' });
        Assert.Equal([true, .. Enumerable.Repeat(false, cells.Count - 1)], cells.Select(cell => cell.View.Active));
    }
}
