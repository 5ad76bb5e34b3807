namespace Engine;

/// <summary>The hands of a test: they use pointer and keys as a player does, and fail where a player would.</summary>
partial class HeadlessGame
{
    /// <summary>Clicks the element of that name, looking at the foremost canvas first.</summary>
    public void Click(string name)
    {
        Element? named = Canvases.Reverse().SelectMany(canvas => canvas.Root.FindAll<Element>()).FirstOrDefault(element => element.Name == name);
        Click(named ?? throw new InvalidOperationException($"Nothing on the screen is called '{name}'."));
    }

    /// <summary>A click that was aimed, however soon it follows another.</summary>
    public void Click(Element element)
    {
        Vector2 middle = element.MiddleInWindow;
        Pointer.MoveTo(middle);
        if (!element.CanInteract)
            throw new InvalidOperationException($"'{element}' can't be clicked: it is disabled.");
        if (Pointer.Over != element)
            throw new InvalidOperationException($"'{element}' can't be clicked: the pointer meets '{Pointer.ElementAt(middle)}' there.");
        ClickAt(middle);
    }

    /// <summary>Clicks whatever is at a pixel. It takes two frames, so two in a row are a double click.</summary>
    /// <param name="isHasty">Done without looking, so that it may be <see cref="Pointer.WouldBeStray"/>.</param>
    public void ClickAt(Vector2 pixel, bool isHasty = false)
    {
        Pointer.MoveTo(pixel);
        Pointer.Press(isSure: !isHasty);
        RunFrame();
        Pointer.Release();
        RunFrame();
    }

    /// <summary>Presses a key and lets it go. It takes two frames.</summary>
    /// <inheritdoc cref="ClickAt" path="/param"/>
    public void Strike(Key key, bool isHasty = false)
    {
        Keyboard.Press(key, isSure: !isHasty);
        RunFrame();
        Keyboard.Release(key);
        RunFrame();
    }
}
