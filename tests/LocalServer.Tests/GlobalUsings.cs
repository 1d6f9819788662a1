global using Newtonsoft.Json.Linq;
global using Quillfen.LocalServer;
global using Quillfen.LocalServer.Storage;
global using Quillfen.Utility;
global using Xunit;
