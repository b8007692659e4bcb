/*
 * Covers four small containers: an observable value, a dictionary that can be stored, a priority
 * queue and an object pool. Each test drives one of them through a short sequence and checks the
 * result, so the order of calls within a test matters. The pool tests use Row, a component with
 * its own node, because a pool judges by the node's active flag or by the position whether an
 * instance is free.
 */
using System.Numerics;

namespace Vardholm.Client.Tests;

public sealed class ContainerTests : IDisposable
{
    readonly TestScene test = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void An_observable_value_tells_its_listeners_when_it_is_set()
    {
        var level = new EventVar<int>();
        List<int> heard = [];
        level.RegisterAndCallback(heard.Add);
        // This registers the same method a second time, and returns the value instead of calling
        // back.
        Assert.Equal(0, level.RegisterAndGetValue(heard.Add));
        level.SetValue(5);
        // With a comparer an equal value is not announced. The two fives come from the two
        // registrations hearing the call before, and Unregister then removes just one of them, so
        // 8 is heard once.
        level.SetValue(5, EventVarHelper.Comparer);
        level.Unregister(heard.Add);
        level.AddValue(3, EventVarHelper.Adder);
        Assert.Equal([0, 5, 5, 8], heard);
    }

    [Fact]
    public void A_stored_dictionary_comes_back_whole_or_not_at_all()
    {
        var map = new SerializableDictionary<string, int> { ["b"] = 1, ["a"] = 2 };
        map.OnBeforeSerialize();
        var read = new SerializableDictionary<string, int> { keys = map.keys, values = map.values };
        read.OnAfterDeserialize();
        Assert.Equal(["b", "a"], read.Keys);

        // A third key without a value makes the lists unequal. The entries read before must be
        // gone as well, not left half replaced.
        read.keys.Add("c");
        var error = Assert.Throws<InvalidOperationException>(read.OnAfterDeserialize);
        Assert.StartsWith("there are 3 keys and 2 values after deserialization.", error.Message);
        Assert.Empty(read);
    }

    [Fact]
    public void A_priority_queue_keeps_the_order_of_equals()
    {
        var queue = new PriorityQueue<double, char>();
        foreach (var (priority, value) in new[] { (2, 'a'), (1, 'b'), (2, 'c'), (1, 'd') })
            queue.Enqueue(priority, value);
        // The lowest priority comes out first: b and d with 1, then a and c with 2, each pair in
        // the order it was added.
        Assert.Equal("bdac", string.Concat(Enumerable.Range(0, 4).Select(_ => queue.Dequeue())));
        Assert.True(queue.IsEmpty);
    }

    [Fact]
    public void A_pool_reuses_what_is_free_and_grows_if_it_may()
    {
        var pool = new Pool<Row>(Row.Make, 1, test.Add(), autoIncrement: true);
        var first = pool.GetFree()!;
        // Asking does not reserve a row. It stays free until its node is active, so a caller has
        // to activate what it gets.
        Assert.Same(first, pool.GetFree());
        first.Node.Active = true;
        Assert.NotSame(first, pool.GetFree());
        // Count is 3 after three requests, though only two rows exist.
        Assert.Equal((3, 2), (pool.Count, pool.elements.Count));
        pool.Clear();
        Assert.Equal(0, pool.Count);
        Assert.All(pool.elements, row => Assert.False(row.Node.Active));

        var small = new Pool<Row>(Row.Make, 0, test.Add(), autoIncrement: false);
        Assert.Null(small.GetFree());
    }

    [Fact]
    public void A_pool_may_park_its_instances_instead()
    {
        var pool = new Pool<Row>(Row.Make, 2, test.Add(), autoIncrement: false);
        Assert.Null(pool.GetFreeHiddenObject());
        pool.ClearHiddenObject();
        // Moving an instance away from its parking place marks it as taken, so the next request
        // gets the second one.
        pool.GetFreeHiddenObject()!.Position = default;
        Assert.Same(pool.elements[1], pool.GetFreeHiddenObject());
    }

    sealed class Row : Component, IPlaced
    {
        public Vector3 Position { get; set; }

        public static Row Make()
        {
            var row = new Row();
            _ = new Node { Components = [row] };
            return row;
        }
    }
}
