/*
 * Fills a dictionary keyed by text, reading all its values with one parser; a comma before the
 * closing brace is allowed.
 */
using System.Collections;

namespace Velmora.DirtyDataEditor;

/// <summary>Reads dictionaries: {gold: 5, "gems": 1}.</summary>
sealed class DictParser(Type dictType) : DirtyDataParserBase
{
    readonly Type elementType = dictType.GetGenericArguments()[1];

    protected override object Parse(ref DirtyDataStringBuffer cursor)
    {
        var dictionary = (IDictionary)DirtyDataTypeActivator.CreateInstance(dictType);
        var parser = DirtyDataParsers.Get(elementType);
        cursor.ReadChar('{');
        while (!cursor.ReadEnd('}'))
        {
            var key = cursor.ReadKey().ToString();
            // A repeated key makes Add throw, which DirtyDataRecord.ReadProperty turns into a
            // fault of the property.
            dictionary.Add(key, parser.ParseValue(ref cursor));
            cursor.ReadComma('}');
        }
        return dictionary;
    }
}
