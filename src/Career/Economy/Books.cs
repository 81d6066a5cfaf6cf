namespace HV;

/// <summary>Stored sums by kind, in which a missing kind counts 0.</summary>
internal static class Books
{
    public static int Entry(this IDictionary<int, int> book, int kind) => book.TryGetValue(kind, out var amount) ? amount : 0;

    public static void Book(this IDictionary<int, int> book, int kind, int amount) => book[kind] = book.Entry(kind) + amount;
}
