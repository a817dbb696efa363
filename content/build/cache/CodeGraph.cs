using System.Collections.Concurrent;
using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;
using System.Text;

namespace Varnlake.Content;

/// <summary>A method, a class or a static field of ours: what it says by itself, and what else of ours it says it with.</summary>
sealed record CodeNode(byte[] Text, IReadOnlyList<MemberInfo> Uses);

/// <summary>
/// The program as methods, classes and fields that use each other, read from its instructions. Names of our own things are
/// left out, and so is where they stand: moving or renaming code changes nothing.
/// </summary>
static class CodeGraph
{
    const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly ConcurrentDictionary<MemberInfo, CodeNode> Known = new();
    static readonly Dictionary<short, OpCode> Instructions =
        typeof(OpCodes).GetFields().Select(f => (OpCode)f.GetValue(null)!).ToDictionary(o => o.Value);

    public static CodeNode Read(MemberInfo member) => Known.GetOrAdd(member, static m => new Reader().Read(m));

    /// <summary>What somebody says who uses it: also for which types, where it is made for several.</summary>
    public static CodeNode Mention(MemberInfo member) => new Reader().Mention(member);

    /// <summary>Built from these sources; the name says it. An array belongs to the system, whatever is in it.</summary>
    public static bool IsOurs(Type type) =>
        !type.IsArray && (type.Assembly == typeof(Engine).Assembly || type.Assembly.GetName().Name!.StartsWith("Varnlake"));

    sealed class Reader
    {
        readonly MemoryStream text = new();
        readonly BinaryWriter writer;
        readonly List<MemberInfo> uses = [];

        public Reader() => writer = new BinaryWriter(text, Encoding.UTF8);

        public CodeNode Read(MemberInfo member)
        {
            if (member is Type type) ReadType(type);
            else if (member is FieldInfo field) ReadField(field);
            else ReadMethod((MethodBase)member);
            return Node();
        }

        public CodeNode Mention(MemberInfo member)
        {
            Use(member);
            return Node();
        }

        CodeNode Node()
        {
            writer.Flush();
            return new CodeNode(text.ToArray(), uses);
        }

        /// <summary>What runs without being called by name: a static constructor, and whatever is overridden.</summary>
        void ReadType(Type type)
        {
            if (type.BaseType is { } above) UseType(above);
            foreach (var field in type.GetFields(Declared))
                if (!field.IsStatic) UseType(field.FieldType);
            if (type.TypeInitializer is { } first && !IsInParts(type)) Use(first);
            // What records print about themselves makes no difference.
            foreach (var method in type.GetMethods(Declared))
                if (method.IsVirtual && !method.IsDefined(typeof(CompilerGeneratedAttribute))) Use(method);
        }

        /// <summary>How it gets its first value.</summary>
        void ReadField(FieldInfo field)
        {
            if (field.DeclaringType!.TypeInitializer is not { } all) return;
            if (IsInParts(field.DeclaringType)) ReadMethod(all, only: field);
            else Use(all);
        }

        /// <summary>Without a static constructor in the source, one field after the other gets its value.</summary>
        static bool IsInParts(Type type) => type.Attributes.HasFlag(TypeAttributes.BeforeFieldInit);

        /// <param name="only">The part that gives this field its value.</param>
        void ReadMethod(MethodBase method, FieldInfo? only = null)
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
                if (only == null || instruction != OpCodes.Stsfld) continue;
                var filled = method.Module.ResolveField(BitConverter.ToInt32(operand), typeArguments, methodArguments)!;
                if (filled.MetadataToken == only.MetadataToken) return;
                if (filled.DeclaringType == only.DeclaringType) Forget();
            }
            if (only != null) Forget();
        }

        void Forget()
        {
            writer.Flush();
            text.SetLength(0);
            uses.Clear();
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
                case Type type:
                    UseType(type);
                    // Only so can the names of its values come into a text.
                    if (type.IsEnum) writer.Write(string.Join(' ', type.GetEnumNames()));
                    break;
                case FieldInfo field: UseField(field, field.DeclaringType!); break;
                case MethodBase method: UseMethod(method, method.DeclaringType!); break;
            }
        }

        /// <summary>Places where lambdas and methods are kept are numbered through the class.</summary>
        static bool IsNumbered(FieldInfo field) => field.Name.StartsWith("<>9__") || field.DeclaringType!.Name == "<>O";

        void UseField(FieldInfo field, Type owner)
        {
            writer.Write(IsNumbered(field) ? "" : field.Name);
            if (!field.IsStatic || !IsOurs(owner)) UseType(owner);
            else
            {
                foreach (var argument in owner.GetGenericArguments()) UseType(argument);
                if (!IsNumbered(field)) uses.Add(field.Module.ResolveField(field.MetadataToken)!);
            }
        }

        void UseMethod(MethodBase method, Type owner)
        {
            // It gives what the work gives that it gets.
            if (owner == typeof(BuildCache)) return;
            if (method.IsGenericMethod) foreach (var argument in method.GetGenericArguments()) Use(argument);
            // Whoever makes an object brings in what its class overrides. Nothing else needs the class as a whole.
            if (method.IsConstructor || !IsOurs(owner)) UseType(owner);
            else foreach (var argument in owner.GetGenericArguments()) UseType(argument);
            if (owner.IsArray) writer.Write(method.Name);
            else if (method.Module.ResolveMethod(method.MetadataToken) is var definition && IsOurs(owner)) uses.Add(definition!);
            else writer.Write(definition!.ToString()!);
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
                if (type == typeof(File))
                    throw new InvalidOperationException("Nobody sees whether a file has changed; no result of it can be kept.");
                if (IsOurs(type)) uses.Add(type);
                else writer.Write(type.AssemblyQualifiedName + Packages.Of(type.Assembly));
            }
        }
    }
}
