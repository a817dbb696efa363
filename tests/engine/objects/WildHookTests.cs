using System.Collections;

namespace Awning.Tests;

/// <summary>Hooks, coroutines and tweens that do anything at all to the tree, drawn by lot: it has to stay whole.</summary>
public class WildHookTests : Headless
{
    sealed class Wild : Component, IEachFrame, ILateFrame
    {
        public WildHookTests Test = null!;
        [NotSaved] public string Told = "";

        void Tell(char hook)
        {
            Told += hook;
            Test.Act();
        }

        protected override void OnCreated() => Tell('c');
        protected override void OnEnabled() => Tell('e');
        protected override void OnStarted() => Tell('s');
        protected override void OnDisabled() => Tell('d');
        protected override void OnDestroyed() => Tell('x');
        public void EachFrame() => Test.Act();
        public void LateFrame() => Test.Act();
    }

    readonly List<Wild> all = [];
    Random chance = new();
    int acts, depth;

    Node Make(Node? parent)
    {
        var node = new Node("node", parent);
        all.Add(new Wild { Test = this });
        return node.Add(all[^1]).Node;
    }

    Node Any()
    {
        var there = all.Where(w => w.IsAttached && w.Node.Exists()).ToArray();
        return there.Length == 0 ? Make(null) : there[chance.Next(there.Length)].Node;
    }

    IEnumerator Steps()
    {
        try
        {
            yield return Wait.EndOfFrame;
            yield return Wait.Seconds(0.05);
            Act();
        }
        finally { Act(); }
    }

    void Act()
    {
        if (acts <= 0 || depth > 3 || chance.Next(3) != 0) return;
        (acts, depth) = (acts - 1, depth + 1);
        try { Act(Any(), chance.Next(17)); }
        finally { depth--; }
    }

    void Act(Node node, int what)
    {
        var part = node.Get<Wild>();
        switch (what)
        {
            case 0: node.DestroyNow(); break;
            case 1: node.Destroy(); break;
            case 2: node.DestroyAfter(0.1); break;
            case 3: node.SetParent(Any(), keepWorld: true); break;
            case 4: node.SetParent(null); break;
            case 5: node.Active = !node.Active; break;
            case 6: node.SiblingIndex = chance.Next(5); break;
            case 7: Make(node); break;
            case 8: Make(null); break;
            case 9:
                var copy = node.Copy(Any());
                foreach (var made in copy.GetAllBelow<Wild>(inactiveToo: true)) all.Add(made);
                break;
            case 10: part?.Remove(); break;
            case 11: if (part != null) part.Enabled = !part.Enabled; break;
            case 12: part?.StartCoroutine(Steps()); break;
            case 13: node.ScaleTo(2, 0.1).OnStart(Act).Then(Act); break;
            case 14: Engine.Scenes.Keep(node); break;
            case 15: if (chance.Next(5) == 0) Engine.Scenes.Replace("next"); break;
            default: throw new InvalidOperationException("meant");
        }
    }

    [Fact]
    public void Whatever_hooks_do_the_tree_stays_whole()
    {
        for (var seed = 0; seed < 300; seed++)
        {
            chance = new Random(seed);
            for (var i = 0; i < 10; i++) Make(i % 2 == 0 ? null : Any());
            for (var i = 0; i < 10; i++)
            {
                acts = 40;
                Engine.Step(0.03);
            }
            acts = 0;
            Engine.Step();
            Check(seed);
            all.Clear();
        }
        Assert.Contains(Errors, e => e.Message.Contains("meant"));
    }

    void Check(int seed)
    {
        var found = new HashSet<Wild>();
        void Walk(Node node, bool isAboveActive)
        {
            Assert.Equal(isAboveActive && node.Active, node.IsActive);
            foreach (var part in node.Components.ToArray().Cast<Wild>())
            {
                Assert.True(found.Add(part) && part.IsLive == (node.IsActive && part.Enabled), $"Seed {seed}: {part.Told}");
                Assert.Equal(part.IsLive, part.Told.LastIndexOf('e') > part.Told.LastIndexOf('d'));
            }
            foreach (var child in node.Children) Walk(child, node.IsActive);
        }
        Engine.Scenes.EachRoot(root => Walk(root, true));
        foreach (var part in all.Where(w => w.IsAttached || w.IsDestroyed))
        {
            Assert.True(part.IsDestroyed != found.Contains(part), $"Seed {seed}: {part.Told}");
            foreach (var once in "csx") Assert.InRange(part.Told.Count(c => c == once), 0, 1);
        }
    }
}
