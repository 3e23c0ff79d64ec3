using Velmora.Dialogs;
using Velmora.Localization;

namespace Velmora.Purchasing;

/// <summary>The question that stands for a payment in stores that take no money.</summary>
static class PurchaseQuestion
{
    public static Task<bool> Ask(string price) => NativeDialog.OkCancel(
        LocalizationService.Localize("PURCHASE_TITLE"),
        string.Format(LocalizationService.Localize("PURCHASE_MESSAGE"), price),
        LocalizationService.Localize("PURCHASE_BUTTON"),
        LocalizationService.Localize("ALERT_BUTTON_CANCEL"));
}
