namespace Tessary.Platform.Purchases.Android;

/// <summary>Calls the billing plug-in by the names of its methods. It answers later, through the <see cref="BillingListener"/>.</summary>
public interface IAndroidNativeBridge
{
    void CallStatic(string methodName, params object?[] args);

    T? CallStatic<T>(string methodName, params object?[] args);
}
