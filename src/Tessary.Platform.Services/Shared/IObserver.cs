namespace Tessary.Platform.Shared;

/// <summary>Hears of the changes of an <see cref="IObservable{T}"/>.</summary>
public interface IObserver<T>
{
    void Update(IObservable<T> observable);
}
