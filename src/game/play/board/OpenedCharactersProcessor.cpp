#include "game/play/board/OpenedCharactersProcessor.h"

#include "base/log/ExceptionLog.h"
#include "game/levels/LevelEvents.h"
#include "game/play/GameLevelController.h"
#include "game/play/judging/GameplayController.h"

void OpenedCharactersProcessor::Construct(LevelEvents& events)
{
    events.OnLevelClear.Add(this, &OpenedCharactersProcessor::OnLevelClear);
}

void OpenedCharactersProcessor::AddCharacter(WordCharacterController& letter, bool isHint)
{
    _letters.push_back({letter, isHint});
}

void OpenedCharactersProcessor::OnUpdate(float)
{
    if (_letters.empty())
        return;
    while (!_letters.empty())
    {
        // Remove the letter first, because reporting it may add more letters at the end.
        const Opened opened = _letters.front();
        _letters.pop_front();
        if (opened.Letter)
            Guarded("opened letter", [&] { _gameplay->UpdateOpenCharacter(*opened.Letter, opened.IsHint); });
    }
    _levelController->SaveBoard();
}
