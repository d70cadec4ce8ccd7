#include "game/play/judging/FoundWordsCounter.h"

#include "base/text/Letters.h"
#include "game/play/judging/FoundWordsPlayerSettings.h"
#include "game/play/judging/GameplayController.h"
#include "game/progress/PlayerProgressSettings.h"
#include "kit/config/RemoteValues.h"

FoundWordsCounter::FoundWordsCounter(
    GameplayController& gameplay, FoundWordsPlayerSettings& settings, PlayerProgressSettings& progress,
    const RemoteValues& config)
    : _settings(settings),
      _progress(progress),
      _config(config)
{
    gameplay.OnWordFound.Add(this, &FoundWordsCounter::OnWordFound);
}

void FoundWordsCounter::OnWordFound(SelectWordResult result, const std::string& word)
{
    if (result != SelectWordResult::Found && result != SelectWordResult::ExtraWord)
        return;
    const bool isExtraWord = result == SelectWordResult::ExtraWord;
    auto& count = isExtraWord ? _progress.BonusWordsFound : _progress.WordsFound;
    count = count + 1;
    _settings.AddLastFoundWord(ToLower(word), isExtraWord, _config.ShowLastFoundWordCount());
}
