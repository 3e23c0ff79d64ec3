using Velmora.UI;

namespace Velmora.Advertising;

/// <summary>What an <see cref="AdvertisementView"/> shows.</summary>
public interface IAdvertisementState
{
    /// <summary>Which of the posters it is, from 0.</summary>
    int Poster { get; }

    /// <summary>Whether the advertisement was on the screen long enough.</summary>
    bool IsWatched { get; }

    /// <summary>The advertisement was on the screen long enough.</summary>
    void Finish();

    /// <summary>The player has seen enough.</summary>
    void Close();
}

/// <summary>An advertisement on the whole screen.</summary>
public sealed class AdvertisementView : AutoView<IAdvertisementState>
{
    /// <inheritdoc/>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("poster", () => State.Poster, 0),
        this.Variable("is_watched", () => State.IsWatched, false),
    ];

    /// <inheritdoc/>
    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("finish", () => State.Finish()),
        this.Event("close", () => State.Close()),
    ];
}
