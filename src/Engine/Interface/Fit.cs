namespace Engine;

/// <summary>How an image goes into a picture of another shape.</summary>
public enum Fit
{
    Stretch,

    /// <summary>Fills the picture and loses what stands over.</summary>
    Cover,

    /// <summary>Is seen whole and leaves room.</summary>
    Contain,
}
