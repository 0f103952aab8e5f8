using System.Collections.Generic;
using System.Linq;
using Microsoft.CodeAnalysis;

namespace Analyzers;

enum FieldKind { Unknown, Value, Text, Nested, Values, NestedList }

/// <summary>The position of a field in its record, or the reason why the field is invalid.</summary>
struct RecordField
{
    public IFieldSymbol Symbol;
    public FieldKind Kind;
    /// <summary>The number of bytes of a text or of elements of an array; otherwise 1.</summary>
    public int Count;
    /// <summary>Type of an array's elements.</summary>
    public string Element;
    public int Offset;
    public string Problem;
}

/// <summary>
/// Where each field of a record lies: the public fields in their order, each at a multiple of its natural alignment,
/// the whole padded to the largest of these, as a C structure lies in memory. The fields of an abstract base come first.
/// </summary>
sealed class RecordLayout
{
    const string Base = "MobrixCommon.VO.WireRecord", SizeAttribute = "MobrixCommon.VO.MyAttribute";

    public readonly List<RecordField> Fields = new();
    public readonly int Size, Align = 1;
    public readonly string Problem;

    readonly INamedTypeSymbol type;
    readonly RecordLayout outer;

    public static bool IsRecord(ITypeSymbol type) =>
        type is INamedTypeSymbol { IsAbstract: false } && Ancestry(type).Skip(1).Any(each => each.ToDisplayString() == Base);

    /// <summary>The type itself and then its base classes.</summary>
    static IEnumerable<ITypeSymbol> Ancestry(ITypeSymbol type)
    {
        for (; type != null; type = type.BaseType)
            yield return type;
    }

    public RecordLayout(INamedTypeSymbol type, RecordLayout outer = null)
    {
        this.type = type;
        this.outer = outer;
        if (type.ContainingType != null || type.IsGenericType)
            Problem = "must be a plain class of its own";

        foreach (var symbol in Ancestry(type).Reverse().SelectMany(each => each.GetMembers()).OfType<IFieldSymbol>())
        {
            if (symbol.IsStatic || symbol.DeclaredAccessibility != Accessibility.Public)
                continue;
            var (field, size, align) = Measure(symbol);
            field.Offset = RoundUp(Size, align);
            Size = field.Offset + size;
            Align = System.Math.Max(Align, align);
            Fields.Add(field);
        }
        Size = RoundUp(Size, Align);
    }

    static int RoundUp(int offset, int align) => (offset + align - 1) / align * align;

    (RecordField Field, int Size, int Align) Measure(IFieldSymbol symbol)
    {
        var field = new RecordField { Symbol = symbol, Count = 1 };
        var element = symbol.Type is IArrayTypeSymbol array ? array.ElementType : null;
        if (element != null || symbol.Type.SpecialType == SpecialType.System_String)
        {
            var size = symbol.GetAttributes().FirstOrDefault(a => a.AttributeClass?.ToDisplayString() == SizeAttribute);
            if (size?.ConstructorArguments.FirstOrDefault().Value is not int count || count < 0)
            {
                field.Problem = "has no size: put [My(size)] before it";
                return (field, 0, 1);
            }
            field.Count = count;
            field.Element = element?.ToDisplayString();
        }

        if (symbol.Type.SpecialType == SpecialType.System_String)
        {
            field.Kind = FieldKind.Text;
            return (field, field.Count, 1);
        }

        var unit = element ?? symbol.Type;
        if (BytesOf(unit) is var bytes and > 0)
        {
            field.Kind = element == null ? FieldKind.Value : FieldKind.Values;
            return (field, field.Count * bytes, bytes);
        }
        if (IsRecord(unit) && IsEnclosing(unit))
        {
            field.Problem = "would never end: the record holds itself";
            return (field, 0, 1);
        }
        if (IsRecord(unit))
        {
            var layout = new RecordLayout((INamedTypeSymbol)unit, this);
            field.Kind = element == null ? FieldKind.Nested : FieldKind.NestedList;
            return (field, field.Count * layout.Size, layout.Align);
        }
        field.Problem = $"not support typeof {symbol.Type.ToDisplayString()}";
        return (field, 0, 1);
    }

    bool IsEnclosing(ITypeSymbol record)
    {
        for (var layout = this; layout != null; layout = layout.outer)
            if (SymbolEqualityComparer.Default.Equals(layout.type, record))
                return true;
        return false;
    }

    static int BytesOf(ITypeSymbol type) => type.SpecialType switch
    {
        SpecialType.System_SByte or SpecialType.System_Byte => 1,
        SpecialType.System_Int16 or SpecialType.System_UInt16 => 2,
        SpecialType.System_Int32 or SpecialType.System_UInt32 or SpecialType.System_Single => 4,
        SpecialType.System_Int64 or SpecialType.System_UInt64 => 8,
        _ => 0,
    };
}
