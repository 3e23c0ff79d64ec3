namespace Game.ECS;

public static class Smoothing
{
    const float TunedFrame = 1f / 60;

    /// <summary>The share of the way left that an eased value covers in some seconds. The speed is tuned at 60 frames a second and holds at any other rate.</summary>
    public static float Share(float speed, float deltaTime)
    {
        var step = Math.Clamp(speed * TunedFrame, 0, 1);
        return 1 - MathF.Pow(1 - step * step * (3 - 2 * step), deltaTime / TunedFrame);
    }

    /// <summary>The same share for a value that closes its gap at a rate: at 10 a second, most of it is gone in a quarter of a second.</summary>
    public static float ShareAtRate(float rate, float deltaTime) => 1 - MathF.Exp(-rate * deltaTime);
}
