/*
 * Checks the containers that lend objects out and take them back, and the linked chain. The pools
 * are reached through shared instances, so what one test leaves in them stays there for later
 * users of the same type.
 */
using QTK;

namespace Tests;

public sealed class PoolTests : World
{
    sealed class Cup : IPoolable
    {
        public int Returns;
        public bool IsRecycled { get; set; }
        public void OnRecycled() => Returns++;
    }

    [Fact]
    public void A_pool_keeps_what_it_has_room_for()
    {
        var pool = SafeObjectPool<Cup>.Instance;
        pool.Init(5, 50);
        Assert.Equal(5, pool.CurCount);
        // Lowering the limit drops the surplus at once: five cups become two.
        pool.MaxCacheCount = 2;
        Assert.Equal(2, pool.CurCount);
        var (extra, taken) = (new Cup(), pool.Allocate());
        Assert.True(pool.Recycle(taken));
        Assert.False(pool.Recycle(taken));
        // With taken back the pool is full again at two. The extra cup is still told through
        // OnRecycled, but is refused and not marked as recycled.
        Assert.False(pool.Recycle(extra));
        Assert.Equal((1, false), (extra.Returns, extra.IsRecycled));
        // The cup returned last is handed out first.
        Assert.Same(taken, pool.Allocate());
    }

    [Fact]
    public void Lent_collections_come_back_empty_and_belong_to_one_at_a_time()
    {
        var lists = CollectionFactory<List<int>>.Instance;
        var (a, b) = (lists.GetTarget(), lists.GetTarget());
        Assert.NotSame(a, b);
        a.Add(1);
        lists.ReleaseTarget(a);
        Assert.Same(a, lists.GetTarget());
        Assert.Empty(a);
    }

    [Fact]
    public void Spare_objects_are_used_again_while_they_live()
    {
        var spare = GameObjectFactory<GameObject>.Instance;
        var (a, b) = (spare.GetTarget("a", name => new GameObject(name)), spare.GetTarget("b", name => new GameObject(name)));
        spare.ReleaseTarget(a);
        spare.ReleaseTarget(b);
        EngineObject.Destroy(a);
        // The destroyed a is skipped and b is reused, so the maker for "c" is not needed and b
        // comes back despite the other name.
        Assert.Same(b, spare.GetTarget("c", name => new GameObject(name)));
    }

    [Fact]
    public void A_chain_is_walked_until_someone_says_stop()
    {
        var chain = new LinkNode<int, string>();
        chain.Add2End(2, "b");
        chain.Add2Head(1, "a");
        chain.Add2End(3, "c");
        chain.Update(3, "C");
        chain.Remove(2);
        var seen = new List<string>();
        chain.Foreach(node => { seen.Add(node.value); return true; });
        // Returning false stops the walk after the first node, which adds the single "a" at the
        // end.
        chain.Foreach(node => { seen.Add(node.value); return false; });
        Assert.Equal(["a", "C", "a"], seen);
        Assert.Equal((2, null), (chain.Count, chain.FindNode(2)));
    }
}
