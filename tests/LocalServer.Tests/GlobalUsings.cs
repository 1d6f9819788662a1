global using Newtonsoft.Json.Linq;
global using Quillfen.LocalServer;
global using Xunit;
