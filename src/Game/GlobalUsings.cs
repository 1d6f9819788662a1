global using System.Numerics;
global using Newtonsoft.Json;
global using Newtonsoft.Json.Linq;
global using Quillfen.Catalog;
global using Quillfen.Engine;
global using Quillfen.Game;
global using Quillfen.Game.Data;
global using Quillfen.Game.File;
global using Quillfen.Game.Framework;
global using Quillfen.Game.Menu;
global using Quillfen.Game.Utility;
global using Quillfen.Game.Web;
global using Quillfen.Messaging;
global using Quillfen.Resource;
global using Quillfen.SceneManagement;
global using Quillfen.Utility;
global using R3;

// The game's own types win over the platform's types of the same name.
global using DayOfWeek = Quillfen.Game.Data.DayOfWeek;
global using HttpMethod = Quillfen.Game.Web.HttpMethod;
global using StoreProduct = Quillfen.Game.Data.Shop.Product.StoreProduct;
