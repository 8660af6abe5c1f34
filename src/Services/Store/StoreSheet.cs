/*
 * Runs one purchase dialog from the question to the shown outcome. Ask builds the sheet and waits
 * on _choice, which the buttons and the shade complete; the first answer wins. A cancel closes the
 * sheet at once, while any other answer, a decline included, goes through Pay to the caller's
 * callback. Pay replaces the answer when the callback throws a ServiceException, and Ask returns
 * the final one after closing the sheet.
 */
namespace Services;

/// <summary>Asks the player whether to pay for a product, and shows how it went.</summary>
sealed class StoreSheet
{
    const float ResultSeconds = 1.1f;

    /// <summary>
    /// Completed through TrySetResult, since the shade stays clickable during the payment and a
    /// second SetResult would throw.
    /// </summary>
    readonly TaskCompletionSource<PurchaseFailure> _choice = new();
    readonly SceneObject _shade;
    readonly SceneObject _card;
    readonly SceneObject _choices;

    StoreSheet(StoreItem item)
    {
        (_shade, _card) = SystemLook.BottomCard("store", 520);
        SystemLook.Clickable(_shade, () => _choice.TrySetResult(PurchaseFailure.UserCancelled)).PressedScale = 1;
        ShowItem(item);
        // Holds the buttons apart from the item's details, so that Pay can remove them in one go
        // and leave the details.
        _choices = _card.AddChild("choices", RectTransform.Filling());
        ShowChoices(item);
    }

    /// <param name="pay">Brings the payment to the store, which has booked it by the end.</param>
    public static async Task<PurchaseFailure> Ask(StoreItem item, Func<PurchaseFailure, Task> pay)
    {
        var sheet = new StoreSheet(item);
        var answer = await sheet._choice.Task;
        // PaymentDeclined goes to the callback as well; only a cancel skips it and the result
        // text.
        if (answer != PurchaseFailure.UserCancelled)
            answer = await sheet.Pay(answer, pay);
        SystemScreen.Close(sheet._shade);
        return answer;
    }

    void ShowItem(StoreItem item)
    {
        // Touches on the card aren't meant for what lies behind it.
        SystemLook.Clickable(_card, () => { }).PressedScale = 1;
        SystemLook.Label(_card, RectTransform.At(Alignment.UpperLeft, 40, -30, 400, 36), "Practice store", 26, SystemLook.Muted);
        var icon = SystemLook.Box(_card, "icon", RectTransform.At(Alignment.UpperLeft, 40, -92, 100, 100), Color.Hex("#E6EEFD"), 24).Object;
        // Takes the first character, "G" of "Gems"; Math.Min turns an empty title into an empty
        // label, where [..1] would throw.
        SystemLook.Label(icon, RectTransform.Filling(), item.Title[..Math.Min(1, item.Title.Length)], 52, SystemLook.Accent, Alignment.Center);
        SystemLook.Label(_card, RectTransform.At(Alignment.UpperLeft, 164, -96, 320, 48), item.Title, 34, SystemLook.Ink);
        SystemLook.Label(_card, RectTransform.At(Alignment.UpperLeft, 164, -146, 320, 38), item.Kind == ProductKind.Lasting ? "Yours for good" : "In-app purchase", 26, SystemLook.Muted);
        SystemLook.Label(_card, RectTransform.At(Alignment.UpperRight, -40, -112, 170, 56), item.PriceText, 38, SystemLook.Ink, Alignment.Right);
        SystemLook.Box(_card, "line", RectTransform.At(Alignment.Upper, 0, -222, 622, 2), SystemLook.Line, 0);
    }

    void ShowChoices(StoreItem item)
    {
        SystemLook.Label(_choices, RectTransform.At(Alignment.Upper, 0, -240, 622, 44), "No money is charged here. Choose how the payment goes.", 24, SystemLook.Muted);
        Add("buy", RectTransform.At(Alignment.Upper, 0, -302, 622, 88), $"Pay {item.PriceText}", SystemLook.Accent, Color.White, PurchaseFailure.None);
        Add("cancel", RectTransform.At(Alignment.UpperLeft, 40, -408, 303, 76), "Cancel", Color.Hex("#F0F2F5"), SystemLook.Ink, PurchaseFailure.UserCancelled);
        Add("decline", RectTransform.At(Alignment.UpperRight, -40, -408, 303, 76), "Payment fails", Color.Hex("#F0F2F5"), SystemLook.Bad, PurchaseFailure.PaymentDeclined);

        void Add(string name, RectTransform place, string label, Color color, Color ink, PurchaseFailure answer) =>
            SystemLook.Button(_choices, name, place, label, color, ink, () => _choice.TrySetResult(answer));
    }

    async Task<PurchaseFailure> Pay(PurchaseFailure answer, Func<PurchaseFailure, Task> pay)
    {
        _choices.Destroy();
        var state = SystemLook.Label(_card, RectTransform.At(Alignment.Upper, 0, -320, 622, 60), "Paying…", 32, SystemLook.Muted, Alignment.Center);
        try
        {
            await pay(answer);
        }
        catch (ServiceException exception)
        {
            Journal.Warn($"The payment failed: {exception.Message}");
            // Overrides the choice: even after None the caller gets PurchasingUnavailable, and the
            // switch below falls to its last case.
            answer = PurchaseFailure.PurchasingUnavailable;
        }
        (state.Value, state.Color) = answer switch
        {
            PurchaseFailure.None => ("Payment complete", SystemLook.Good),
            PurchaseFailure.PaymentDeclined => ("The payment was declined", SystemLook.Bad),
            _ => ("The store can't be reached", SystemLook.Bad),
        };
        // Keeps the outcome readable before Ask closes the sheet, so the caller gets its answer
        // about 1.1 seconds after the callback ends.
        await Frames.RealSeconds(ResultSeconds);
        return answer;
    }
}
