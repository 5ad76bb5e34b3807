namespace Vantor.Interface.Kit;

/// <summary>The states in which a control is shown.</summary>
public enum Look { Normal, Hover, Pressed, Disabled, Selected }
