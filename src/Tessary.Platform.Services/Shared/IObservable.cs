namespace Tessary.Platform.Shared;

/// <summary>Something that tells its observers when it has changed. Write <c>Shared.IObservable</c>: the runtime has one of this name.</summary>
public interface IObservable<T>
{
    void Attach(IObserver<T> observer);

    void Detach(IObserver<T> observer);

    void DetachAll();

    void Notify();
}
