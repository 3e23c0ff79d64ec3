/*
 * Turns two events of its element into calls that open the terms of use and the privacy policy,
 * and shows no data.
 */
namespace Game.UI.Views.Settings;

public interface IPolicyState
{
    void OpenTermOfService();

    void OpenPrivacyPolicy();
}

public sealed class PolicyView : AutoView<IPolicyState>
{
    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("on_term_of_use", () => State.OpenTermOfService()),
        this.Event("on_privacy_policy", () => State.OpenPrivacyPolicy()),
    ];
}
