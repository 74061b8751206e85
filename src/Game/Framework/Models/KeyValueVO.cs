/*
 * Pairs a key with a value in two public fields, both of which can be changed later.
 */
namespace QTK;

public class KeyValueVO<T1, T2>
{
    public T1 key;
    public T2 value;
}
