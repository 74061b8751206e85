/// <summary>A link of a <see cref="LinkNode{K, V}"/>.</summary>
public sealed class Node<K, V>(K key, V value)
{
    public readonly K key = key;
    public V value = value;
    public Node<K, V> lastNode;
    public Node<K, V> nextNode;
}
