#include "kit/dialogs/toasts/SaveFailureNotice.h"

#include "engine/frame/Wait.h"
#include "engine/input/InputController.h"
#include "engine/preferences/Preferences.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/texts/LocalizationUtils.h"

namespace
{
// Changes are saved at the end of their frame. If some are still unsaved after this many frames, the disk has refused
// them.
constexpr int MaxUnsavedFrames = 10;
}

SaveFailureNotice::SaveFailureNotice(
    const Preferences& preferences, const InputController& input, DialogsManager& dialogs,
    const LocalizationUtils& texts)
    : _preferences(preferences),
      _input(input),
      _dialogs(dialogs),
      _texts(texts)
{
    Watch();
}

Task<> SaveFailureNotice::Watch()
{
    while (true)
    {
        // Wait while the input is locked: a change of screens would remove the toast.
        co_await Wait::EarlyUntil(
            [this]
            {
                _unsavedFrames = _preferences.IsDirty() ? _unsavedFrames + 1 : 0;
                return _unsavedFrames > MaxUnsavedFrames && !_input.IsLocked();
            });
        _dialogs.ShowNotification(DialogNotificationScreen::HeaderOutScreen)
            .SetupDialog(_texts.LocalizedString("Game.NotSaved"));
        co_await Wait::EarlyUntil([this] { return !_preferences.IsDirty(); });
    }
}
