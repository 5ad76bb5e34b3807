namespace Vantor.Tessary;

/// <summary>How far a new player has come: through the tutorial, to his fourth run, to his ninth.</summary>
public enum AdjustEvent { NewPlayerFunnelStep1, NewPlayerFunnelStep2, NewPlayerFunnelStep3 }
