/*
 * Lets the user narrow the cells by hand before a step of the search. AskForConstraints collects
 * clicks until the button ends the round, with Select and Switch showing and moving tiles between
 * a cell's set in _candidates and a set of struck-out ones. It then has PropagateAsync carry the
 * changes to the neighbours. It needs the images that LayOutCells and Restart make.
 */
using Vantor.Prototypes.Experiments;

namespace Vantor.Test;

// Before each step the user may choose a cell and strike out some of its tiles.
partial class WFCTest
{
    const int NoCell = -1;

    static readonly Colour Chosen = new(0, 255, 0), Excluded = new(255, 0, 0);

    async Task AskForConstraints(CancellationToken token)
    {
        HashSet<int>[] excludedCandidates = [.. _cellImages.Select(_ => new HashSet<int>())];
        // The place in this array tells what was clicked: 0 is the button, 1 to 9 are the cells,
        // and the tiles follow from 10. So 10 - 1 - CellCount gives tile image 0, and a change of
        // order here must be matched below.
        Element[] controls = [_button, .. _cellImages, .. _candidateImages.Select(entry => entry.Image)];
        int mainGridSelectionIndex = NoCell;
        ClearSelection();
        while (_isInteractive)
        {
            _label.Text = "Constraints";
            int clicked = await controls.FirstClicked(token);
            if (clicked == 0)
                break;
            if (clicked <= CellCount)
                Select(mainGridSelectionIndex = clicked - 1, excludedCandidates[mainGridSelectionIndex]);
            else if (mainGridSelectionIndex != NoCell)
                Switch(_candidateImages[clicked - 1 - CellCount], _candidates[mainGridSelectionIndex], excludedCandidates[mainGridSelectionIndex]);
        }

        // A single exclusion is left for the coming steps to find.
        foreach (int cell in Enumerable.Range(0, CellCount).Where(cell => excludedCandidates[cell].Count > 1))
        {
            if (await PropagateAsync(cell, token))
                continue;
            _label.Text = "Bad constraint";
            break;
        }
        ClearSelection();
    }

    static void Switch((int Tile, Picture Image) entry, HashSet<int> candidates, HashSet<int> excluded)
    {
        (HashSet<int> from, HashSet<int> to, Colour colour) =
            excluded.Contains(entry.Tile) ? (excluded, candidates, Colour.White) : (candidates, excluded, Excluded);
        // Both sets are changed in place, so _candidates has the new state at once and the next
        // OnUpdate paints it.
        from.Remove(entry.Tile);
        to.Add(entry.Tile);
        entry.Image.Colour = colour;
    }

    void Select(int cell, HashSet<int> excluded)
    {
        ClearSelection();
        _cellImages[cell].Colour = Chosen;
        foreach ((int tile, Picture image) in _candidateImages)
            (image.IsActive, image.Colour) = (_candidates[cell].Contains(tile), excluded.Contains(tile) ? Excluded : Colour.White);
    }

    void ClearSelection()
    {
        _cellImages.ForEach(image => image.Colour = Colour.White);
        _candidateImages.ForEach(entry => (entry.Image.IsActive, entry.Image.Colour) = (false, Colour.White));
    }
}
