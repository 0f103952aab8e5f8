namespace GameLogic.Corvessa.Scripts;

public sealed class VZ_FishStrawberry : VZ_FishBase
{
    protected override void RegisterSkeletonAnimation() => BindSkeleton("Cha_Fish_01");
}

public sealed class VZ_FishRainbow : VZ_FishBase
{
    protected override void RegisterSkeletonAnimation() => BindSkeleton("Cha_Fish_02");
}

public sealed class VZ_FishSpotted : VZ_FishBase
{
    protected override void RegisterSkeletonAnimation() => BindSkeleton("Cha_Fish_03");
}

public sealed class VZ_FishPuffer : VZ_FishBase
{
    protected override void RegisterSkeletonAnimation() => BindSkeleton("Cha_Fish_04");
}

public sealed class VZ_FishScar : VZ_FishBase
{
    protected override void RegisterSkeletonAnimation() => BindSkeleton("Cha_Fish_05");
}

public sealed class VZ_FishOctopus : VZ_FishBase
{
    protected override void RegisterSkeletonAnimation() => BindSkeleton("Cha_Fish_06");
}

public sealed class VZ_FishSword : VZ_FishBase
{
    protected override void RegisterSkeletonAnimation() => BindSkeleton("Cha_Fish_07");
}

public sealed class VZ_FishMonk : VZ_FishBase
{
    protected override void RegisterSkeletonAnimation() => BindSkeleton("Cha_Fish_08");
}
