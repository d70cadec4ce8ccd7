#include "game/play/judging/WrongWordNotice.h"

#include "base/text/Letters.h"
#include "game/play/judging/GameplayController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/texts/LocalizationUtils.h"

namespace
{
// Trying the same wrong word more often than this in a row brings the notice that there is no such word.
constexpr int MaxTryWrongWordCount = 1;
}

WrongWordNotice::WrongWordNotice(GameplayController& gameplay, DialogsManager& dialogs, const LocalizationUtils& texts)
    : _dialogs(dialogs),
      _texts(texts)
{
    gameplay.OnWordFound.Add(this, &WrongWordNotice::OnWordFound);
}

void WrongWordNotice::OnWordFound(SelectWordResult result, const std::string& word)
{
    const std::string tried = result == SelectWordResult::NotFound ? ToLower(word) : "";
    _lastTriedWordCount = tried == _lastTriedWord ? _lastTriedWordCount + 1 : 1;
    _lastTriedWord = tried;
    if (tried.empty() || _lastTriedWordCount <= MaxTryWrongWordCount)
        return;
    _dialogs.ShowNotification(DialogNotificationScreen::HeaderOutScreen)
        .SetupDialog(_texts.LocalizedString("Game.NoWord", ToUpper(word)));
    _lastTriedWord.clear();
}
