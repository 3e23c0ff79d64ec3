namespace Game.ECS.Components.Heroes;

/// <summary>The hands and the feet of a hero, whatever body is mounted.</summary>
public struct HeroSocketsComponent
{
    public Transform rightHandSocket;
    public Transform leftHandSocket;
    public Transform originSocket;
}

public sealed class HeroSocketsProvider : Provider<HeroSocketsComponent>;
