namespace Engine;

/// <summary>The curves of motions. Each leads from 0 to 1 while its argument does.</summary>
public static class Ease
{
    public static float Linear(float t) => t;

    /// <summary>Starts gently.</summary>
    public static float In(float t) => t * t;

    /// <summary>Ends gently.</summary>
    public static float Out(float t) => 1 - In(1 - t);

    public static float InOut(float t) => float.Lerp(In(t), Out(t), t);

    /// <summary>Draws back by a tenth before it leaves.</summary>
    public static float InBack(float t) => t * t * (t + (1.70158f * (t - 1)));

    /// <summary>Shoots a tenth beyond the goal before it settles.</summary>
    public static float OutBack(float t) => 1 - InBack(1 - t);
}
