namespace Quillfen.Packing.Sounds;

/// <summary>A value that changes softly from point to point. The points lie evenly between 0 and 1.</summary>
internal sealed class Curve(double[] points)
{
    public double At(double place)
    {
        if (points.Length == 1)
        {
            return points[0];
        }

        double x = Math.Clamp(place, 0, 1) * (points.Length - 1);
        int before = Math.Min((int)x, points.Length - 2);
        double share = x - before;
        return points[before] + (points[before + 1] - points[before]) * share * share * (3 - 2 * share);
    }
}
