using System.Diagnostics;
using Quillfen.Packing;
using Quillfen.Packing.Characters;
using Quillfen.Packing.Drawing;
var src = Sources.Find(Environment.CurrentDirectory);
var kit = new Kit(src.In("characters"));
var p = new Portraits(kit);
var w = Stopwatch.StartNew();
void T(string s) { Console.WriteLine($"{s} {w.ElapsedMilliseconds}"); w.Restart(); }
p.Standing(kit.Recipe("hisaka-honori")); T("first");
foreach (var l in new[] { "happy", "angry", "sad" }) p.Standing(kit.Recipe("hisaka-honori"), l); T("3 looks");
var i = p.Standing(kit.Recipe("hisaka-honori"), "hurt", true); T("damaged");
p.Icon(kit.Recipe("hisaka-honori"), 136); T("icon");
Images.Save(i, "/tmp/o/a.png"); T("png");
Images.Save(i, "/tmp/o/a.webp"); T("webp");
var (a, s) = ModelPacker.Pack(kit, kit.Recipe("hisaka-honori")); T("model");
Images.Save(a, "/tmp/o/m.png"); T("png");
(a, s) = ModelPacker.Pack(kit, kit.Recipe("hisaka-honori"), .12f); T("model");
Images.Save(a, "/tmp/o/m2.png"); T("png");
