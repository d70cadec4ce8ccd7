#include "game/daily/level/DailyLevelFishTutorial.h"

#include "game/daily/DailyLevelPlayerSettings.h"
#include "game/play/board/CharacterTutorial.h"
#include "game/play/board/WordCharacterController.h"
#include "game/tutorials/ShowTutorialEventType.h"
#include "kit/texts/LocalizationUtils.h"

void DailyLevelFishTutorial::ShowTutorial(
    WordCharacterController& letter, const std::string& tutorialWord, std::function<bool()> condition)
{
    if (_settings->IsFishTutorialShown)
        return;
    const std::string message = _texts->LocalizedString("Ruvuvovod.Tutorial.CharacterFish") + "\n" +
                                _texts->LocalizedString("EventMechanics.Tutorial.TryWord", tutorialWord);
    _tutorial->Setup(letter, message, [] { return true; }, {this, &DailyLevelFishTutorial::OnTutorialConfirmed});
    _tutorial->ShowTutorial(ShowTutorialEventType::OnStartLevel, TutorialPriority, std::move(condition));
}

// Removes the tip without confirming it. After a change of language, a late confirmation would count for the new
// language.
void DailyLevelFishTutorial::TryHide()
{
    _tutorial->OnReset();
}

void DailyLevelFishTutorial::OnTutorialConfirmed()
{
    _settings->IsFishTutorialShown = true;
}
