/*
 * Shows a setting with its present value and steps to the next or previous one through the state,
 * which alone knows the values and has to decide what follows the last.
 */
namespace Game.UI.Views.Settings;

public interface ISettingSelectorViewState
{
    string SettingKey { get; }

    string SettingValue { get; }

    void Next();

    void Previous();
}

public sealed class SettingSelectorView : AutoView<ISettingSelectorViewState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("setting_key", () => State.SettingKey, "Language"),
        this.Variable("setting_value", () => State.SettingValue, "EN"),
    ];

    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("next", () => State.Next()),
        this.Event("previous", () => State.Previous()),
    ];
}
