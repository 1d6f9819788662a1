using Quillfen.Engine;
using SkiaSharp;

using var host = new GameHost();
var sheet = new SceneObject("sheet");
sheet.Add<Canvas>();
var area = new SceneObject("x", sheet); area.Place.PutTopLeft(10, 10, 100, 100); area.Add<T>();
using var window = new GameWindow(host, "Starvale");
Console.WriteLine(window.DrawnBy);
_ = Task.Run(async () => { await Task.Delay(1500); window.Close(); });
window.Run();
Console.WriteLine(host.Time.FrameCount);
sealed class T : Graphic { protected override void Draw(SKCanvas canvas, System.Numerics.Vector2 e) { using var p = new SKPaint { Color = SKColors.Red }; canvas.DrawRect(0, 0, e.X, e.Y, p); } }
