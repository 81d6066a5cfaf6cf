using Google.Protobuf;
using Google.Protobuf.Reflection;
using Srv;

namespace Schema.Tests;

public class RecordsTests
{
    [Fact]
    public void Every_message_survives_writing_and_reading()
    {
        FileDescriptor[] files =
            [MessageReflection.Descriptor, EngineMessages.GameReflection.Descriptor, ExternalDataPacketProto.ExternalDataPacketReflection.Descriptor];
        foreach (var type in files.SelectMany(f => f.MessageTypes))
        {
            var message = Filled(type, depth: 3);
            var read = typeof(Records).GetMethod(nameof(Records.Read))!.MakeGenericMethod(type.ClrType).CreateDelegate<Func<ReadOnlySpan<byte>, IMessage>>();
            Assert.Equal(message, read(Records.Write(message)));
            Assert.Equal(message, new JsonParser(JsonParser.Settings.Default).Parse(message.ToString(), type));
        }
    }

    [Theory]
    [InlineData("0A0301AC02", "0A0301AC02")]             // packed
    [InlineData("080108AC02", "0A0301AC02")]             // one field an element
    [InlineData("08010A02AC02", "0A0301AC02")]           // both
    [InlineData("08014801", "0A0101")]                   // an unknown field 9 is dropped
    public void Lists_are_read_in_every_form_and_written_packed(string read, string written) =>
        Assert.Equal(written, Convert.ToHexString(Records.Write(Records.Read<ListInt>(Convert.FromHexString(read)))));

    public static TheoryData<IMessage, string> Encodings => new()
    {
        { new ListInt(), "" },
        { new SyncData { Verion = -1 }, "08FFFFFFFFFFFFFFFFFF01" },
        { new AllSettings { Syncdata = new SyncData() }, "0A00" },
        { new ClubTeamData { InjuryValue = -0f }, "" },
        { new MasterLeagueLogEvent { Income = { [1] = 2 }, ScoutRefreshCounter = 3 }, "30033A0408011002" },
    };

    [Theory]
    [MemberData(nameof(Encodings))]
    public void Records_have_exactly_these_bytes(IMessage record, string bytes) =>
        Assert.Equal(bytes, Convert.ToHexString(Records.Write(record)));

    [Fact]
    public void Maps_keep_the_order_of_insertion()
    {
        var save = new LocalSave { EasyInt = { ["b"] = 1, ["a"] = 2, ["c"] = 3, ["d"] = 4 } };
        save.EasyInt["a"] = 5;
        save.EasyInt.Remove("b");
        save.EasyInt["b"] = 6;

        var read = Records.Read<LocalSave>(Records.Write(save));
        Assert.Equal([("a", 5), ("c", 3), ("d", 4), ("b", 6)], read.EasyInt.Select(e => (e.Key, e.Value)));
    }

    [Theory]
    [InlineData("0A0301")]                       // cut off in a list
    [InlineData("08FFFFFFFFFFFFFFFFFFFF01")]     // a number without end
    [InlineData("0001")]                         // field number 0
    [InlineData("0AFFFFFFFF07")]                 // a length far past the end
    public void Damaged_bytes_are_refused(string bytes) =>
        Assert.Throws<InvalidProtocolBufferException>(() => Records.Read<ListInt>(Convert.FromHexString(bytes)));

    [Fact]
    public void Statistics_returned_to_a_pool_are_empty_again()
    {
        var statistics = (EngineMessages.MatchStatistics)Filled(EngineMessages.MatchStatistics.Descriptor, depth: 2);
        statistics.OnReleaseToPool();
        Assert.Equal(new EngineMessages.MatchStatistics(), statistics);
    }

    /// <summary>A message with something in every field; messages nest this deep.</summary>
    private static IMessage Filled(MessageDescriptor type, int depth)
    {
        var message = type.Parser.ParseFrom(ByteString.Empty);
        foreach (var field in type.Fields.InDeclarationOrder())
        {
            if (field.IsMap)
            {
                var (key, value) = (field.MessageType.Fields[1], field.MessageType.Fields[2]);
                if (Value(value, depth) is { } v) ((System.Collections.IDictionary)field.Accessor.GetValue(message)).Add(Value(key, depth)!, v);
            }
            else if (Value(field, depth) is { } v)
            {
                if (field.IsRepeated) ((System.Collections.IList)field.Accessor.GetValue(message)).Add(v);
                else field.Accessor.SetValue(message, v);
            }
        }
        return message;
    }

    private static object? Value(FieldDescriptor field, int depth) => field.FieldType switch
    {
        FieldType.Bool => true,
        FieldType.Int32 => -field.FieldNumber,
        FieldType.UInt32 => (uint)field.FieldNumber,
        FieldType.Int64 => long.MinValue + field.FieldNumber,
        FieldType.Float => field.FieldNumber / 3f,
        FieldType.String => $"é{field.Name}",
        FieldType.Enum => Enum.ToObject(field.EnumType.ClrType, field.EnumType.Values[^1].Number),
        FieldType.Message => depth > 0 ? Filled(field.MessageType, depth - 1) : null,
        _ => throw new NotSupportedException($"{field.FullName} has type {field.FieldType}"),
    };
}
