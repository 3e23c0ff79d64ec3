namespace Engine.Effects;

/// <summary>What the air leaves of a flight: the seconds' worth of its first speed that it has flown, and the factors of gravity and speed that go with them.</summary>
readonly record struct Flight(float Flown, float Fallen, float Slowed)
{
    // The air takes more of the way the longer it lasts.
    public static Flight After(float age, float drag)
    {
        if (drag <= 0)
            return new Flight(age, age * age / 2, 1);
        var slowed = MathF.Exp(-drag * age);
        var flown = (1 - slowed) / drag;
        return new Flight(flown, (age - flown) / drag, slowed);
    }
}
