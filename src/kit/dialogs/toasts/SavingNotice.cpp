#include "kit/dialogs/toasts/SavingNotice.h"

#include "engine/frame/Wait.h"
#include "engine/input/InputController.h"
#include "engine/preferences/Preferences.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/texts/LocalizationUtils.h"

namespace
{
// Changes are written at the end of their frame. What is left after so many frames was refused.
constexpr int MostUnwrittenFrames = 10;
}

SavingNotice::SavingNotice(
    const Preferences& saved, const InputController& input, DialogsManager& dialogs, const LocalizationUtils& texts)
    : _saved(saved),
      _input(input),
      _dialogs(dialogs),
      _texts(texts)
{
    Watch();
}

Task<> SavingNotice::Watch()
{
    while (true)
    {
        // Screens that change take their toasts with them.
        co_await Wait::EarlyUntil(
            [this]
            {
                _unwrittenFrames = _saved.IsDirty() ? _unwrittenFrames + 1 : 0;
                return _unwrittenFrames > MostUnwrittenFrames && !_input.IsLocked();
            });
        _dialogs.ShowNotification(DialogNotificationScreen::HeaderOutScreen)
            .SetupDialog(_texts.LocalizedString("Game.NotSaved"));
        co_await Wait::EarlyUntil([this] { return !_saved.IsDirty(); });
    }
}
