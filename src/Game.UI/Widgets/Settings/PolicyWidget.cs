/*
 * Opens the terms of use and the privacy policy outside the game, both through OpenPage.
 */
using System.ComponentModel;
using System.Diagnostics;
using Engine.Hosting;
using Game.UI.Views.Settings;

namespace Game.UI.Widgets.Settings;

public sealed class PolicyWidget : StatefulWidget;

sealed class PolicyState : ViewState<PolicyWidget>, IPolicyState
{
    public override WidgetViewReference View => UiConstants.Views.Policy;

    public void OpenTermOfService() => OpenPage(CoreConstants.Urls.TermsOfUse);

    public void OpenPrivacyPolicy() => OpenPage(CoreConstants.Urls.Policy);

    static void OpenPage(string address)
    {
        try
        {
            // The shell has to be used for an address to open in its default program. Start may
            // return null when no new process begins, and disposing only frees the handle.
            Process.Start(new ProcessStartInfo(address) { UseShellExecute = true })?.Dispose();
        }
        catch (Win32Exception exception)
        {
            Log.Warning($"This machine has nothing that opens {address}: {exception.Message}");
        }
    }
}
