#include "kit/dialogs/toasts/SavingNotice.h"

#include "engine/frame/Wait.h"
#include "engine/input/InputController.h"
#include "engine/preferences/Preferences.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/texts/LocalizationUtils.h"

namespace
{
// Changes are saved at the end of their frame. If some are still unsaved after this many frames, the disk has refused
// them.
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
        // Wait while the input is locked: a change of screens would remove the toast.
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
