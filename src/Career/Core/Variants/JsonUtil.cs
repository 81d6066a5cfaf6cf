/*
 * Wraps an array in a record to write it and unwraps it after reading.
 */
using System.Text.Json;

namespace Common;

/// <summary>Arrays as JSON objects with the single member "Items".</summary>
public static class JsonUtil
{
    private sealed record Wrapper<T>(T[] Items);

    private static readonly JsonSerializerOptions Pretty = new() { WriteIndented = true };

    public static string ToJson<T>(T[] array, bool prettyPrint = false) => JsonSerializer.Serialize(new Wrapper<T>(array), prettyPrint ? Pretty : null);

    /// <summary>
    /// JSON null or a missing Items gives an empty array; malformed text throws.
    /// </summary>
    public static T[] FromJson<T>(string json) => JsonSerializer.Deserialize<Wrapper<T>>(json)?.Items ?? [];
}
