using System.Xml.Linq;
using Engine.Assets;

namespace Engine.ViewBinding.Documents;

/// <summary>An attribute of a view file with the values of parameters put in. It is named like the member that gets it.</summary>
readonly record struct Phrase(string Name, string Text, AssetFile File, XObject Where)
{
    string WrittenName => (Where as XAttribute)?.Name.LocalName ?? Name;

    public ContentException Fault(string message) => File.Fault(Where, message);

    public override string ToString() => Fault($"{WrittenName}=\"{Text}\"").Message;

    /// <summary>Runs what reads the text, and names the place if it can't be read. A FormatException says what was expected.</summary>
    public T Read<T>(Func<T> read)
    {
        try
        {
            return read();
        }
        catch (FormatException expected)
        {
            throw Fault($"{WrittenName}=\"{Text}\" should be {expected.Message}");
        }
        catch (ContentException exception)
        {
            throw Fault(exception.Message);
        }
    }

    public void Read(Action read) => Read(() =>
    {
        read();
        return true;
    });
}
