/// <summary>Two values that belong together.</summary>
public struct TKV<K, V>(K k, V v)
{
    public K k = k;
    public V v = v;
}

/// <summary>Three values that belong together.</summary>
public struct TKV<K, V, T>(K k, V v, T t)
{
    public K k = k;
    public V v = v;
    public T t = t;
}
