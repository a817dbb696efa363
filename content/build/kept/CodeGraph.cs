using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;
using System.Text;

namespace Varnlake.Content;

/// <summary>A method or a class of ours: what it says by itself, and what else of ours it says it with.</summary>
sealed record CodeNode(byte[] Text, IReadOnlyList<MemberInfo> Uses);

/// <summary>
/// The program as methods and classes that use each other, read from its instructions. Names of our own things are left out,
/// and so is where they stand: moving or renaming code changes nothing.
/// </summary>
static class CodeGraph
{
    const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<MemberInfo, CodeNode> Known = new();
    static readonly Dictionary<short, OpCode> Instructions =
        typeof(OpCodes).GetFields().Select(f => (OpCode)f.GetValue(null)!).ToDictionary(o => o.Value);

    public static CodeNode Read(MemberInfo member) => Known.GetOrAdd(member, static m => new Reader().Read(m));

    /// <summary>Built from these sources; the name says it.</summary>
    public static bool IsOurs(Type type) =>
        type.Assembly == typeof(Engine).Assembly || type.Assembly.GetName().Name!.StartsWith("Varnlake");

    sealed class Reader
    {
        readonly MemoryStream text = new();
        readonly BinaryWriter writer;
        readonly List<MemberInfo> uses = [];

        public Reader() => writer = new BinaryWriter(text, Encoding.UTF8);

        public CodeNode Read(MemberInfo member)
        {
            if (member is Type type) ReadType(type);
            else ReadMethod((MethodBase)member);
            writer.Flush();
            return new CodeNode(text.ToArray(), uses);
        }

        /// <summary>What runs without being called by name: the first use of a class, and whatever is overridden.</summary>
        void ReadType(Type type)
        {
            if (type.BaseType is { } above) Use(above);
            foreach (var field in type.GetFields(Declared))
                if (!field.IsStatic) Use(field.FieldType);
            if (type.TypeInitializer is { } first) Use(first);
            // What records print about themselves makes no difference.
            foreach (var method in type.GetMethods(Declared))
                if (method.IsVirtual && !method.IsDefined(typeof(CompilerGeneratedAttribute))) Use(method);
        }

        void ReadMethod(MethodBase method)
        {
            if (method.GetMethodBody() is not { } body) return;
            foreach (var clause in body.ExceptionHandlingClauses)
                if (clause is { Flags: ExceptionHandlingClauseOptions.Clause, CatchType: { } caught }) Use(caught);
            var code = body.GetILAsByteArray()!;
            var typeArguments = method.DeclaringType is { IsGenericType: true } owner ? owner.GetGenericArguments() : null;
            var methodArguments = method.IsGenericMethod ? method.GetGenericArguments() : null;
            for (var at = 0; at < code.Length;)
            {
                var instruction = Instructions[code[at] == 0xFE ? (short)(0xFE00 | code[at + 1]) : code[at]];
                at += instruction.Size;
                writer.Write(instruction.Value);
                var operand = code.AsSpan(at, SizeOf(instruction, code, at));
                at += operand.Length;
                switch (instruction.OperandType)
                {
                    case OperandType.InlineString:
                        writer.Write(method.Module.ResolveString(BitConverter.ToInt32(operand)));
                        break;
                    case OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok:
                        Use(method.Module.ResolveMember(BitConverter.ToInt32(operand), typeArguments, methodArguments)!);
                        break;
                    case OperandType.InlineSig: break;
                    default: writer.Write(operand); break;
                }
            }
        }

        static int SizeOf(OpCode instruction, byte[] code, int at) => instruction.OperandType switch
        {
            OperandType.InlineNone => 0,
            OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
            OperandType.InlineVar => 2,
            OperandType.InlineI8 or OperandType.InlineR => 8,
            OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
            _ => 4,
        };

        void Use(MemberInfo member)
        {
            switch (member)
            {
                case Type type: UseType(type); break;
                case FieldInfo field:
                    UseType(field.DeclaringType!);
                    // Places where lambdas are kept are numbered through the class.
                    writer.Write(field.Name.StartsWith("<>9__") ? "" : field.Name);
                    break;
                case MethodBase method:
                    UseType(method.DeclaringType!);
                    if (method.IsGenericMethod) foreach (var argument in method.GetGenericArguments()) UseType(argument);
                    if (IsOurs(method.DeclaringType!)) uses.Add(method.Module.ResolveMethod(method.MetadataToken)!);
                    else writer.Write(method.ToString()!);
                    break;
            }
        }

        void UseType(Type type)
        {
            if (type.IsGenericParameter) writer.Write(type.GenericParameterPosition);
            else if (type.HasElementType) UseType(type.GetElementType()!);
            else
            {
                if (type.IsGenericType && !type.IsGenericTypeDefinition)
                {
                    foreach (var argument in type.GetGenericArguments()) UseType(argument);
                    type = type.GetGenericTypeDefinition();
                }
                if (IsOurs(type)) uses.Add(type);
                else writer.Write(type.AssemblyQualifiedName!);
            }
        }
    }
}
