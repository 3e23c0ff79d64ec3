/*
 * Fills a list from the activator with items read by the element type's parser; [] skips the loop
 * and gives an empty list.
 */
using System.Collections;

namespace Velmora.DirtyDataEditor;

/// <summary>Reads lists: [1, 2, 3].</summary>
sealed class ListParser(Type listType) : DirtyDataParserBase
{
    /// <summary>
    /// The list type must itself be generic, as its first type argument is taken.
    /// </summary>
    readonly Type elementType = listType.GetGenericArguments()[0];

    protected override object Parse(ref DirtyDataStringBuffer cursor)
    {
        var list = (IList)DirtyDataTypeActivator.CreateInstance(listType);
        var parser = DirtyDataParsers.Get(elementType);
        cursor.ReadChar('[');
        while (!cursor.ReadEnd(']'))
        {
            list.Add(parser.ParseValue(ref cursor));
            cursor.ReadComma(']');
        }
        return list;
    }
}
