using System.ComponentModel;
using MobrixCommon.Util;

namespace MobrixCommon.VO;

/// <summary>
/// Base of all network records: a class of public fields whose order, types and sizes are the wire layout.
/// <code>
/// public partial class AuthenResDef : WireRecord
/// {
///     public MsgHeadDef msgHeadInfo;
///     public sbyte cError;
///     public int iUserID, iGameID;
///     [My(32)] public string szPlayServerName;
/// }
/// </code>
/// Nested records and arrays are created with the record; texts start as null. A source generator writes the overrides;
/// an unsupported field type, a missing size or a missing <c>partial</c> is a build error.
/// </summary>
public abstract class WireRecord
{
    protected WireRecord() => CreateParts();

    /// <summary>Bytes that the record takes on the wire, its end padding included.</summary>
    [EditorBrowsable(EditorBrowsableState.Never)] public abstract int RecordSize { get; }
    /// <summary>The largest alignment among its fields: 1, 2, 4 or 8.</summary>
    [EditorBrowsable(EditorBrowsableState.Never)] public abstract int RecordAlign { get; }
    [EditorBrowsable(EditorBrowsableState.Never)] public abstract void Write(ref RecordWriter to);
    [EditorBrowsable(EditorBrowsableState.Never)] public abstract void Read(ref RecordReader from);
    protected abstract void CreateParts();

    protected static T[] NewRecords<T>(int count) where T : WireRecord, new()
    {
        var records = new T[count];
        for (var i = 0; i < count; i++)
            records[i] = new T();
        return records;
    }
}
