namespace Tessary.Platform.ABTest;

/// <summary>Sends a body to the experiments manager, and doesn't care for the answer.</summary>
public delegate void KohRtTrackingPost(string url, string path, byte[] data);
