/// <summary>Keys and values in a chain.</summary>
public sealed class LinkNode<K, V>
{
    /// <summary>
    /// Null together with endNode while the chain is empty. Otherwise the head has no lastNode and
    /// the end has no nextNode; lastNode means the one before.
    /// </summary>
    public Node<K, V> headNode { get; private set; }
    public Node<K, V> endNode { get; private set; }
    public int Count { get; private set; }

    /// <summary>
    /// Keys are not checked for duplicates. Of two nodes with one key, FindNode, Update and Remove
    /// reach the one nearer to the head.
    /// </summary>
    public void Add2Head(K key, V value)
    {
        var node = new Node<K, V>(key, value) { nextNode = headNode };
        if (headNode is null)
            endNode = node;
        else
            headNode.lastNode = node;
        headNode = node;
        Count++;
    }

    public void Add2End(K key, V value)
    {
        var node = new Node<K, V>(key, value) { lastNode = endNode };
        if (endNode is null)
            headNode = node;
        else
            endNode.nextNode = node;
        endNode = node;
        Count++;
    }

    /// <summary>The first with this key, or null.</summary>
    public Node<K, V> FindNode(K key)
    {
        for (var node = headNode; node is not null; node = node.nextNode)
            if (Equals(node.key, key))
                return node;
        return null;
    }

    /// <summary>
    /// A key that is not in the chain changes nothing; no node is added for it.
    /// </summary>
    public void Update(K key, V value)
    {
        if (FindNode(key) is { } node)
            node.value = value;
    }

    public void Remove(K key)
    {
        if (FindNode(key) is not { } node)
            return;
        // A node at either end has no neighbour to relink, so headNode or endNode moves instead.
        // Removing B from A-B-C joins A and C; removing a lone node sets both ends to null.
        if (node.lastNode is null)
            headNode = node.nextNode;
        else
            node.lastNode.nextNode = node.nextNode;
        if (node.nextNode is null)
            endNode = node.lastNode;
        else
            node.nextNode.lastNode = node.lastNode;
        // The removed node keeps its own links, so a Foreach whose callback removes the current
        // node still finds the next one.
        Count--;
    }

    /// <summary>Calls with each node until one says false.</summary>
    public void Foreach(Func<Node<K, V>, bool> func)
    {
        for (var node = headNode; node is not null && func(node); node = node.nextNode) { }
    }
}
