namespace Engine.Effects;

/// <summary>A flight that the air slows down. Its way is the first speed times Flown plus gravity times Fallen, and Slowed is the part of the first speed that is left.</summary>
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
