using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Text;
using Engine;

namespace Packer;

/// <summary>
/// A hash of a method and of all our own code that it can reach: what it calls, the static constructors of what it reads, and the
/// overrides of what it creates. Libraries count by their version. Calls by reflection, and functions handed in, are not seen.
/// </summary>
static class CodeHash
{
    const BindingFlags Declared = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    sealed record Body(string Hash, List<MethodBase> Reached);

    static readonly Assembly[] ours = [typeof(CodeHash).Assembly, typeof(Node).Assembly, typeof(Engine.Desktop.Offscreen).Assembly];

    static readonly Dictionary<short, OpCode> opCodes =
        typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)).ToDictionary(code => code.Value);

    static readonly ConcurrentDictionary<MethodBase, Body> bodies = new();
    static readonly ConcurrentDictionary<MethodInfo, string> remembered = new();

    /// <summary>Identifies this build of the packer and the engine. Every change of either gives another value.</summary>
    public static string Program { get; } = string.Join(' ', ours.Select(assembly => assembly.ManifestModule.ModuleVersionId));

    /// <summary>Reading the code takes tenths of a second, so each build of the packer does it once.</summary>
    public static string Remembered(MethodInfo method, Cache cache) => remembered.GetOrAdd(method, _ =>
    {
        var key = Cache.Hash($"{Program} {method.Module.ModuleVersionId} {method.MetadataToken}");
        return Encoding.ASCII.GetString(cache.KeepAs(key, () => Encoding.ASCII.GetBytes(Of(method))));
    });

    public static string Of(MethodBase method) =>
        Cache.Hash(string.Concat(Reach(method).Select(reached => bodies[reached].Hash).Order(StringComparer.Ordinal)));

    /// <summary>The method and all others whose code is part of its hash.</summary>
    public static HashSet<MethodBase> Reach(MethodBase method)
    {
        HashSet<MethodBase> seen = [method];
        var waiting = new Stack<MethodBase>(seen);
        while (waiting.TryPop(out var next))
            foreach (var reached in bodies.GetOrAdd(next, Read).Reached)
                if (seen.Add(reached))
                    waiting.Push(reached);
        return seen;
    }

    /// <summary>Tokens are replaced by the names they stand for, since their numbers shift with every unrelated change.</summary>
    static Body Read(MethodBase method)
    {
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        var text = new StringBuilder(NameOf(method));
        var reached = new List<MethodBase>();
        for (var at = 0; at < code.Length;)
        {
            var opCode = opCodes[code[at] == OpCodes.Prefix1.Value ? (short)(code[at] << 8 | code[at + 1]) : code[at]];
            at += opCode.Size;
            var operand = code.AsSpan(at, OperandLength(opCode.OperandType, code.AsSpan(at)));
            at += operand.Length;
            text.Append('\n').Append(opCode.Value).Append(' ').Append(Describe(method, opCode.OperandType, operand, reached));
        }
        return new Body(Cache.Hash(text.ToString()), reached);
    }

    static string Describe(MethodBase method, OperandType kind, ReadOnlySpan<byte> operand, List<MethodBase> reached)
    {
        if (kind == OperandType.InlineString)
            return method.Module.ResolveString(BitConverter.ToInt32(operand));
        if (kind is not (OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok))
            return kind == OperandType.InlineSig ? "" : Convert.ToHexString(operand);
        var methodArguments = method.IsGenericMethod ? method.GetGenericArguments() : null;
        var typeArguments = method.DeclaringType.GetGenericArguments();
        var member = method.Module.ResolveMember(BitConverter.ToInt32(operand), typeArguments, methodArguments);
        if (member.Name == nameof(Assembly.GetManifestResourceStream))
            return Resources(method.Module.Assembly);
        if (!ours.Contains(member.Module.Assembly))
            return $"{NameOf(member)} {member.Module.Assembly.FullName}";
        // The code of these two classes is left out: it decides when work runs, but never affects the result.
        if (member.DeclaringType != typeof(Cache) && member.DeclaringType != typeof(HeavyWork))
            reached.AddRange(RunBy(member).Select(AsDeclared));
        return NameOf(member);
    }

    static IEnumerable<MethodBase> RunBy(MemberInfo member)
    {
        if (member is MethodBase called)
            yield return called;
        if (member is FieldInfo { IsStatic: true } && member.DeclaringType.TypeInitializer is { } initializer)
            yield return initializer;
        // A struct can be created without a constructor call, so every use of one counts as creating it.
        if (member is ConstructorInfo || member.DeclaringType is { IsValueType: true })
            foreach (var overriding in member.DeclaringType.GetMethods(Declared).Where(method => method.IsVirtual))
                yield return overriding;
    }

    /// <summary>The generic definition of the method, without the type arguments of this call.</summary>
    static MethodBase AsDeclared(MethodBase method) => method.Module.ResolveMethod(method.MetadataToken);

    static string NameOf(MemberInfo member) => $"{member.DeclaringType} {member}";

    static string Resources(Assembly assembly)
    {
        var all = new MemoryStream();
        foreach (var name in assembly.GetManifestResourceNames().Order(StringComparer.Ordinal))
        {
            using var resource = assembly.GetManifestResourceStream(name);
            resource.CopyTo(all);
        }
        return Cache.Hash(all.ToArray());
    }

    static int OperandLength(OperandType kind, ReadOnlySpan<byte> operand) => kind switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(operand),
        _ => 4,
    };
}
