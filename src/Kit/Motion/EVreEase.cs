namespace Kit;

/// <summary>The eases among which the kit's templates choose. The numbers are stored.</summary>
public enum EVreEase { Linear, OutBack, InBack, OutBounce, InExpo, OutExpo, OutCubic }
