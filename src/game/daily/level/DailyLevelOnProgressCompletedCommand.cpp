#include "game/daily/level/DailyLevelOnProgressCompletedCommand.h"

#include "game/hints/HintController.h"
#include "game/hints/selectors/OrderedCharSelectors.h"
#include "game/hints/selectors/WordSelectors.h"
#include "kit/sound/AudioName.h"

void DailyLevelOnProgressCompletedCommand::OnProgressCompleted()
{
    const auto strategy = _factory.Create();
    strategy->WithWordSelector(std::make_unique<AllUnGuessedWordsSelector>())
        .WithCharsSelector(std::make_unique<FirstCharAllUnguessedWordsSelector>())
        .WithAudio(AudioName::HintNextCharacter);
    _hints.UseHint(*strategy);
}
