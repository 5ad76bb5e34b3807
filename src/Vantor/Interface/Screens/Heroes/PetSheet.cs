using Vantor.Audio;
using Vantor.GameData.Tuning;
using Vantor.Hero.Pets;
using Vantor.Interface.Kit;
using Vantor.Interface.Widgets;

namespace Vantor.Interface.Screens.Heroes;

/// <summary>All about one pet: name, level, figure and skills. The tooltip of its experience shows what the next level brings.</summary>
public sealed class PetSheet : Board
{
    const float GainSeconds = 0.5f;

    /// <summary>How far the pet makes way for the tooltip, which hangs as far to the other side.</summary>
    const float StepAside = 160;

    /// <summary>In metres. The stage is wider than high, so a pet may come closer than in a square portrait.</summary>
    const float FramedHeight = 1.75f;

    readonly Label _name = new() { Style = Style.Heading.At(34), Grow = 1 };
    readonly Label _level = new() { Style = Style.Body.At(24) };
    readonly PortraitStage _stage = new(Theme.Bands[3].WithAlpha(0.4f)) { Grow = 1 };
    readonly ListRow _activeSkill = SkillRow(), _passiveSkill = SkillRow();

    readonly Panel _tooltipSpot = new() { Anchor = Anchor.Bottom, Shift = new(StepAside, Theme.Near) };
    Pet? _pet;
    InstructionTooltip? _tooltip;

    /// <param name="buttons">Stand at its foot.</param>
    public PetSheet(Element buttons) : base("inset")
    {
        Padding = new(24, Theme.Gap);
        Experience.Children.Add(_tooltipSpot);
        var head = new Row { Children = { _name, _level } };
        Column lines = this.Put(new Column { Anchor = Anchor.Fill, Spacing = Theme.Near });
        Array.ForEach([head, Experience, _stage, _activeSkill, _passiveSkill, buttons], lines.Children.Add);
    }

    public ProgressBar Experience { get; } = new(Theme.Experience, 32) { Name = "Pet experience" };

    Pet Pet => _pet!;
    (string Text, float Share) Progress => Numbers.Experience(Pet.PowerLevel, Pet.Xp, Pet.XpToNextLevel);

    public void Show(Pet pet)
    {
        if (pet != _pet)
            Present(pet);
        (_name.Text, _level.Text, Experience.Text) = (pet.Name, $"Level {pet.PowerLevel}", Progress.Text);
        MoveBarAsync(Progress.Share, Progress.Share, seconds: 0, Token).Drop();
        ShowSkills(pet);
    }

    /// <summary>Lets the bar catch up with a meal.</summary>
    public Task ShowGainAsync(CancellationToken token)
    {
        Experience.Text = Progress.Text;
        _stage.PlayMotion("BackpackBounce").Drop();
        Experience.PlayMotion("HealthAdded").Drop();
        return MoveBarAsync(Experience.Fill.Value, Progress.Share, GainSeconds, token);
    }

    /// <summary>The same for a meal that completed a level: the bar runs full and begins again.</summary>
    public async Task ShowNewLevelAsync(CancellationToken token)
    {
        _stage.PlayMotion("BackpackBounce").Drop();
        await MoveBarAsync(Experience.Fill.Value, 1, GainSeconds / 2, token);
        VantorAudio.HandleAudioEvent("SkillCheckSuccess");
        Show(Pet);
        _level.PlayMotion("BadgePulse").Drop();
        Experience.PlayMotion("HealthAdded").Drop();
        await MoveBarAsync(0, Progress.Share, GainSeconds / 2, token);
    }

    public void ShowNextLevel()
    {
        string text = $"Your {Pet.Name} has reached the highest level.";
        if (Pet.HasNextLevel)
        {
            Pet next = Pet.CreatePet(Pet.Type, Pet.PowerLevel + 1)!;
            text = next.GetLevelUpText(Pet.Action, Pet.Affix, Pet.XpToNextLevel - Pet.Xp);
            ShowSkills(next);
        }
        _tooltip ??= InstructionTooltip.CreateBasicTooltip(_tooltipSpot, text, InstructionTooltip.TooltipDirection.Up);
        _tooltip.Label.Text = text;
        _tooltip.SetVisible(true);
        _stage.Figure.MoveTo(new(-StepAside, 0, 0), Theme.Pop).Drop();
    }

    public void HideNextLevel()
    {
        _tooltip?.SetVisible(false);
        _stage.Figure.MoveTo(Vector3.Zero, Theme.Pop).Drop();
        ShowSkills(Pet);
    }

    static ListRow SkillRow() => new() { Label = { Style = Style.Body.At(24) } };

    void Present(Pet pet)
    {
        _pet = pet;
        _activeSkill.Icon.Show(pet.ActiveIcon);
        _passiveSkill.Icon.Show(pet.PassiveIcon);
        _stage.Booth.InitialiseWithRawImageTarget(_stage.Figure, pet.VisualRecord.PrefabName, PetsTweakable.Instance.GetPortraitConfig(pet.Type));
        _stage.Booth.FrameHeight(FramedHeight);
        _stage.Figure.PopIn().Drop();
    }

    /// <summary>What is better than the pet's own is green.</summary>
    void ShowSkills(Pet level)
    {
        _activeSkill.Text = level.GetActiveDescription(Theme.Good, Pet.Action);
        _passiveSkill.Text = level.GetPassiveDescription(Theme.Good, Pet.Affix);
    }

    Task MoveBarAsync(float from, float to, float seconds, CancellationToken token) =>
        Experience.Fill.Count(from, to, new(seconds, Ease.Linear, Unscaled: true), share => Experience.Fill.Value = (float)share, token);
}
