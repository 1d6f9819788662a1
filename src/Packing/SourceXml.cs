using System.Xml;
using System.Xml.Linq;

namespace Quillfen.Packing;

/// <summary>The one way in which drawings and screens are read: every element knows its place.</summary>
internal static class SourceXml
{
    /// <exception cref="InvalidDataException">The file is no XML.</exception>
    public static XElement Load(string file)
    {
        try
        {
            return XElement.Load(file, LoadOptions.SetBaseUri | LoadOptions.SetLineInfo);
        }
        catch (XmlException e)
        {
            throw new SourcePlace(file, e.LineNumber).Refuse(e.Message);
        }
    }

    public static SourcePlace At(XElement element) => new(element.BaseUri, ((IXmlLineInfo)element).LineNumber);
}
