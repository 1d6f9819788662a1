global using Newtonsoft.Json;
global using Newtonsoft.Json.Linq;
global using Newtonsoft.Json.Serialization;
global using Quillfen.Engine;
global using Quillfen.Game;
global using Quillfen.Game.Data;
global using Quillfen.Game.Data.Item;
global using Quillfen.Game.Sales;
global using Quillfen.LocalServer.Content;
global using Quillfen.LocalServer.Controls;
global using Quillfen.LocalServer.Endpoints;
global using Quillfen.LocalServer.Players;
global using Quillfen.LocalServer.Rules;
global using Quillfen.LocalServer.Storage;
global using Quillfen.LocalServer.Web;
global using Quillfen.Utility;

// The game's own types win over others of the same name.
global using LogLevel = Quillfen.Engine.LogLevel;
global using StoreProduct = Quillfen.Game.Data.Shop.Product.StoreProduct;
