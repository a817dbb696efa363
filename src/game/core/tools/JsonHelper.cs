using System.Globalization;
using System.Text;

namespace GameFrame.Tools;

/// <summary>
/// Reads the dialect that <see cref="Json"/> writes, in one pass. It knows no escapes and forgives spare commas; stored files
/// count on what it makes of odd texts, so its rules stay as they are.
/// </summary>
public sealed class JsonHelper
{
    const char End = '\0';

    readonly string text;
    int position;
    char current;

    JsonHelper(string text) => this.text = text;

    /// <summary>The root of the document; nothing unless the text begins with an object or a list.</summary>
    public static JsonData? GetJsonData(string text)
    {
        var reader = new JsonHelper(text);
        return reader.NextNonBlank() switch
        {
            '{' => reader.ReadObject(),
            '[' => reader.ReadArray(),
            _ => null,
        };
    }

    char Next()
    {
        do current = position < text.Length ? text[position++] : End;
        while (current is '\r' or '\n');
        return current;
    }

    char NextNonBlank()
    {
        while (Next() == ' ') { }
        return current;
    }

    JsonData ReadObject()
    {
        var node = new JsonData();
        node.SetType(DataType.OBJECT);
        while (current != '}' && position < text.Length)
        {
            if (current != ',')
            {
                var key = ReadKey().Trim(' ');
                if (key == "") break;
                node.SetValue(key, ReadValue());
            }
            NextNonBlank();
        }
        return node;
    }

    string ReadKey()
    {
        var key = new StringBuilder();
        while (Next() is not (':' or '}' or End))
            if (current is not ('"' or '{')) key.Append(current);
        return key.ToString();
    }

    JsonData? ReadValue() => NextNonBlank() switch
    {
        '{' => ReadObject(),
        '[' => ReadArray(),
        _ => ReadScalar(),
    };

    JsonData ReadArray()
    {
        var elements = new List<JsonData>();
        while (NextNonBlank() is not (']' or End))
        {
            if (current == ',') continue;
            if (current == '}')
            {
                // Not its own: left for the object around it.
                position--;
                break;
            }
            var element = current switch { '{' => ReadObject(), '[' => ReadArray(), _ => ReadScalar() };
            if (element != null) elements.Add(element);
        }
        var node = new JsonData();
        node.SetValue(elements);
        return node;
    }

    JsonData? ReadScalar()
    {
        var first = current;
        if (first == '"') return JsonData.Of(ReadString());
        var word = first == End ? "" : first + ReadWord();
        switch (char.ToLowerInvariant(first))
        {
            case 't' or 'f':
                return JsonData.Of(word.Equals("true", StringComparison.OrdinalIgnoreCase));
            case 'n':
                return null;
        }
        if (word is "}" or "]")
        {
            position--;
            return null;
        }
        return JsonData.Of(double.Parse(word.Trim(' '), CultureInfo.InvariantCulture));
    }

    string ReadString()
    {
        var value = new StringBuilder();
        while (Next() is not ('"' or End)) value.Append(current);
        return value.ToString();
    }

    /// <summary>Up to the next mark. A closing bracket is left for the list or object it belongs to.</summary>
    string ReadWord()
    {
        var word = new StringBuilder();
        while (Next() is not (',' or '}' or ']' or '"' or End)) word.Append(current);
        if (current is '}' or ']') position--;
        return word.ToString();
    }
}
